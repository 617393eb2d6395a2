import { setToday } from '@tests/clock';
import {
  computeSlotStatus,
  generateBgColor,
  isBreakSlot,
  isEmptySlot,
  normalizeDayKey,
  parseTimeToMinutes,
} from './slotStatus';

afterEach(() => jest.useRealTimers());

it.each([
  ['08:30', 510],
  [' 8:30 AM ', 510],
  ['12:00 PM', 720],
  ['12:15 am', 15],
  ['1:30pm', 810],
  ['07:05:30', 425],
  ['9', null],
  ['noon', null],
  [undefined, null],
])('reads the time %s', (time, minutes) => {
  expect(parseTimeToMinutes(time)).toBe(minutes);
});

// 10 March 2027 is a Wednesday.
it.each([
  ['10T07:59', 'wednesday', 'upcoming'],
  ['10T08:00', 'wednesday', 'ongoing'],
  ['10T08:44', 'wednesday', 'ongoing'],
  ['10T08:45', 'wednesday', 'completed'],
  ['10T08:10', 'tuesday', 'completed'],
  ['10T08:10', 'sunday', 'upcoming'],
  ['10T08:10', 'wed', 'upcoming'],
  ['14T08:10', 'monday', 'completed'],
])('at 2027-03-%s calls a lesson of %s %s', (moment, day, status) => {
  setToday(new Date(`2027-03-${moment}`));
  expect(computeSlotStatus('08:00', '8:45 AM', day)).toBe(status);
  expect(computeSlotStatus('08:00', '', 'wednesday')).not.toBe('ongoing');
});

it.each([
  ['Day 2', ' TUE', 'tuesday'],
  ['Friday ', undefined, 'friday'],
  ['thurs', '4', 'thursday'],
  ['Holiday', '', 'holiday'],
  [undefined, undefined, 'monday'],
])('takes the name %j with the code %j for %s', (name, code, day) => {
  expect(normalizeDayKey(name, code)).toBe(day);
});

it.each([
  ['MTH', 'Math', false, false],
  [' brk', 'Rest', true, false],
  ['', 'Lunch Break', true, false],
  ['BRE', undefined, true, true],
  ['-', 'Math', false, true],
  ['MTH', 'n/a', false, true],
])('knows of the code %j with the name %j whether it is a break (%s) or empty (%s)', (code, name, isBreak, isEmpty) => {
  expect([isBreakSlot(code, name), isEmptySlot(code, name)]).toEqual([isBreak, isEmpty]);
});

it.each([
  ['#00A896', 'rgb(230, 246, 245)'],
  ['#FFF', '#E6F7F5'],
  ['orange', '#E6F7F5'],
])('makes %s pale', (color, paleColor) => {
  expect(generateBgColor(color)).toBe(paleColor);
});
