import Sprout from 'lucide-react-native/icons/sprout';
import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';

type ComingSoonScreenProps = { header?: ReactElement; children?: ReactNode };

/** Stands in for the screens that are still to be built. */
export function ComingSoonScreen({ header = <ScreenHeader title="" />, children }: ComingSoonScreenProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);

  return (
    <View style={styles.screen}>
      {header}
      {children}
      <View style={styles.body}>
        <View style={styles.halo}>
          <View style={styles.disc}>
            <Sprout size={moderateScale(40)} color={colors.primary} />
          </View>
        </View>
        <AppText role="heading" style={styles.title}>
          {t('common.comingSoon')}
        </AppText>
        <AppText style={styles.text}>{t('common.comingSoonText')}</AppText>
      </View>
    </View>
  );
}

const round = (size: number, color: string) => ({
  width: size,
  height: size,
  alignItems: 'center' as const,
  justifyContent: 'center' as const,
  borderRadius: size / 2,
  backgroundColor: color,
});

const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  // Stands a little above the middle, where a tab bar leaves the most room.
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: Spacing.xl, paddingBottom: 120 },
  halo: round(moderateScale(136), `${colors.primary}14`),
  disc: round(moderateScale(96), `${colors.primary}24`),
  title: {
    marginTop: Spacing.lg,
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.lg),
    textAlign: 'center',
  },
  text: {
    maxWidth: 280,
    marginTop: Spacing.xs,
    color: colors.textSecondary,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.base),
    textAlign: 'center',
  },
}));
