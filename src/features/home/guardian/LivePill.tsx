import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { PulsingView } from '@/platform/PulsingView';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, underWhite, useTheme } from '@/theme';

/** Marks the lesson that is going on. */
export function LivePill() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.pill}>
      <View style={styles.dot}>
        <PulsingView style={styles.pulse} />
      </View>
      <AppText style={styles.label}>{t('home.live')}</AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 8,
    minHeight: 20,
    borderRadius: Radius.full,
    backgroundColor: underWhite('#10B981'),
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.white },
  pulse: { flex: 1, borderRadius: 3, backgroundColor: underWhite('#10B981') },
  label: {
    color: colors.white,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.xs),
    letterSpacing: 0.5,
  },
}));
