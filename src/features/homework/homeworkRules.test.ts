import { setToday } from '@tests/clock';
import { validateHomeworkDates, validateHomeworkDescription, validateHomeworkTitle } from './homeworkRules';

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
