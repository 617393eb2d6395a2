import { formatLeaveDisplayDate } from './LeaveDateRangeDisplay';

it.each([
  // The day that is written, in every time zone.
  ['2024-05-01T23:30:00Z', 'May 1, 2024'],
  ['2024-05-01T00:30:00+06:30', 'May 1, 2024'],
  ['2024-13-01', 'Jan 1, 2025'],
  ['12/05/2024', '12/05/2024'],
  ['pending', 'pending'],
  [' ', '—'],
  [undefined, '—'],
])('writes %j as "%s"', (date, text) => {
  expect(formatLeaveDisplayDate(date)).toBe(text);
});
