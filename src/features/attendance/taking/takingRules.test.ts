import { readClassOptions } from '../attendanceTypes';
import { firstLesson, resolveMode } from './takingRules';

const read = (classes: object[]) => readClassOptions({ classes }).classes;
const lessons = read([
  { id: 4, label: 'Grade 4', current_period_id: 22, start_time: '08:00', end_time: '08:45' },
  { id: 5, label: 'Grade 5', current_period_id: 33, status: 'Ongoing' },
  { id: 6, label: 'Grade 6', current_period_id: 44, status: 'completed' },
  { id: 6, label: 'Grade 6, later', current_period_id: 55, status: 'ongoing' },
]);

it('opens with the lesson asked for, if there is one today, else the one going on, else the first', () => {
  const open = (...[classes, params]: Parameters<typeof firstLesson>) => firstLesson(classes, params).label;
  expect([
    open(lessons, {}),
    open(lessons, { classId: '4' }),
    open(lessons, { classId: '6' }),
    open(lessons, { classId: 'gone' }),
    open(lessons.slice(0, 1), {}),
    open([], { grade: 'Grade 9' }),
  ]).toEqual(['Grade 5', 'Grade 4', 'Grade 6, later', '', 'Grade 4', 'Grade 9']);
  const asked = { classId: 4, periodId: 7, status: 'ongoing', time: 'now' };
  expect(firstLesson(lessons, asked)).toMatchObject({ periodId: 7, status: 'ongoing', time: 'now' });
});

it('knows by the lessons how a school marks that does not say it', () => {
  expect([resolveMode('', lessons), resolveMode('', read([{ id: 1, label: 'A' }])), resolveMode('?', [])]).toEqual([
    'STU_ATTD_PERIOD_CAMPUS',
    'STU_ATTD_1TIME',
    'STU_ATTD_1TIME',
  ]);
});
