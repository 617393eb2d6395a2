import { idOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import { isSameId } from '@/core/session/ids';
import type { Discipline, DisciplineSubmission } from '../academicReportTypes';

/** Lies on the phone; its percentages are texts, as they were typed. */
export const readDisciplineDraft = rows(record({ id: idOf, name: textOf, percentage: textOf }));
export type DisciplineDraft = ValueOf<typeof readDisciplineDraft>;

/** A draft's percentage for a discipline, whose id may have changed since, or whose name. "" where it has none. */
export function draftPercentage(draft: DisciplineDraft, { id, name }: Discipline) {
  const newest = [...draft].reverse();
  const hasName = (row: Discipline) => row.name.toLowerCase() === name.toLowerCase();
  return (newest.find((row) => isSameId(row.id, id)) ?? newest.find(hasName))?.percentage ?? '';
}

/** A row for each of the school's disciplines, with what the draft says of it. */
export const toDraft = (disciplines: Discipline[], draft: DisciplineDraft): DisciplineDraft =>
  disciplines.map(({ id, name }) => ({ id, name, percentage: draftPercentage(draft, { id, name }) }));

/** Without the names: servers rewrite texts. */
export const disciplineValues = ({ rows }: DisciplineSubmission) =>
  JSON.stringify(rows.map(({ percentage = 0 }) => percentage).sort());
