import { compareDays } from '@/dates/calendar';
import type { Translate } from '@/i18n/i18n';
import type { DisciplineSubmission } from '../academicReportTypes';

/** Reports name their day, which sorts as text. */
export const newestFirst = <Report extends { submit_date: string }>(reports: Report[]) =>
  [...reports].sort((a, b) => compareDays(b.submit_date, a.submit_date));

/** As tables show them. Older reports name the app's own texts in place of a discipline. */
export const toRows = ({ rows }: DisciplineSubmission, t: Translate) =>
  rows.map(({ name, percentage = 0 }) => ({
    label: /^academicReport\./.test(name) ? t(name) : name,
    percentage: String(percentage),
  }));
