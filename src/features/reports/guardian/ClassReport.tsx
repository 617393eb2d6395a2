import Users from 'lucide-react-native/icons/users';
import { AppText } from '@/components/AppText';
import type { Month } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { GuardianClassReport } from '../academicReportTypes';
import { accentOf, tintOf } from '../shared/accents';
import { newestFirst, toRows } from '../shared/disciplineRows';
import { PercentageTable } from '../shared/PercentageTable';
import { reportDate } from '../shared/reportDates';
import { TeacherCard } from './TeacherCard';

type ClassReportProps = {
  report: GuardianClassReport;
  /** The day of the report as a whole. */
  date: string;
  month: Month;
};

/** What the class teacher reported of a child's discipline. */
export function ClassReport({ report, date, month }: ClassReportProps) {
  const { t } = useAppTranslation();
  const color = accentOf(report.accent_color, '#F97316');
  const card = { Icon: Users, color };
  const { lines, student_discipline: discipline } = report;
  const notes = lines.filter(({ type }) => type === 'note');
  // A line without a name is named after its place among all of them.
  const rows = lines
    .map(({ item_key, ...line }, place) => ({ name: item_key || `discipline-${place}`, ...line }))
    .filter(({ type }) => type !== 'note')
    .map(({ name, percentage = 0 }) => ({
      label: t(`academicReport.${name}`, name),
      percentage: String(percentage),
    }));
  const submissions = newestFirst(discipline.submissions);

  if (lines.length + submissions.length === 0) {
    return (
      <TeacherCard {...card}>
        <AppText look="body">{t('guardianAcademicReport.emptyClassCardBody')}</AppText>
      </TeacherCard>
    );
  }
  return (
    <>
      {lines.length > 0 ? (
        <TeacherCard {...card} title={t('academicReport.discipline')}>
          {rows.length > 0 ? <PercentageTable color={tintOf(color)} date={date} rows={rows} /> : null}
          {notes.map(({ text }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: notes have nothing else, and nobody moves them.
            <AppText key={index} look="body">
              {text}
            </AppText>
          ))}
        </TeacherCard>
      ) : null}
      {submissions.map((submission, index) => {
        const submittedOn = reportDate(submission.submit_date, month);
        const submittedRows = toRows(submission, t);
        return (
          <TeacherCard
            // biome-ignore lint/suspicious/noArrayIndexKey: two reports can have one date.
            key={index}
            {...card}
            title={t('guardianAcademicReport.disciplineSubmittedOn', { date: submittedOn })}
          >
            {submittedRows.length > 0 ? (
              <PercentageTable color={tintOf(color)} date={submittedOn} rows={submittedRows} />
            ) : null}
          </TeacherCard>
        );
      })}
    </>
  );
}
