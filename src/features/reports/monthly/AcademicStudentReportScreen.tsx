import { useCallback } from 'react';
import { SaveButton } from '@/components/SaveButton';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { type Month, todayKey } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { academicReportService } from '../academicReportService';
import type { Discipline, DisciplineSubmission } from '../academicReportTypes';
import type { ReportsParams } from '../routes';
import { solidAccent } from '../shared/accents';
import { newestFirst, toRows } from '../shared/disciplineRows';
import { limitPercentage } from '../shared/gradeScale';
import { PercentageForm } from '../shared/PercentageForm';
import { PercentageTable } from '../shared/PercentageTable';
import { reportDate } from '../shared/reportDates';
import {
  type DisciplineDraft,
  disciplineValues,
  draftPercentage,
  readDisciplineDraft,
  toDraft,
} from './disciplineRules';
import { type MonthlyFormProps, MonthlyReportPage } from './MonthlyReportPage';
import type { MonthlyReport } from './monthlyDrafts';
import { findReportedStudent } from './reportedStudent';

const disciplineReport = (
  studentId: RecordId,
  classId: RecordId,
): MonthlyReport<Discipline[], DisciplineDraft, DisciplineSubmission> => ({
  draftsKey: `academicStudentReport:pendingDrafts:${studentId}:${classId}`,
  readDraft: readDisciplineDraft,
  getStudent: async () => findReportedStudent(await academicReportService.getClassStudents(classId), studentId),
  getCatalogue: academicReportService.getDisciplines,
  async getHistory(month) {
    const submissions = await academicReportService.getStudentDisciplineHistory(studentId, month, classId);
    return newestFirst(submissions).filter(({ rows }) => rows.length > 0);
  },
  toEntry: (draft) => ({
    submit_date: todayKey(),
    rows: draft.map((row) => ({ ...row, percentage: Number(row.percentage) || 0 })),
  }),
  submit: (entry) => academicReportService.submitStudentDisciplineReport(studentId, { class_id: classId, ...entry }),
  valuesOf: disciplineValues,
  showsSentAtOnce: true,
});

/** How well a student kept each of the school's disciplines in a month. */
export function AcademicStudentReportScreen({ route }: ScreenProps<ReportsParams, 'AcademicStudentReport'>) {
  const { studentId = '', classId = '', accentColor, ...student } = route.params ?? {};
  const { t } = useAppTranslation();
  const color = solidAccent(accentColor, '#14B8A6');

  const renderDraft = (draft: DisciplineDraft, catalogue: Discipline[] | undefined, month: Month) => {
    // Without the catalogue the draft speaks for itself.
    const rows = (catalogue ?? draft).map((discipline) => ({
      label: discipline.name,
      percentage: draftPercentage(draft, discipline) || '0',
    }));
    return rows.length > 0 ? <PercentageTable color={color} date={reportDate(null, month)} rows={rows} /> : null;
  };
  const renderEntry = (entry: DisciplineSubmission, _: unknown, month: Month) => (
    <PercentageTable color={color} date={reportDate(entry.submit_date, month)} rows={toRows(entry, t)} />
  );
  return (
    <MonthlyReportPage
      title={t('academicReport.studentReport', 'Student Report')}
      color={color}
      ids={[studentId, classId]}
      student={student}
      hasAvatar
      report={disciplineReport(studentId, classId)}
      addLabel={t('academicReport.fabOpenDiscipline')}
      formTitle={t('academicReport.editDiscipline')}
      renderDraft={renderDraft}
      renderEntry={renderEntry}
      renderForm={(form) => <DisciplineForm {...form} />}
    />
  );
}

function DisciplineForm(props: MonthlyFormProps<Discipline[], DisciplineDraft>) {
  const { color, catalogue, draftKey, editedDraft = [], isSaving, onSave } = props;
  const { t } = useAppTranslation();
  const [draft, changeDraft] = useDraft(draftKey, editedDraft);
  const rows = toDraft(catalogue, draft);
  const changeRow = useCallback(
    (id: RecordId, text: string) =>
      changeDraft((last) =>
        toDraft(catalogue, last).map((row) => (row.id === id ? { ...row, percentage: limitPercentage(text) } : row)),
      ),
    [catalogue, changeDraft],
  );
  const isComplete = rows.length > 0 && rows.every(({ percentage }) => percentage !== '');
  return (
    <>
      <PercentageForm
        color={color}
        placeholder={t('academicReport.enterPercentage')}
        columnTitle={t('academicReport.percentage')}
        sections={[
          {
            title: t('academicReport.discipline'),
            items: rows.map(({ id, name, percentage }) => ({ id, label: name, text: percentage })),
          },
        ]}
        onChange={changeRow}
      />
      <SaveButton
        label={t('academicReport.saveReport')}
        color={color}
        loading={isSaving}
        disabled={!isComplete}
        onPress={() => onSave(rows)}
      />
    </>
  );
}
