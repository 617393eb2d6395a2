import { StyleSheet, View } from 'react-native';
import { HeaderBackButton } from '@/components/HeaderBackButton';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing } from '@/theme';

/** Stands where other screens have it, above the school's name and above the spinner. */
export function SchoolInfoBackButton({ color }: { color: string }) {
  const { t } = useAppTranslation();
  return (
    <View style={styles.place}>
      <HeaderBackButton label={t('common.back')} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'flex-start', paddingTop: Spacing.sm, paddingLeft: Spacing.md },
});
