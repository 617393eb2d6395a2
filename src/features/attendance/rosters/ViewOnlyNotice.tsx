import Info from 'lucide-react-native/icons/info';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

export function ViewOnlyNotice({ title, hint }: { title?: string; hint: string }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.strip}>
      <Info size={moderateScale(18)} color={colors.info} />
      <View style={styles.texts}>
        {title ? <AppText style={styles.title}>{title}</AppText> : null}
        <AppText style={styles.hint}>{hint}</AppText>
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    paddingVertical: moderateScale(10),
    paddingHorizontal: moderateScale(12),
    borderRadius: Radius.md,
    backgroundColor: colors.infoBg,
  },
  texts: { flex: 1 },
  title: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
  hint: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
}));
