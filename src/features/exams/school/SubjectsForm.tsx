import { useNavigation } from '@react-navigation/native';
import Clock from 'lucide-react-native/icons/clock';
import { StyleSheet } from 'react-native';
import { StatusPill } from '@/components/StatusPill';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ExamSheetContent } from '../ExamSheetContent';
import { examStatusColor } from '../examRules';
import type { ExamSubject } from '../examTypes';
import { hasUnsent } from '../grading/gradeRules';
import { useTypedBySubject } from '../grading/useTypedGrades';
import { describeExam } from './describeExam';
import type { ExamFormProps } from './ExamDetailModal';
import { ExamStatusPill } from './ExamStatusPill';
import { SubjectCard } from './SubjectCard';

/** The subjects of an exam, with how far their marking has come. */
export function SubjectsForm({ portal, exam, onClose, leaveFor }: ExamFormProps) {
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const load = useKeyedLoad(
    `${exam.id} of ${exam.class_id}`,
    () => portal.service.getExamDetail(exam.id, exam.class_id),
    useLoadAfterSending('exams'),
  );
  const subjects = load.data?.subjects ?? [];
  const [typed] = useTypedBySubject(exam.id, exam.class_id);

  const enterGrades = ({ id: subjectId }: ExamSubject) => {
    const classId = load.data?.class.id || exam.class_id;
    leaveFor(() => navigation.navigate('GradeEntry', { examId: exam.id, classId, subjectId, returnToModal: true }));
  };
  const isCompleted = exam.status === 'completed';
  const renderSubject = ({ item }: { item: ExamSubject }) => (
    <SubjectCard
      subject={item}
      isExamCompleted={isCompleted}
      isNotSent={isCompleted && hasUnsent(typed[item.id])}
      onEnterGrades={portal.isReadOnly ? undefined : enterGrades}
    />
  );
  return (
    <ExamSheetContent
      title={exam.title}
      details={[describeExam(exam)]}
      pills={<ExamStatusPill status={exam.status} />}
      heading={t('screens.subjectsGradingStatus')}
      load={load}
      subjects={subjects}
      renderSubject={renderSubject}
      onClose={onClose}
      footer={
        exam.status === 'upcoming' ? (
          <StatusPill
            label={t('screens.examNotConducted')}
            color={examStatusColor(exam.status)}
            Icon={Clock}
            style={styles.notice}
          />
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({ notice: { alignSelf: 'center' } });
