import type { ListedSchool } from '../directoryTypes';
import { findSchools, type SchoolFilter, withoutLostType } from './findingSchools';

const schools: ListedSchool[] = [
  { id: 1, name: '', short_name: 'Lotus', type: 'Private', region: 'Yangon', category: 'IS' },
  { id: 2, name: '', short_name: 'No. 2 Bahan', type: 'High School', region: 'yangon', category: 'GOV' },
  { id: 3, name: '', short_name: '', type: '', region: 'Shan', category: 'GOV' },
];

it.each<[query: string, filter: SchoolFilter, found: number[]]>([
  ['  ', {}, [1, 2, 3]],
  ['LOT', {}, [1]],
  ['high', {}, [2]],
  ['lotus ', {}, []],
  ['gov', { region: 'yangon' }, [2]],
  ['', { region: 'yangon', category: 'IS', type: 'Private' }, [1]],
])('finds "%s" within %j', (query, filter, found) => {
  expect(findSchools(schools, query, filter).map(({ id }) => id)).toEqual(found);
});

it('drops a type that a region does not have', () => {
  const filter = { category: 'GOV', type: 'High School' };
  expect(withoutLostType(schools, { ...filter, region: 'yangon' }).type).toBe('High School');
  expect(withoutLostType(schools, { ...filter, region: 'shan' }).type).toBeUndefined();
});
