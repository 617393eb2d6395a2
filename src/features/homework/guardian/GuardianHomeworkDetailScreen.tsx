import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, useTheme } from '@/theme';

/** Only old links still lead here: the list shows a homework in a sheet. */
export function GuardianHomeworkDetailScreen() {
  const { t } = useAppTranslation();
  return (
    <View style={[styles.screen, { backgroundColor: useTheme().colors.background }]}>
      <AppText role="heading" look="heading">
        {t('homework.detail.title')}
      </AppText>
      <AppText look="body" style={styles.text}>
        This screen has been replaced by a modal interface for better user experience.
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.sm, padding: Spacing.xl },
  text: { textAlign: 'center' },
});
