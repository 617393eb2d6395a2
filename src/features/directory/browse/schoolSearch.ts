import type { PublicSchool } from '../directoryTypes';

/** The schools of a type, if one is given, in whose name on the card or type the query occurs. */
export function findSchools(schools: PublicSchool[], query: string, type?: string): PublicSchool[] {
  const wanted = query.trim() && query.toLowerCase();
  return schools.filter((school) => {
    if (type !== undefined && school.type !== type) return false;
    return [school.short_name || school.name, school.type].some((text) => (text ?? '').toLowerCase().includes(wanted));
  });
}
