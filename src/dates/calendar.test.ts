import { formatTime, formatTo12Hour } from '@/dates/writtenDates';
import { dayKey, monthWeeks, parseDay, stepMonth } from './calendar';
import { parseMoment } from './moments';

it('names and reads days by the calendar of the device, at any hour', () => {
  expect(dayKey(new Date(2026, 2, 2, 0, 10))).toBe('2026-03-02');
  expect(dayKey(new Date(2026, 11, 31, 23, 50))).toBe('2026-12-31');
  expect(parseDay('2026-03-02')).toEqual(new Date(2026, 2, 2));
  expect(parseDay('2026-03-02T00:00:00.000000Z')).toEqual(new Date(2026, 2, 2));
  expect(parseDay('2026-03-01T17:30:00.000000Z')).toEqual(new Date(2026, 2, 2));
  expect(parseDay('2026-03-01T17:30:00+00:00')).toEqual(new Date(2026, 2, 2));
  expect(parseDay('2026-03-01 17:30:00+00')).toEqual(new Date(2026, 2, 2));
  expect(['2026-02-30', 'N/A', '', null].map(parseDay)).toEqual([undefined, undefined, undefined, undefined]);
});

it('steps by whole months over the turn of the year', () => {
  expect(stepMonth({ year: 2026, month: 1 }, -1)).toEqual({ year: 2025, month: 12 });
  expect(stepMonth({ year: 2025, month: 12 }, 1)).toEqual({ year: 2026, month: 1 });
});

it.each([
  { year: 2026, month: 6, first: 'monday', blanks: 0, days: 30 },
  { year: 2026, month: 2, first: 'monday', blanks: 6, days: 28 },
  { year: 2026, month: 2, first: 'sunday', blanks: 0, days: 28 },
  { year: 2025, month: 2, first: 'sunday', blanks: 6, days: 28 },
  { year: 2024, month: 2, first: 'sunday', blanks: 4, days: 29 },
] as const)('lays out $month/$year from $first on', ({ first, blanks, days, ...month }) => {
  const weeks = monthWeeks(month, first);
  const cells = weeks.flat();
  expect([cells.indexOf(1), cells.at(-1), cells.length]).toEqual([blanks, days, blanks + days]);
  expect(weeks.slice(0, -1).every((week) => week.length === 7)).toBe(true);
});

it.each([
  ['00:30', '12:30 AM'],
  ['08:05:00', '8:05 AM'],
  ['12:00', '12:00 PM'],
  ['13:45', '1:45 PM'],
  ['9:05 am', '9:05 am'],
  ['N/A', 'N/A'],
  [undefined, ''],
])('writes the time %s as "%s"', (time, shown) => {
  expect(formatTime(time)).toBe(shown);
});

it('writes the hour of a time with two digits where columns need it', () => {
  expect(['00:05', '9:30:00', '13:30', '930', ''].map(formatTo12Hour)).toEqual([
    '12:05 AM',
    '09:30 AM',
    '01:30 PM',
    '930',
    '',
  ]);
});

it.each(['2026-03-01T17:30:00.123456Z', '2026-03-01 17:30:00.123+00', '2026-03-02T00:00:00.123'])(
  'reads the moment %s by the clock of the school',
  (text) => {
    expect(parseMoment(text)).toEqual(new Date(2026, 2, 2, 0, 0, 0, 123));
  },
);
