import { setToday } from '@tests/clock';
import {
  calculateDaysRemaining,
  formatHomeworkDuration,
  getAvailableHomeworkTypes,
  getHomeworkUrgency,
  isHomeworkOverdue,
  validateHomeworkDates,
  validateHomeworkDescription,
  validateHomeworkTitle,
} from './homeworkRules';

it('offers the types that a teacher may set, always in the same order', () => {
  const rights = { can_create_auto_graded: true, can_create_pdf: false, can_create_non_autograded: true };
  expect(getAvailableHomeworkTypes(rights)).toEqual(['Non_autograded', 'Auto_graded']);
});

it.each([
  [validateHomeworkTitle, '   ', 'Title is required'],
  [validateHomeworkTitle, 'ab', 'Title must be at least 3 characters'],
  [validateHomeworkTitle, ' ab', null],
  [validateHomeworkTitle, 'a'.repeat(101), 'Title must not exceed 100 characters'],
  [validateHomeworkDescription, '   ', null],
  [validateHomeworkDescription, '123456789', 'Description must be at least 10 characters'],
  [validateHomeworkDescription, 'a'.repeat(1001), 'Description must not exceed 1000 characters'],
])('%p says of "%s": %s', (validate, text, problem) => {
  expect(validate(text)).toBe(problem);
});

it.each([
  [4, 3, 'End date must be after start date'],
  [-2, -1, 'End date must be in the future'],
  [0, 0, null],
  [1, 31, null],
  [1, 32, 'Homework duration must not exceed 30 days'],
])('from day %i to day %i after today: %s', (start, end, problem) => {
  setToday(new Date(2026, 2, 10, 12));
  const day = (offset: number) => new Date(2026, 2, 10 + offset);
  expect(validateHomeworkDates(day(start), day(end))).toBe(problem);
  jest.useRealTimers();
});

it.each([
  ['2026-03-09T11:00:00', 0, true, 'overdue'],
  ['2026-03-10T10:00:00', 0, true, 'high'],
  ['2026-03-10T05:30:01Z', 1, false, 'high'],
  ['2026-03-12T00:00:00', 2, false, 'medium'],
  ['2026-03-14T12:00:00', 4, false, 'low'],
  ['soon', 0, false, 'low'],
])('at noon of 10 March, what ends at %s has %i days left', (end, days, isOverdue, urgency) => {
  setToday(new Date(2026, 2, 10, 12));
  expect([calculateDaysRemaining(end), isHomeworkOverdue(end), getHomeworkUrgency(end)]).toEqual([
    days,
    isOverdue,
    urgency,
  ]);
  jest.useRealTimers();
});

it.each([
  ['2026-03-01T23:59:59', '1 day'],
  ['2026-03-04', '3 days'],
  ['2026-03-08', '1 week'],
  ['2026-03-09', '2 weeks'],
  ['2026-03-31', '1 month'],
  ['2026-04-01', '2 months'],
  ['soon', ''],
])('from 1 March to %s: "%s"', (end, duration) => {
  expect(formatHomeworkDuration('2026-03-01', end)).toBe(duration);
});
