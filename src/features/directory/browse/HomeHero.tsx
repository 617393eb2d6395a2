import School from 'lucide-react-native/icons/school';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { DeepBlueFill } from '../DeepBlueFill';

/** Welcomes people who look for a school. */
export function HomeHero() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.hero}>
      <DeepBlueFill />
      <View style={styles.picture}>
        <School size={moderateScale(132)} color="rgba(255, 255, 255, 0.12)" />
      </View>
      <AppText role="heading" style={styles.title}>
        {t('public.home.heroTitle')}
      </AppText>
      <AppText style={styles.subtitle}>{t('public.home.heroSubtitle')}</AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  hero: { overflow: 'hidden', gap: 6, minHeight: 108, padding: 20, borderRadius: Radius.lg },
  picture: { position: 'absolute', right: -28, bottom: -28, pointerEvents: 'none' },
  title: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  subtitle: {
    maxWidth: '85%',
    color: colors.white,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.base),
  },
}));
