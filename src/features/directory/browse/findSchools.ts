import type { SchoolSummary } from '../directoryTypes';
import { isFoundIn, listNameOf } from '../schoolTexts';

/** The schools of a type, if one is given, in whose name on the card or type the query occurs. */
export const findSchools = (schools: SchoolSummary[], query: string, type?: string): SchoolSummary[] =>
  schools.filter(
    (school) => (type === undefined || school.type === type) && isFoundIn([listNameOf(school), school.type], query),
  );
