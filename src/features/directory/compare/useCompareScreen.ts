import { useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { fetchAllSchools, fetchSchoolDetail } from '../directoryClient';
import type { ListedSchool } from '../directoryTypes';
import { useRecentSchools } from './useRecentSchools';

export function useCompareScreen() {
  const [first, setFirst] = useState<ListedSchool>();
  const [second, setSecond] = useState<ListedSchool>();
  const { recentSchools, rememberSchool } = useRecentSchools();
  const directory = useKeyedLoad('schools', fetchAllSchools);
  const pair = first && second ? [first.id, second.id] : [];
  const details = useKeyedLoad(pair.join(' and ') || null, () => Promise.all(pair.map(fetchSchoolDetail)));

  const chooseWith = (setSide: (school: ListedSchool) => void) => (school: ListedSchool) => {
    rememberSchool(school);
    setSide(school);
  };
  return {
    directory,
    recentSchools,
    first,
    second,
    chooseFirst: chooseWith(setFirst),
    chooseSecond: chooseWith(setSecond),
    /** What is known of both schools, once both are chosen. */
    details,
  };
}
