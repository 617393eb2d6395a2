import type { Sent } from '../src/core/reading/readers';
import type { CurrentClassInfo, TodayScheduleEntry } from '../src/features/home/guardian/scheduleTypes';
import { createAttendanceRegister } from './attendance';
import { dayOf } from './clock';
import { ok, type SchoolFrame } from './frame';
import type { Student } from './people';
import { createTimetable } from './timetables';

/** What guardians see of their child's day. The routes of attendance refuse other people's children. */
export function addHome(frame: SchoolFrame) {
  const { api, people, exams, now } = frame;
  const { today, partsOf, teachersOf } = createTimetable(frame);
  const { markOf } = createAttendanceRegister(frame);
  const findChild = (childId: string) => people.students.find(({ id }) => String(id) === childId) as Student;

  const lessonsOf = ({ classId }: Student) =>
    partsOf(today()).map(({ period, start, end, status, isBreak }): Sent<TodayScheduleEntry> => {
      const times = { start_time: `${start}:00`, end_time: `${end}:00` };
      if (isBreak) return { ...times, id: 'break', subject: 'Lunch Break', is_break: true, is_active: false };
      const [teacher] = teachersOf(classId, today(), period);
      return {
        ...times,
        id: period,
        period_number: period,
        subject: teacher?.department,
        teacher: teacher?.name,
        is_break: false,
        is_active: status === 'ongoing',
      };
    });

  api.get('/guardian/students/:childId/today-schedule', (c) => ok(c, lessonsOf(findChild(c.req.param('childId')))));
  api.get('/guardian/students/:childId/dashboard/current-class', (c) => {
    const child = findChild(c.req.param('childId'));
    const lesson = lessonsOf(child).find(({ is_active }) => is_active);
    if (!lesson) return ok(c, { is_active: false, class: null });
    const { is_active, is_break, period_number: period, ...details } = lesson;
    const status = markOf(child, dayOf(now()), Number(period));
    const current: Sent<CurrentClassInfo> = { ...details, period, attendance_status: status };
    return ok(c, { is_active: true, class: current });
  });
  api.get('/guardian/students/:childId/exams/upcoming', (c) => {
    const { classId } = findChild(c.req.param('childId'));
    const upcoming = exams.all.filter((exam) => exam.classIds.includes(classId) && exams.statusOf(exam) === 'upcoming');
    const rows = upcoming.map(({ id, title, start }) => ({ id, title, exam_date: start }));
    return ok(c, rows);
  });
}
