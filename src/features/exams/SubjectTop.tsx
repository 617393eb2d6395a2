import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { IconDrawing } from '@/components/IconDrawing';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';

type SubjectTopProps = {
  Icon: IconDrawing;
  color: string;
  name: string;
  /** Stands at the end of the line. */
  end?: ReactNode;
  /** What is said under the name. */
  children?: ReactNode;
};

/** The first line of a subject's card. */
export function SubjectTop({ Icon, color, name, end, children }: SubjectTopProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.row}>
      <View style={[styles.icon, { backgroundColor: `${color}20` }]}>
        <Icon size={moderateScale(20)} color={color} />
      </View>
      <View style={styles.texts}>
        <AppText look="heading">{name}</AppText>
        {children}
      </View>
      {end}
    </View>
  );
}

const createStyles = styleFactory(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
}));
