import { readSchools } from '../directoryTypes';
import { findSchools } from './findSchools';

const schools = readSchools([
  { id: 1, short_name: 'Lotus', type: 'International' },
  { id: 2, short_name: 'BEHS 2 Hlaing', type: 'High School' },
  { id: 3, name: 'Without a short name', short_name: null },
  { id: 4, type: 'high school' },
]);

it.each([
  { query: '  ', found: [1, 2, 3, 4] },
  { query: 'INT', found: [1] },
  { query: 'high', found: [2, 4] },
  { query: ' h', found: [2] },
  { query: 'high', type: 'High School', found: [2] },
  { query: 'lotus', type: 'High School', found: [] },
])('finds $found for "$query" among $type', ({ query, type, found }) => {
  expect(findSchools(schools, query, type).map(({ id }) => id)).toEqual(found);
});
