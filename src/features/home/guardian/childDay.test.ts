import { parseMoment } from '@/dates/moments';
import { countUpcomingExams, readChildDay } from './childDay';
import { readCurrentClass, readScheduleEntry, type TodayScheduleEntry } from './scheduleTypes';

const times = { start_time: '09:00:00', end_time: '09:45:00' };
const entries = [
  { id: 11, period_number: 1, subject: 'Math', start_time: '08:00', end_time: '08:45' },
  { id: 12, period_number: 2, subject: 'Math', start_time: '09:00', end_time: '09:45' },
  { id: 13, subject: 'Break', is_break: true, is_active: true },
  { id: 14, period_number: 3, subject: 'Art' },
].map(readScheduleEntry);
const withLiveArt = entries.map((entry) => ({ ...entry, is_active: entry.subject === 'Art' }));

it.each<[string, TodayScheduleEntry[], object | null, boolean, (number | undefined)[]]>([
  ['no class, while only a break is active', entries, null, false, []],
  ['no class that is over', entries, { period: 2 }, false, []],
  ['the class by its number', entries, { period: 2 }, true, [2]],
  ['the class by its id', entries, { id: 14, period: 0 }, true, [3]],
  ['the class by subject and time', entries, { id: '12', subject: 'Math', ...times }, true, [2]],
  ['the lesson that the schedule calls active, before the class', withLiveArt, { period: 1 }, true, [3]],
  ['the active lesson, where the class knows nothing', withLiveArt, null, false, [3]],
])('marks %s', (_name, schedule, current, isActive, marked) => {
  const day = readChildDay(schedule, readCurrentClass({ is_active: isActive, class: current }));
  expect(day.schedule.filter(({ isLive }) => isLive).map(({ period }) => period)).toEqual(marked);
  expect(!!day.currentClass).toBe(marked.length > 0);
});

it('gives the class the number that only its lesson has, be it 0', () => {
  const lesson = readScheduleEntry({ period_number: 0, is_active: true });
  const day = readChildDay([lesson], readCurrentClass({ is_active: true, class: { subject: 'Art' } }));
  expect(day.currentClass?.period).toBe(0);
});

it('counts an exam without a time until midnight in UTC', () => {
  const exams = ['2026-03-02', '2026-03-03', '2026-03-02T09:00:00Z', ''].map((exam_date) => ({ exam_date }));
  const at = (time: string) => countUpcomingExams(exams, parseMoment(time));
  expect([at('2026-03-02T00:00Z'), at('2026-03-02T08:00Z'), at('2026-03-02T10:00Z')]).toEqual([3, 2, 1]);
});
