import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Users from 'lucide-react-native/icons/users';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { EmptyState } from '@/components/EmptyState';
import { FieldButton } from '@/components/FieldButton';
import type { ClassSummary } from '@/features/classes/classTypes';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing } from '@/theme';
import { ReportItemCard } from '../shared/ReportItemCard';

const nameOf = ({ grade, section }: ClassSummary) => [grade, section].filter(Boolean).join(' ');

type ClassChoiceProps = {
  classes: ClassSummary[];
  chosen?: ClassSummary;
  onChosen: (schoolClass: ClassSummary) => void;
};

/** The field that names the class, and the sheet in which it is chosen. */
export function ClassChoice({ classes, chosen, onChosen }: ClassChoiceProps) {
  const { t } = useAppTranslation();
  const paddingBottom = useSheetClearance();
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <>
      <View style={styles.choice}>
        <AppText look="label">{t('academicReport.selectClass')}</AppText>
        <FieldButton
          label={t('academicReport.selectClass')}
          value={chosen && nameOf(chosen)}
          Icon={ChevronDown}
          isOpen={isChoosing}
          isWrong={false}
          onPress={() => setIsChoosing(true)}
        />
      </View>
      <BottomSheet
        visible={isChoosing}
        onClose={() => setIsChoosing(false)}
        header={
          <AppText role="heading" look="heading" style={styles.title}>
            {t('academicReport.selectClass')}
          </AppText>
        }
      >
        <ScrollView contentContainerStyle={[styles.classes, { paddingBottom }]}>
          {classes.length === 0 ? <EmptyState message={t('academicReport.noClassesAvailable')} /> : null}
          {classes.map((schoolClass) => (
            <ReportItemCard
              key={schoolClass.id}
              Icon={Users}
              title={nameOf(schoolClass)}
              color="#14B8A6"
              onPress={() => {
                setIsChoosing(false);
                onChosen(schoolClass);
              }}
            />
          ))}
        </ScrollView>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  choice: { gap: 6, padding: Spacing.md },
  title: { padding: Spacing.md, paddingTop: Spacing.sm },
  classes: { gap: 10, paddingHorizontal: Spacing.md },
});
