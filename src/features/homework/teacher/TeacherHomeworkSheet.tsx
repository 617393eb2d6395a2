import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { fillGaps } from '@/core/http/fillGaps';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { type Fact, FactGrid } from '../detail/FactGrid';
import { HomeworkDetailModal } from '../detail/HomeworkDetailModal';
import { toHomeworkRecord } from '../homeworkRecords';
import { canGradeFromMobile } from '../homeworkRules';
import { writeDayAndTime } from '../homeworkTimes';
import type { HomeworkRecord } from '../homeworkTypes';
import { teacherHomeworkService } from './teacherHomeworkService';

/** The server knows only one class of a homework: where the card names another, the card is right. */
async function getDetail(card: HomeworkRecord): Promise<HomeworkRecord> {
  const item = await teacherHomeworkService.getHomeworkResultDetail(card.id);
  const detail = toHomeworkRecord({
    ...item,
    status: item.status || card.status,
    homework_type: item.homework_type || (card.type ?? ''),
  });
  const { subject, subject_id, class: className, class_id, grade } = card;
  return fillGaps({ subject, subject_id, class: className, class_id, grade }, fillGaps(detail, card));
}

type TeacherHomeworkSheetProps = {
  homework?: HomeworkRecord;
  onClose: () => void;
  /** Offers to delete what has not begun. */
  onDelete?: (homework: HomeworkRecord) => void;
};

/** A teacher's homework, from which the work is collected or marked once it is over. */
export function TeacherHomeworkSheet({ homework, onClose, onDelete }: TeacherHomeworkSheetProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const navigation = useNavigation();

  const getFacts = (shown: HomeworkRecord): Fact[] => {
    const yesOrNo = (value: unknown) => (value === undefined ? undefined : t(value ? 'common.yes' : 'common.no'));
    return [
      [t('homework.detail.createdBy'), shown.created_by],
      [t('homework.detail.homeworkRef', 'Homework reference'), shown.homework_code],
      [t('homework.detail.startsAt', 'Start'), writeDayAndTime(shown.start_date, shown.start_time)],
      [t('homework.detail.endsAt', 'End'), writeDayAndTime(shown.end_date, shown.end_time)],
      [t('homework.detail.onlineAnswer', 'Online answer'), yesOrNo(shown.online_answer)],
      [t('homework.detail.resultsPublished', 'Results published'), yesOrNo(shown.results_published)],
      [t('homework.overdue'), yesOrNo(shown.is_overdue)],
      [t('homework.detail.instructionMediaType', 'Instruction media'), shown.instruction_media_type],
    ];
  };

  const renderFigures = (shown: HomeworkRecord) => (
    <Card style={styles.column}>
      <AppText look="heading">{t('homework.detail.submissionStats')}</AppText>
      <FactGrid
        facts={[
          [t('homework.detail.submitted'), shown.submission_count ?? 0],
          [t('homework.detail.totalStudents'), shown.total_students ?? 0],
        ]}
      />
    </Card>
  );

  const renderActions = (shown: HomeworkRecord) => {
    const { id: homeworkId, title: homeworkTitle, class_id: classId, status, type } = shown;
    const className = [shown.grade, shown.class].filter(Boolean).join(' ');
    const leadTo = (open: () => void) => () => {
      onClose();
      open();
    };
    const openCollection = () => navigation.navigate('HomeworkCollection', { homeworkId, homeworkTitle, classId });
    const openGrading = () => navigation.navigate('HomeworkGrading', { homeworkId, className });
    const openSubmissions = () => navigation.navigate('SubmissionsList', { homeworkId, className });
    const openResults = () => navigation.navigate('HomeworkResults', { homeworkId });

    if (status === 'results') return <Button label={t('homework.detail.viewResults')} onPress={leadTo(openResults)} />;
    if (status === 'upcoming' && onDelete) {
      return (
        <Button
          variant="outlined"
          label={t('homework.detail.delete')}
          color={colors.error}
          onPress={leadTo(() => onDelete(shown))}
        />
      );
    }
    if (status !== 'completed' || !canGradeFromMobile(shown)) return null;
    return type === 'Regular' ? (
      <Button label={t('homework.collection.trackCollection')} onPress={leadTo(openCollection)} />
    ) : (
      <View style={styles.column}>
        {/* In English in every language. */}
        <Button label="Start Grading" onPress={leadTo(openGrading)} />
        <Button variant="outlined" label={t('homework.detail.viewSubmissions')} onPress={leadTo(openSubmissions)} />
      </View>
    );
  };

  return (
    <HomeworkDetailModal
      homework={homework}
      onClose={onClose}
      getDetail={getDetail}
      getFacts={getFacts}
      renderFigures={renderFigures}
      renderActions={renderActions}
    />
  );
}

const createStyles = styleFactory(() => ({ column: { gap: Spacing.md } }));
