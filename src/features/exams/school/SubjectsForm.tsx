import { useNavigation } from '@react-navigation/native';
import Clock from 'lucide-react-native/icons/clock';
import { StyleSheet } from 'react-native';
import { StatusPill } from '@/components/StatusPill';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ExamSheetContent } from '../ExamSheetContent';
import { examStatusColor } from '../examRules';
import type { ExamSubject } from '../examTypes';
import { describeExam } from './describeExam';
import type { ExamFormProps } from './ExamDetailModal';
import { ExamStatusPill } from './ExamStatusPill';
import { getSubjects } from './examPortals';
import { SubjectCard } from './SubjectCard';

/** The subjects of an exam, with how far their marking has come. */
export function SubjectsForm({ portal, exam, onClose, leaveFor }: ExamFormProps) {
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const load = useKeyedLoad(`${exam.id} of ${exam.class_id}`, () => getSubjects(portal, exam));

  const enterGrades = (subject: ExamSubject) =>
    leaveFor(() =>
      navigation.navigate('GradeEntry', {
        examId: exam.id,
        classId: load.data?.classId ?? '',
        subjectId: subject.id,
        examTitle: exam.title,
        className: exam.class,
        maxMarks: subject.marks ?? undefined,
        returnToModal: true,
      }),
    );
  const renderSubject = ({ item }: { item: ExamSubject }) => (
    <SubjectCard
      subject={item}
      isExamCompleted={exam.status === 'completed'}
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
      subjects={load.data?.subjects ?? []}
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
