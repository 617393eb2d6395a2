import BookOpen from 'lucide-react-native/icons/book-open';
import { EmptyState } from '@/components/EmptyState';
import type { StudentMarks } from '@/components/marking/GradeRow';
import { MarksPanel } from '@/components/marking/MarksPanel';
import { MarksTable } from '@/components/marking/MarksTable';
import { summarizeGrades } from '@/components/marking/summarizeGrades';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useIsTight } from '@/components/useIsTight';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { useKeyboardHeight } from '@/platform/keyboard';
import { TeacherColors } from '@/theme';
import { gradeOf } from '../results/studentResults';
import { PhoneNote } from './PhoneNote';
import { MAX_MARKS, type Submission } from './phoneMarks';
import { type HomeworkMarksProps, useHomeworkMarks } from './useHomeworkMarks';

function toStudentMarks({ id, name, rollNumber, score, marks, remarks = '' }: Submission): StudentMarks {
  const isLocked = score !== null;
  const { letter, color } = marks ? gradeOf(Number(marks)) : { letter: '-', color: undefined };
  return {
    id,
    name,
    rollNumber,
    marks,
    grade: letter,
    gradeColor: color,
    remark: remarks,
    origin: marks && !isLocked ? 'you' : undefined,
    isLocked,
    opensRemark: !isLocked || !!remarks,
  };
}

/** A teacher marks a homework by hand. The texts of the page itself are in English in every language. */
export function HomeworkGradingScreen(props: HomeworkMarksProps) {
  const { t } = useAppTranslation();
  const keyboardHeight = useKeyboardHeight();
  const isTight = useIsTight();
  const { load, submissions, hasMarks, save, ...marking } = useHomeworkMarks(props);
  const askToSave = () =>
    hasMarks ? save() : showAlert('No Grades', 'Please enter at least one grade before saving.');
  return (
    <Screen style={{ paddingBottom: keyboardHeight }}>
      <ScreenHeader title="Grade Homework" backgroundColor={TeacherColors.headerBackground}>
        {load.data ? (
          <MarksPanel
            Icon={BookOpen}
            className={props.route.params?.className || load.data.className}
            title={load.data.title}
            maxMarks={MAX_MARKS}
          />
        ) : null}
      </ScreenHeader>
      {props.route.params?.homeworkId ? (
        <MarksTable
          sheetKey={marking.sheetKey}
          load={load}
          failedText={t('homework.grading.loadError')}
          students={submissions.map(toStudentMarks)}
          maxMarks={MAX_MARKS}
          figures={summarizeGrades(submissions, MAX_MARKS)}
          remarkTitle="Homework Remark"
          remarkPlaceholder="Enter remark for this student's homework..."
          saveLabel="Save Grades"
          isSaving={marking.isSaving}
          onMarksChange={marking.changeMarks}
          onRemarkChange={marking.changeRemarks}
          onSave={askToSave}
        >
          {/* Whoever types has seen it, and needs the room. On a tight screen it scrolls away by itself. */}
          {keyboardHeight > 0 && !isTight ? null : <PhoneNote />}
        </MarksTable>
      ) : (
        <EmptyState message={t('common.noData')} />
      )}
    </Screen>
  );
}
