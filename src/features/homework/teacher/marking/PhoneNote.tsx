import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';

/** Nobody is to believe that the school gets these marks. */
export function PhoneNote() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <AppText look="detail" style={styles.note}>
      {t('homework.grading.staysOnPhone')}
    </AppText>
  );
}

const createStyles = styleFactory(() => ({
  note: { paddingHorizontal: Spacing.md, paddingBottom: Spacing.sm, textAlign: 'center' },
}));
