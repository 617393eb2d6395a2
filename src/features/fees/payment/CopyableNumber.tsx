import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { FontFamily, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { ACCENT } from '../accent';

/** A number that is copied into the bank's own app, where a slip would be costly. */
export function CopyableNumber({ number, onCopy }: { number: string; onCopy: () => void }) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.row}>
      <AppText selectable style={styles.number}>
        {number}
      </AppText>
      <Button variant="outlined" color={ACCENT} label="Copy" onPress={onCopy} style={styles.button} />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    padding: 6,
    borderRadius: Radius.md,
    backgroundColor: colors.isDark ? colors.surfaceSecondary : colors.backgroundSecondary,
  },
  number: {
    flex: 1,
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(15),
    fontVariant: ['tabular-nums'],
  },
  button: { minHeight: 44, backgroundColor: colors.surface },
}));
