import ChartColumn from 'lucide-react-native/icons/chart-column';
import { AppText } from '@/components/AppText';
import { BottomSheet } from '@/components/BottomSheet';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale } from '@/theme';
import { ExamSheetContent } from '../ExamSheetContent';
import { writeTimes } from '../examRules';
import { ScoreFigure } from '../ScoreFigure';
import { SubjectFacts } from '../SubjectFacts';
import { SubjectTop } from '../SubjectTop';
import { examAPI } from './examAPI';
import { GradingPill } from './GradingPill';
import { type GuardianTab, isGuardianTab, subjectsOf, writeSheetDate, writeSubjectScore } from './guardianExamRules';
import type { GuardianExam, GuardianExamSubject } from './guardianExamTypes';

const GREEN = '#22C55E';
const STATUS_COLORS: Record<GuardianTab, string> = { upcoming: '#F59E0B', completed: '#3B82F6', results: GREEN };

/** A child's exam. */
export type OpenedExam = { exam: GuardianExam; studentId: RecordId };

type ExamDetailModalProps = { opened?: OpenedExam; onClose: () => void };

/** How a child's exam is laid out, subject by subject, and how it went. */
export const ExamDetailModal = ({ opened, onClose }: ExamDetailModalProps) => (
  <BottomSheet visible={!!opened} hasCloseButton onClose={onClose}>
    {opened ? <ExamContent {...opened} onClose={onClose} /> : null}
  </BottomSheet>
);

function ExamContent({ exam, studentId, onClose }: OpenedExam & { onClose: () => void }) {
  const { t } = useAppTranslation();
  const load = useKeyedLoad(`${exam.id} of ${studentId}`, () => examAPI.getExamDetail(exam.id, studentId));
  const { status } = exam;
  const subjects = subjectsOf(exam, load.data);
  const type = load.data?.exam_type || exam.type || t('exams.exam');

  const renderSubject = ({ item }: { item: GuardianExamSubject }) => (
    <SubjectCard subject={item} hasScore={status === 'completed' || status === 'results'} />
  );
  return (
    <ExamSheetContent
      title={exam.title || t('exams.exam')}
      details={[
        exam.subject || subjects[0]?.name || '—',
        `${type} • ${writeSheetDate(subjects[0]?.date || exam.date)}`,
      ]}
      pills={
        <>
          {status === 'results' ? <StatusPill label={t('screens.resultsReady')} color={GREEN} /> : null}
          <StatusPill label={type} color="#FF9800" />
          {isGuardianTab(status) ? (
            <StatusPill label={t(`exams.${status}`)} color={STATUS_COLORS[status]} />
          ) : (
            <StatusPill label={t('exams.exam')} color="#9E9E9E" />
          )}
          <GradingPill isAutoGraded={load.data?.is_auto_graded ?? exam.is_auto_graded} />
        </>
      }
      heading={t(status === 'results' ? 'screens.resultsBySubject' : 'exams.subjectDetails')}
      load={load}
      subjects={load.status === 'loading' ? [] : subjects}
      renderSubject={renderSubject}
      onClose={onClose}
    />
  );
}

function SubjectCard({ subject, hasScore }: { subject: GuardianExamSubject; hasScore: boolean }) {
  const { t } = useAppTranslation();
  return (
    <Card style={styles.card}>
      <SubjectTop
        Icon={ChartColumn}
        color={GREEN}
        name={subject.name}
        end={hasScore ? <ScoreFigure value={writeSubjectScore(subject)} label={t('rankings.score')} /> : null}
      >
        {subject.total_marks !== undefined ? (
          <AppText look="detail">{`${subject.total_marks} ${t('exams.marks')}`}</AppText>
        ) : null}
      </SubjectTop>
      <SubjectFacts
        date={subject.date && writeSheetDate(subject.date)}
        times={writeTimes(subject.start_time, subject.end_time)}
        room={subject.room}
      />
    </Card>
  );
}

const styles = { card: { gap: moderateScale(10) } };
