import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { SECTIONS, type StudentRecord } from './studentRecord';

type StudentFactsProps = {
  record: StudentRecord;
  isClassLeader: boolean;
  /** Stands where the school knows nothing. */
  missingText: string;
  /** Guardians are not told the age. */
  hasAge?: boolean;
};

/** All that the school keeps about a student, in titled cards of labels with their values. */
export function StudentFacts({ record, isClassLeader, missingText, hasAge = false }: StudentFactsProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  // In English in every language.
  const leaderText = isClassLeader ? 'Yes' : 'No';
  return SECTIONS.map(({ titleKey, facts }) => (
    <View key={titleKey} style={styles.section}>
      <AppText role="heading" look="heading">
        {t(`studentProfile.${titleKey}`)}
      </AppText>
      <Card style={styles.card}>
        {facts
          .filter(([field]) => hasAge || field !== 'age')
          .map(([field, labelKey], index) => (
            <View key={field} style={[styles.row, index > 0 && styles.divided]} accessible>
              <AppText look="body" style={styles.label}>
                {t(`studentProfile.${labelKey}`)}
              </AppText>
              <AppText look="label" style={styles.value}>
                {field === 'is_class_leader' ? leaderText : record[field] || missingText}
              </AppText>
            </View>
          ))}
      </Card>
    </View>
  ));
}

const createStyles = styleFactory((colors) => ({
  section: { gap: Spacing.sm },
  card: { paddingVertical: 0 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: Spacing.md, paddingVertical: 12 },
  divided: { borderTopWidth: 1, borderTopColor: colors.divider },
  label: { maxWidth: '50%' },
  value: { flex: 1, textAlign: 'right' },
}));
