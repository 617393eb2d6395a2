import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { Month } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { academicReportService } from '../academicReportService';
import type { LessonProgress, SubjectLesson } from '../academicReportTypes';
import type { ReportsParams } from '../routes';
import { solidAccent } from '../shared/accents';
import { reportDate } from '../shared/reportDates';
import { LessonForm, type LessonPlan } from './LessonForm';
import { findTaught, type LessonDraft, readLessonDraft } from './lessonRules';
import { MonthlyReportPage } from './MonthlyReportPage';
import type { MonthlyReport } from './monthlyDrafts';
import { findReportedStudent } from './reportedStudent';
import { TaughtLessons } from './TaughtLessons';

const toEntry = (draft: LessonDraft): LessonProgress => ({
  submit_date: draft.completedDate,
  total_lessons: draft.totalLessons,
  completed_lesson_numbers: draft.completedLessonIds,
  comment: draft.comment,
});

const lessonReport = (
  subjectId: RecordId,
  studentId: RecordId,
): MonthlyReport<LessonPlan, LessonDraft, LessonProgress> => ({
  draftsKey: `academicSubjectLessonReport:pendingDrafts:${studentId}:${subjectId}`,
  readDraft: readLessonDraft,
  getStudent: async () => findReportedStudent(await academicReportService.getSubjectStudents(subjectId), studentId),
  async getCatalogue() {
    const { lessons, total_lessons } = await academicReportService.getSubjectLessons(subjectId);
    return { lessons, total: total_lessons || lessons.length };
  },
  getHistory: (month) => academicReportService.getStudentSubjectLessonProgressHistory(subjectId, studentId, month),
  toEntry,
  submit: ({ submit_date, ...entry }) =>
    academicReportService.submitStudentSubjectLessonProgress(subjectId, studentId, {
      completed_date: submit_date,
      ...entry,
    }),
  // Not the comment: servers cut and rewrite texts.
  valuesOf({ completed_lesson_numbers: listed }, plan) {
    const taught = plan ? findTaught(plan.lessons, listed).map(({ lesson_id }) => lesson_id) : listed;
    return JSON.stringify(taught.map(String).sort());
  },
  showsSentAtOnce: false,
});

/** Which of a subject's lessons a student was taught in a month. */
export function AcademicSubjectLessonReportScreen({
  route,
}: ScreenProps<ReportsParams, 'AcademicSubjectLessonReport'>) {
  const { studentId = '', subjectId = '', subjectName, accentColor, ...student } = route.params ?? {};
  const { t } = useAppTranslation();
  const color = solidAccent(accentColor, '#8B5CF6');

  const renderCard = (entry: LessonProgress, plan: LessonPlan | undefined, month: Month, isDraft: boolean) => {
    const lessons: SubjectLesson[] = plan?.lessons ?? [];
    const listed = entry.completed_lesson_numbers;
    // What lies on the phone holds nothing but ids.
    const taught = isDraft
      ? lessons.filter(({ lesson_id }) => listed.some((id) => isSameId(id, lesson_id)))
      : findTaught(lessons, listed);
    return (
      <TaughtLessons
        color={color}
        lessons={isDraft ? taught : lessons}
        taught={taught}
        comment={entry.comment}
        date={reportDate(entry.submit_date, month)}
      />
    );
  };
  return (
    <MonthlyReportPage
      title={subjectName ?? ''}
      color={color}
      ids={[studentId, subjectId]}
      student={student}
      report={lessonReport(subjectId, studentId)}
      addLabel={t('academicReport.fabOpenLessons')}
      formTitle={t('academicReport.editLessons')}
      renderDraft={(draft, plan, month) => renderCard(toEntry(draft), plan, month, true)}
      renderEntry={(entry, plan, month) => renderCard(entry, plan, month, false)}
      renderForm={(form) => <LessonForm {...form} />}
    />
  );
}
