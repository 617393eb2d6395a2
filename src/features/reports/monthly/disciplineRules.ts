import { listOf } from '@/core/http/replies';
import { isSameId } from '@/core/session/ids';
import type { Discipline, DisciplineSubmission } from '../academicReportTypes';

/** Lies on the phone; its percentages are texts, as they were typed. */
export type DisciplineDraft = (Discipline & { percentage: string })[];

/** A draft's percentage for a discipline, whose id may have changed since, or whose name. "" where it has none. */
export function draftPercentage(draft: DisciplineDraft, { id, name }: Discipline) {
  const newest = [...draft].reverse();
  const hasName = (row: Discipline) => String(row.name).toLowerCase() === String(name).toLowerCase();
  return (newest.find((row) => isSameId(row.id, id)) ?? newest.find(hasName))?.percentage ?? '';
}

/** A row for each of the school's disciplines, with what the draft says of it. */
export const toDraft = (disciplines: Discipline[], draft: DisciplineDraft): DisciplineDraft =>
  disciplines.map(({ id, name }) => ({ id, name, percentage: draftPercentage(draft, { id, name }) }));

export const disciplineValues = ({ rows }: DisciplineSubmission) =>
  JSON.stringify(
    listOf(rows)
      .map(({ name, percentage }) => `${name}: ${Number(percentage)}`)
      .sort(),
  );
