import { useCallback, useState } from 'react';
import { SaveButton } from '@/components/SaveButton';
import { confirm, dataOf, listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import { useTheme } from '@/theme';
import type { ExamMark } from '../reportCardTypes';
import type { ReportsParams } from '../routes';
import { accentOf, solidAccent } from '../shared/accents';
import { readPercentage, toDigits } from '../shared/gradeScale';
import { Loaded } from '../shared/Loaded';
import { PercentageForm } from '../shared/PercentageForm';
import { ReportScreen } from '../shared/ReportScreen';
import { type MarksBody, reportCardService } from './reportCardService';
import { tellNotSent, tellSent } from './sendToAdmin';

const isMarked = ({ mark_percentage: mark }: ExamMark) => mark != null;

/** What the school holds goes back as it came; what was typed counts up to 100. */
const toMarks = (students: ExamMark[], typed: Record<RecordId, string>): MarksBody['students'] =>
  students.flatMap(({ id, mark_percentage }) => {
    const mark = mark_percentage ?? readPercentage(typed[id]);
    return mark !== null && mark >= 0 && mark <= 100 ? { student_id: id, mark_percentage: mark } : [];
  });

/** A teacher enters a term's marks in a subject and sends them to the office. */
export function TeacherExamReportStudentsScreen({ route }: ScreenProps<ReportsParams, 'TeacherExamReportStudents'>) {
  const { subjectId = '', termId = '', subjectName, termLabel, subjectColor } = route.params ?? {};
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { isLoading: isSending, send } = useSending();
  const [hasSent, setHasSent] = useState(false);
  const [texts, changeTexts] = useDraft<Record<RecordId, string>>(`examReportMarks/${subjectId}/${termId}`, {});
  const forget = (ids: RecordId[]) =>
    changeTexts((last) =>
      ids.some((id) => id in last)
        ? Object.fromEntries(Object.entries(last).filter(([id]) => !ids.map(String).includes(id)))
        : last,
    );

  const load = useKeyedLoad(subjectId && termId ? 'marks' : null, async () => {
    const marks = await dataOf(reportCardService.getExamSubjectTermStudents(subjectId, termId));
    const students = listOf(marks.students);
    forget(students.filter(isMarked).map(({ id }) => id));
    return { ...marks, students };
  });
  const { students = [], subject, term } = load.data ?? {};
  const color = solidAccent(subject?.icon_color, accentOf(subjectColor, '#2563EB'));
  const names = subject?.name && term?.label ? [subject.name, term.label] : [subjectName, termLabel];

  const submit = (marks: MarksBody['students']) =>
    send(async () => {
      try {
        const { message } = await confirm(reportCardService.submitExamMarks(subjectId, termId, { students: marks }));
        setHasSent(true);
        tellSent(message, 'reportCard.examMarksSubmitted', t);
      } catch (error) {
        return tellNotSent(error, t);
      }
      const markOf = (id: RecordId) => marks.find((mark) => isSameId(mark.student_id, id));
      load.change((last) => ({
        ...last,
        students: last.students.map((student) => ({ ...student, ...markOf(student.id) })),
      }));
      forget(marks.map(({ student_id }) => student_id));
      await load.refresh();
    });

  const askToSend = () => {
    const marks = toMarks(students, texts);
    if (marks.length === 0) return showAlert(t('reportCard.sendToAdmin'), t('reportCard.enterAtLeastOneMark'));
    if (marks.length === students.length) return submit(marks);
    showAlert(t('reportCard.sendIncompleteTitle'), t('reportCard.sendIncompleteMarksMessage'), [
      { text: t('reportCard.sendIncompleteCancel'), style: 'cancel' },
      { text: t('reportCard.sendIncompleteConfirm'), onPress: () => void submit(marks) },
    ]);
  };

  const typeMark = useCallback(
    (id: RecordId, text: string) => changeTexts((last) => ({ ...last, [id]: toDigits(text) })),
    [changeTexts],
  );
  return (
    <ReportScreen title={names.filter(Boolean).join(' • ')} ids={[subjectId, termId]}>
      <Loaded load={load} failedText={t('reportCard.examMarksLoadError')} color={colors.listIconTeal}>
        {() => (
          <>
            <PercentageForm
              color={color}
              placeholder="—"
              grades="plain"
              columnTitle="%"
              isFrozen={isSending}
              sections={[
                {
                  title: t('reportCard.studentColumn'),
                  items: students.map((student) => ({
                    id: student.id,
                    label: student.name ?? '',
                    detail: `${t('reportCard.rollNo')}: ${student.roll_no ?? ''}`,
                    text: String(student.mark_percentage ?? texts[student.id] ?? ''),
                    isFixed: isMarked(student),
                  })),
                },
              ]}
              onChange={typeMark}
            />
            {students.every(isMarked) || hasSent ? null : (
              <SaveButton label={t('reportCard.sendToAdmin')} color={color} loading={isSending} onPress={askToSend} />
            )}
          </>
        )}
      </Loaded>
    </ReportScreen>
  );
}
