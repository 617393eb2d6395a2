import type { ListedSchool } from '../directoryTypes';
import { typesOf } from '../schoolFilters';
import { isFoundIn, listNameOf } from '../schoolTexts';

/** What is not given does not narrow the list. */
export type SchoolFilter = { region?: string; category?: string; type?: string };

const REGION_KEYS: Record<string, string> = {
  yangon: 'public.map.regions.yangon',
  mandalay: 'public.map.regions.mandalay',
  'nay pyi taw': 'public.map.regions.nayPyiTaw',
};

const regionOf = ({ region }: ListedSchool) => region.toLowerCase();

/** The name of a school's region, in the user's language where that is known. */
export function regionNameOf(school: ListedSchool, t: (key: string) => string): string {
  const key = REGION_KEYS[regionOf(school)];
  return key ? t(key) : school.region;
}

/** The regions to choose from, in the order of their English names. */
export function regionChoicesOf(schools: ListedSchool[], t: (key: string) => string) {
  const regions = new Map(schools.map((school) => [regionOf(school), school]));
  regions.delete('');
  return [...regions]
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([value, school]) => ({ value, label: regionNameOf(school, t) }));
}

export function findSchools(schools: ListedSchool[], query: string, filter: SchoolFilter): ListedSchool[] {
  return schools.filter((school) => {
    const { type, region, category } = school;
    return (
      (filter.region === undefined || regionOf(school) === filter.region) &&
      (filter.category === undefined || category === filter.category) &&
      (filter.type === undefined || type === filter.type) &&
      isFoundIn([listNameOf(school), type, region, category], query)
    );
  });
}

/** The types that are left to choose from. */
export const typesWithin = (schools: ListedSchool[], { region, category }: SchoolFilter) =>
  typesOf(findSchools(schools, '', { region, category }));

/** A type that the region and category don't have would only hide their schools. */
export const withoutLostType = (schools: ListedSchool[], filter: SchoolFilter): SchoolFilter =>
  filter.type !== undefined && typesWithin(schools, filter).includes(filter.type)
    ? filter
    : { ...filter, type: undefined };
