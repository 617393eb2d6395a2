import { useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { fetchAllSchools, fetchSchoolDetail } from '../directoryClient';
import type { PublicSchool } from '../directoryTypes';
import { useRecentSchools } from './recentSchools';

async function getDetails(schools: PublicSchool[]) {
  const details = await Promise.all(schools.map(({ id }) => fetchSchoolDetail(id)));
  return details.map((detail) => {
    if (!detail) throw new Error('The directory has no record of a school that is on its list.');
    return detail;
  });
}

export function useCompareScreen() {
  const [first, setFirst] = useState<PublicSchool>();
  const [second, setSecond] = useState<PublicSchool>();
  const { recentSchools, rememberSchool } = useRecentSchools();
  const directory = useKeyedLoad('schools', fetchAllSchools);
  const pair = first && second ? [first, second] : [];
  const details = useKeyedLoad(pair.map(({ id }) => id).join(' and ') || null, () => getDetails(pair));

  const chooseWith = (setSide: (school: PublicSchool) => void) => (school: PublicSchool) => {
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
    /** Of both schools, once both are chosen. */
    details,
  };
}
