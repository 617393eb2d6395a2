import { setToday } from '@tests/clock';
import { formatDate, formatListDate, getTimeAgo } from './announcementDates';

// In Myanmar it is still the evening of the 9th in UTC.
beforeEach(() => setToday(new Date(2026, 2, 10, 5, 30)));
afterEach(() => jest.useRealTimers());

it.each([
  ['2026-03-10', 'Today'],
  ['2026-03-09', 'Yesterday'],
  ['2026-03-07', '3d ago'],
  ['2026-02-28', 'Feb 28'],
  ['2026-03-12', 'Mar 12'],
  ['2026-03-09T22:00:00Z', 'Today'],
  ['2026-03-08T18:00:00Z', 'Yesterday'],
  ['N/A', 'N/A'],
  ['', ''],
])('writes the date %s as "%s"', (date, shown) => {
  expect(formatDate(date)).toBe(shown);
});

it.each([
  ['2026-03-10 05:28:30', '1 minute ago'],
  ['2026-03-10T02:00:00', '3 hours ago'],
  ['2026-03-02 05:30:00', '1 week ago'],
  ['2026-02-09 05:30:00', '4 weeks ago'],
  ['2025-03-13 05:30:00', '12 months ago'],
  ['2025-02-03 05:30:00', '1 year ago'],
  ['2026-03-11 05:30:00', 'Recently'],
  ['soon', 'Recently'],
])('writes the age of %s as "%s"', (moment, shown) => {
  expect(getTimeAgo(moment)).toBe(shown);
});

it('writes the day of a list in the time zone of the device', () => {
  expect(['2025-03-05', '2025-03-05T20:00:00Z', 'soon', ''].map(formatListDate)).toEqual([
    'Mar 05, 2025',
    'Mar 06, 2025',
    'soon',
    '',
  ]);
});
