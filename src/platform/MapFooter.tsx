import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { styleFactory, useTheme } from '@/theme';
import { openWebAddress } from './openUrl';

type MapFooterProps = {
  /** The makers of the free tiles ask to be named where people see it. */
  isCredited?: boolean;
  children: ReactNode;
};

/** Lies over the lower edge of a map. */
export function MapFooter({ isCredited = false, children }: MapFooterProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.footer}>
      {isCredited ? (
        <Pressable
          role="link"
          hitSlop={12}
          onPress={() => openWebAddress('https://www.openstreetmap.org/copyright').catch(() => undefined)}
          style={styles.credit}
        >
          <Text style={styles.text}>© OpenStreetMap contributors</Text>
        </Pressable>
      ) : null}
      {children}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  footer: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  credit: {
    alignSelf: 'flex-end',
    marginRight: 4,
    marginBottom: 4,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 6,
    backgroundColor: colors.isDark ? 'rgba(18, 18, 18, 0.75)' : 'rgba(255, 255, 255, 0.8)',
  },
  text: { color: colors.textSecondary, fontSize: 10 },
}));
