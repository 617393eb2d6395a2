import Save from 'lucide-react-native/icons/save';
import { StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { EmptyState } from '@/components/EmptyState';
import { FactsSection } from '@/components/FactsSection';
import { FormBody } from '@/components/FormBody';
import { LoadedList } from '@/components/LoadedList';
import { SaveButton } from '@/components/SaveButton';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useFieldRows } from '@/components/useFieldRows';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { closingKeyboardOnDrag, useKeyboardHeight } from '@/platform/keyboard';
import { Spacing, TeacherColors } from '@/theme';
import { GradingCard } from './GradingCard';
import { PhoneNote } from './PhoneNote';
import { MAX_MARKS, type Submission } from './phoneMarks';
import { type HomeworkMarksProps, useHomeworkMarks } from './useHomeworkMarks';

const COLOR = TeacherColors.headerBackground;

/** The same marks as in `HomeworkGradingScreen`, each with its remark below. */
export function GradingScreen(props: HomeworkMarksProps) {
  const { t } = useAppTranslation();
  const { load, submissions, changeMarks, changeRemarks, isSaving, save } = useHomeworkMarks(props);
  const { data: homework } = load;
  const { list, ...fields } = useFieldRows<Submission>();

  const renderSubmission = ({ item, index }: { item: Submission; index: number }) => (
    <GradingCard {...item} {...fields} place={index} onMarksChange={changeMarks} onRemarksChange={changeRemarks} />
  );
  return (
    <Screen style={{ paddingBottom: useKeyboardHeight() }}>
      <ScreenHeader
        title={t('homework.grading.title')}
        subtitle={homework?.title}
        backgroundColor={COLOR}
        rightIcon={Save}
        rightLabel={t('common.save')}
        onRightPress={homework && save}
      />
      {props.route.params?.homeworkId ? (
        <FormBody isSending={isSaving} style={styles.body}>
          <LoadedList
            ref={list}
            load={load}
            data={submissions}
            renderItem={renderSubmission}
            ListHeaderComponent={
              homework ? (
                <>
                  <FactsSection
                    title={homework.title}
                    facts={[
                      { label: t('homework.grading.subject'), value: homework.subject },
                      { label: t('homework.grading.class'), value: homework.className },
                      { label: t('homework.grading.totalMarks'), value: MAX_MARKS },
                    ]}
                  />
                  <PhoneNote />
                  <AppText role="heading" look="heading">
                    {t('homework.grading.submissions')}
                  </AppText>
                </>
              ) : null
            }
            ListHeaderComponentStyle={styles.top}
            failedText={t('homework.grading.loadError')}
            color={COLOR}
            keyboardShouldPersistTaps="handled"
            {...closingKeyboardOnDrag}
            // A row that is out of sight could not take the focus.
            removeClippedSubviews={false}
          />
        </FormBody>
      ) : (
        <EmptyState message={t('common.noData')} />
      )}
      {homework ? (
        <SaveButton
          label={t(isSaving ? 'homework.grading.saving' : 'homework.grading.saveAll')}
          color={COLOR}
          onPress={save}
          loading={isSaving}
        />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 }, top: { gap: Spacing.md } });
