import { FactsSection } from '@/components/FactsSection';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { SECTIONS, type StudentRecord } from './studentRecord';

type StudentFactsProps = {
  record: StudentRecord;
  /** Stands where the school knows nothing. */
  missingText: string;
  /** Guardians are not told the age. */
  hasAge?: boolean;
};

/** All that the school keeps about a student, in titled cards of labels with their values. */
export function StudentFacts({ record, missingText, hasAge = false }: StudentFactsProps) {
  const { t } = useAppTranslation();
  // In English in every language.
  const leaderText = record.is_class_leader ? 'Yes' : 'No';
  return SECTIONS.map(({ titleKey, facts }) => (
    <FactsSection
      key={titleKey}
      title={t(`studentProfile.${titleKey}`)}
      facts={facts
        .filter(([field]) => hasAge || field !== 'age')
        .map(([field, labelKey]) => ({
          label: t(`studentProfile.${labelKey}`),
          value: field === 'is_class_leader' ? leaderText : record[field] || missingText,
        }))}
    />
  ));
}
