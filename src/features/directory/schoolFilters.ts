import type { SchoolSummary } from './directoryTypes';

export const SCHOOL_CATEGORY_FILTERS = [
  { code: 'GOV', labelKey: 'public.filters.categories.gov' },
  { code: 'IS', labelKey: 'public.filters.categories.is' },
] as const;

export type SchoolCategory = (typeof SCHOOL_CATEGORY_FILTERS)[number]['code'];

/** The kinds of school among these, each once. */
export const typesOf = (schools: SchoolSummary[]) => [...new Set(schools.flatMap(({ type }) => type || []))].sort();
