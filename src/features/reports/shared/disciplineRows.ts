import { listOf } from '@/core/http/replies';
import type { Translate } from '@/i18n/i18n';
import type { DisciplineRow } from '../academicReportTypes';

/** Reports name their day, which sorts as text. */
export const newestFirst = <Report extends { submit_date: string }>(reports: Report[]) =>
  [...reports].sort((a, b) => String(b.submit_date).localeCompare(String(a.submit_date)));

/** As tables show them. Older reports name the app's own texts in place of a discipline. */
export const toRows = (rows: DisciplineRow[] | undefined, t: Translate) =>
  listOf(rows).map(({ name, percentage }) => ({
    label: /^academicReport\./.test(name) ? t(name) : (name ?? ''),
    percentage: String(percentage ?? 0),
  }));
