import { ActivityIndicator, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { ATTENDANCE_GREEN } from '../marks';

export function LabelledSpinner() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.column}>
      <ActivityIndicator size="large" color={ATTENDANCE_GREEN} />
      <AppText style={styles.label}>{t('common.loading')}</AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  column: { alignItems: 'center', gap: 12, padding: Spacing.xl },
  label: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.base) },
}));
