import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import type { StudentMarks } from '@/components/marking/GradeRow';
import { MarksPanel } from '@/components/marking/MarksPanel';
import { MarksTable } from '@/components/marking/MarksTable';
import { Screen } from '@/components/Screen';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useKeyboardHeight } from '@/platform/keyboard';
import type { ScreenProps } from '@/routing/defineRoutes';
import { gradeColorOf } from '../gradeColors';
import { LoadedScreen } from '../LoadedScreen';
import type { ExamsParams } from '../routes';
import { type ExamPaper, getExamPaper } from './examPaper';
import type { GradeEntryRow } from './gradeRules';
import { useGradeEntryScreen } from './useGradeEntryScreen';
import { useRollNumbers } from './useRollNumbers';

function toStudentMarks(row: GradeEntryRow, rollNumber = ''): StudentMarks {
  const { student, marks, grade, remark, typed, gradedBy, isLocked } = row;
  return {
    id: student.id,
    name: student.name,
    rollNumber,
    marks,
    grade,
    gradeColor: gradeColorOf(grade),
    remark,
    origin: typed ? 'notSent' : gradedBy === 'admin' ? 'admin' : gradedBy ? 'you' : undefined,
    lockedReason: student.grading_disabled_reason,
    isLocked,
    opensRemark: !isLocked,
  };
}

const TEXTS = { failedText: 'Failed to load students', missingText: 'Missing exam or class information' };

/** A teacher enters a class's marks. Another sheet of marks is another screen: nothing typed may get into it. */
export function GradeEntryScreen({ route: { params = {} } }: ScreenProps<ExamsParams, 'GradeEntry'>) {
  const { t } = useAppTranslation();
  const { examId, classId, subjectId } = params;
  const key = examId && classId ? JSON.stringify([examId, classId, subjectId]) : null;
  const load = useKeyedLoad(key, () => getExamPaper(params), { getsOld: false });
  const renderEntry = (paper: ExamPaper) => (
    <GradeEntry key={key} paper={paper} returnsToExam={!!params.returnToModal} />
  );
  if (load.data) return renderEntry(load.data);
  return (
    <LoadedScreen title={t('screens.gradeEntry')} load={load} {...TEXTS}>
      {renderEntry}
    </LoadedScreen>
  );
}

function GradeEntry({ paper, returnsToExam }: { paper: ExamPaper; returnsToExam: boolean }) {
  const { t } = useAppTranslation();
  const entry = useGradeEntryScreen(paper, returnsToExam);
  const { classId, className, examTitle, subject, maxMarks } = paper;
  const rollNumbers = useRollNumbers(classId, entry.students);
  const renderPanel = () => (
    <MarksPanel Icon={GraduationCap} className={className} title={examTitle} subject={subject} maxMarks={maxMarks} />
  );
  return (
    <Screen style={{ paddingBottom: useKeyboardHeight() }}>
      <LoadedScreen title={t('screens.gradeEntry')} load={entry.load} renderPanel={renderPanel} {...TEXTS}>
        {() => (
          <MarksTable
            sheetKey={entry.sheetKey}
            load={entry.load}
            students={entry.rows.map((row, index) => toStudentMarks(row, rollNumbers[index]))}
            maxMarks={maxMarks}
            figures={entry.figures}
            remarkTitle="Exam Remark"
            remarkPlaceholder="Enter remark for this student's exam performance..."
            saveLabel={t('screens.saveGrades')}
            isSaving={entry.isSaving}
            onMarksChange={entry.changeMarks}
            onRemarkChange={entry.changeRemark}
            onSave={entry.askToSubmit}
          />
        )}
      </LoadedScreen>
    </Screen>
  );
}
