import { field, flagOf, idOf, numberOf, optional, record, requiredRows, rows, textOf } from './readers';

const readInvoice = record({
  id: idOf,
  name: textOf,
  total: numberOf,
  isPaid: flagOf,
  child: optional(record({ id: idOf })),
});

it.each([
  [
    { id: 1, name: ' A ', total: '50,000.00', isPaid: 1, child: { id: 'x' }, more: 1 },
    [1, 'A', 50_000, true, { id: 'x' }],
  ],
  [{ id: '1', name: { id: 3, name: 7 }, total: 0, isPaid: 'false', child: [] }, ['1', '7', 0, false, undefined]],
  [
    { name: { date: '2027-01-04 10:00', timezone: 'Asia/Yangon' } },
    ['', '2027-01-04 10:00', undefined, undefined, undefined],
  ],
  [{ name: '0000-00-00 00:00:00' }, ['', '', undefined, undefined, undefined]],
  [{ id: {}, name: false, total: {}, isPaid: null, child: 'x' }, ['', '', undefined, undefined, undefined]],
  ['text', ['', '', undefined, undefined, undefined]],
])('reads %j in a way that screens can rely on, and twice the same', (sent, values) => {
  const read = readInvoice(sent);
  expect(Object.values(read)).toEqual(values);
  expect(readInvoice(read)).toEqual(read);
});

it('reads the rows that a reply holds', () => {
  const read = field('invoices', rows(readInvoice));
  expect(read({ invoices: { 3: { id: 5 }, 4: null } }).map(({ id }) => id)).toEqual([5]);
  expect(read(null)).toEqual([]);
});

it('takes an empty list in place of a record for "nothing yet", and a record without its list for a failure', () => {
  const readWeek = record({ lessons: requiredRows(readInvoice), summary: optional(readInvoice) });
  const readInvoices = field('invoices', requiredRows(readInvoice));
  expect([readWeek([]), readInvoices([])]).toEqual([{ lessons: [], summary: undefined }, []]);
  for (const sent of [{}, null, [{ id: 1 }]]) {
    expect(() => readWeek(sent)).toThrow();
    expect(() => readInvoices(sent)).toThrow();
  }
});
