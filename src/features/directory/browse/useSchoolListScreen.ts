import { useMemo, useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { fetchSchools } from '../directoryClient';
import { type SchoolCategory, typesOf } from '../schoolFilters';
import { findSchools } from './findSchools';

export type SchoolFilter = { category: SchoolCategory; type?: string };

/** The schools of a region, those of one category at a time. */
export function useSchoolListScreen(city?: string) {
  const [query, setQuery] = useState('');
  const [filter, setFilter] = useState<SchoolFilter>({ category: 'GOV' });
  /** What is chosen in the open sheet, and not applied yet. */
  const [sheet, setSheet] = useState<{ draft: SchoolFilter; types: string[] }>();

  const getSchools = async (category: SchoolCategory) => (city ? fetchSchools(category, city) : []);
  const load = useKeyedLoad(`${filter.category} in ${city}`, () => getSchools(filter.category));
  const types = useMemo(() => typesOf(load.data ?? []), [load.data]);
  const schools = useMemo(() => findSchools(load.data ?? [], query, filter.type), [load.data, query, filter.type]);

  // A refresh that ends while the sheet is open brings other types: the sheet starts anew with them.
  const draft = sheet && (sheet.types.join() === types.join() ? sheet.draft : filter);
  const isOtherCategory = !!draft && draft.category !== filter.category;
  const otherTypes = useKeyedLoad(isOtherCategory ? `${draft.category} in ${city}` : null, async () =>
    typesOf(draft ? await getSchools(draft.category) : []),
  );
  const typesOfOther = otherTypes.status === 'loading' ? undefined : (otherTypes.data ?? []);

  return {
    load,
    schools,
    query,
    setQuery,
    filter,
    draft,
    /** The kinds of schools in the category that is chosen in the sheet; none while they load. */
    draftTypes: isOtherCategory ? typesOfOther : types,
    changeDraft: (news: SchoolFilter) => setSheet({ draft: news, types }),
    closeSheet: () => setSheet(undefined),
    applyDraft: () => {
      if (draft) setFilter(draft);
      setSheet(undefined);
    },
  };
}
