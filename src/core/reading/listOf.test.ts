import { listOf } from './listOf';

const lilies = { id: 1 };

it.each([
  [[lilies, null, 'text'], [lilies]],
  [{ 3: lilies, 5: null }, [lilies]],
  [{}, []],
  [{ data: [lilies], total: 1 }, []],
  ['text', []],
  [null, []],
])('reads %j as the list %j', (sent, rows) => {
  expect(listOf(sent as (typeof lilies)[])).toEqual(rows);
});
