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
        <View style={styles.disc}>
          <Sprout size={moderateScale(36)} color={colors.primary} />
        </View>
        <AppText style={styles.message}>{t('common.comingSoon')}</AppText>
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.md, padding: Spacing.lg },
  disc: {
    width: moderateScale(84),
    height: moderateScale(84),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: colors.backgroundSecondary,
  },
  message: {
    color: colors.textSecondary,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(FontSize.lg),
    textAlign: 'center',
  },
}));
