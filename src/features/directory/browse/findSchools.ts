import type { PublicSchool } from '../directoryTypes';
import { isFoundIn, listNameOf } from '../schoolTexts';

/** The schools of a type, if one is given, in whose name on the card or type the query occurs. */
export const findSchools = (schools: PublicSchool[], query: string, type?: string): PublicSchool[] =>
  schools.filter(
    (school) => (type === undefined || school.type === type) && isFoundIn([listNameOf(school), school.type], query),
  );
