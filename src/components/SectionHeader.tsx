import { View } from 'react-native';
import { FontFamily, FontSize, moderateScale, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';

/** The title of a part of a menu, behind a coloured bar. */
export function SectionHeader({ title, indicatorColor }: { title: string; indicatorColor?: string }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.row}>
      <View style={[styles.bar, { backgroundColor: indicatorColor ?? colors.primary }]} />
      <AppText role="heading" style={styles.title}>
        {title}
      </AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(8), marginBottom: moderateScale(16) },
  bar: { width: moderateScale(4), height: moderateScale(20), borderRadius: moderateScale(2) },
  title: {
    flexShrink: 1,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.md),
    color: colors.textPrimary,
  },
}));
