import { i18n } from '@/i18n/i18n';
import { notificationAge } from './notificationAge';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

it.each([
  [-5 * MINUTE, 'Just now'],
  [MINUTE - 1, 'Just now'],
  [59 * MINUTE, '59m ago'],
  [HOUR, '1h ago'],
  [DAY - MINUTE, '23h ago'],
  [DAY, '1d ago'],
  [7 * DAY - MINUTE, '6d ago'],
  [7 * DAY, 'a date'],
])('says how long ago %i ms are', (elapsed, text) => {
  jest.useFakeTimers({ now: Date.parse('2026-03-20T10:00:00Z') });
  const createdAt = new Date(Date.now() - elapsed).toISOString();
  expect(notificationAge(createdAt, i18n.t, () => 'a date')).toBe(text);
  jest.useRealTimers();
});

it.each(['', 'yesterday'])('says nothing about the time %s', (createdAt) => {
  expect(notificationAge(createdAt, i18n.t, () => 'a date')).toBe('');
});
