import { getGrade, parsePercentInput } from './gradeScale';

it.each([
  [null, ''],
  [Number.NaN, ''],
  [-0.5, ''],
  [0, 'D'],
  [39.99, 'D'],
  [40, 'C'],
  [60, 'B'],
  [79.9, 'B'],
  [80, 'A'],
  [90, 'A+'],
  [150, 'A+'],
])('grades %p with "%s"', (percentage, letter) => {
  expect(getGrade(percentage).letter).toBe(letter);
});

it.each([
  ['', null],
  [' ', null],
  ['12a', null],
  ['1,5', null],
  [' 42 ', 42],
  ['007', 7],
  ['12.5', 12.5],
  ['999', 100],
  ['-5', 0],
])('reads "%s" as %p', (text, percentage) => {
  expect(parsePercentInput(text)).toBe(percentage);
});
