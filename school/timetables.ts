import type { Sent } from '../src/core/reading/readers';
import type { TimetableEntry } from '../src/features/timetables/childWeek/childTimetable';
import type { ClassRecord, ClassRecordWeekSummary } from '../src/features/timetables/records/classRecordsService';
import type { ScheduleSlot } from '../src/features/timetables/teacherWeek/teacherSchedule';
import { classAt, usualMark } from './attendance';
import { dayOf, daysFrom, lessonTimes } from './clock';
import { ok, refuse, type SchoolFrame } from './frame';
import { type SchoolClass, subjectIdOf } from './people';

const WEEK = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const CLASS_COLORS = ['#0EA5E9', '#8B5CF6', '#F59E0B', '#10B981', '#EF4444', '#6366F1'];
const MYANMAR_SUBJECTS: Record<string, string> = {
  Mathematics: 'သင်္ချာ',
  English: 'အင်္ဂလိပ်စာ',
  Science: 'သိပ္ပံ',
  History: 'သမိုင်း',
  Myanmar: 'မြန်မာစာ',
  Geography: 'ပထဝီဝင်',
};
const LESSONS_BEFORE_BREAK = 3;

const twelveHours = (time: string) => {
  const [hour = 0, minutes] = time.split(':').map(Number);
  return `${hour % 12 || 12}:${String(minutes).padStart(2, '0')} ${hour < 12 ? 'AM' : 'PM'}`;
};

/** One timetable for everybody. Today's lessons are those whose attendance is taken today. */
export function createTimetable({ people, now }: SchoolFrame) {
  const { classes, teachers } = people;
  /** The place in the week, where Monday is 0. */
  const today = () => (now().getDay() + 6) % 7;

  /** The lessons and the break of a day; there are none at the weekend, unless that is today. */
  const partsOf = (day: number) => {
    const lessons = day < 5 || day === today() ? lessonTimes(now()) : [];
    return lessons.flatMap(({ period, start, end, status: statusToday }, index) => {
      const status = day === today() ? statusToday : day < today() ? 'completed' : 'upcoming';
      const next = lessons[index + 1];
      const lesson = { period, start, end, status, isBreak: false };
      if (period !== LESSONS_BEFORE_BREAK || !next) return [lesson];
      return [lesson, { ...lesson, start: end, end: next.start, isBreak: true }];
    });
  };

  /** On other days than today some lessons are free. */
  const classOf = (teacherId: number, day: number, period: number): SchoolClass | undefined => {
    const isFree = day !== today() && (teacherId + period + day) % 4 === 0;
    return isFree ? undefined : classAt(classes, teacherId, period + Math.abs(day - today()));
  };
  const teachersOf = (classId: unknown, day: number, period: number) =>
    teachers.filter(({ id }) => String(classOf(id, day, period)?.id) === String(classId));

  const roomOf = (classId: unknown) => String(101 + classes.findIndex(({ id }) => id === classId));

  return { today, partsOf, classOf, teachersOf, roomOf };
}
type Register = ReturnType<typeof createTimetable>;

function addClassWeeks({ api, people }: SchoolFrame, { today, partsOf, teachersOf }: Register) {
  const slotsOf = (classId: string, day: number) =>
    partsOf(day).map(({ period, start, end, isBreak }) => {
      const slot = { id: period, start_time: twelveHours(start), end_time: twelveHours(end) };
      if (isBreak) return { ...slot, period: 'Lunch Break', subject: 'Lunch Break', subject_code: 'BRK' };
      const subjects = teachersOf(classId, day, period).map(({ id, name, department }) => ({
        subject: department,
        subject_id: subjectIdOf(id),
        teacher_name: name,
      }));
      return { ...slot, period: `Period ${period}`, ...(subjects.length === 1 ? subjects[0] : { subjects }) };
    });

  for (const portal of ['teacher', 'admin']) {
    api.get(`/${portal}/classes/:id/timetable`, (c) => {
      const classId = c.req.param('id');
      if (!people.classes.some(({ id }) => String(id) === classId)) return refuse(c, 404, 'There is no such class.');
      const days = WEEK.map((day, index) => ({ day, day_code: day.slice(0, 3), slots: slotsOf(classId, index) }));
      return ok(c, { timetable: today() === 6 ? days : days.slice(0, 6) });
    });
  }
}

function addChildWeeks({ api, people }: SchoolFrame, { today, partsOf, teachersOf, roomOf }: Register) {
  /** What is different today. */
  const CHANGES: Record<number, Sent<TimetableEntry>> = {
    1: { substitute_teacher: 'Daw Moe Moe Khaing', substitute_teacher_mm: 'ဒေါ်မိုးမိုးခိုင်' },
    2: { swapped_with: 'Geography' },
    4: { original_time: '15:30' },
  };
  const entriesOf = (classId: number | undefined, day: number) =>
    partsOf(day).flatMap(({ period, start, end, isBreak }): Sent<TimetableEntry>[] => {
      const times = { start_time: start, end_time: end };
      if (isBreak) return [{ ...times, type: 'break', name: 'Lunch Break', name_mm: 'နေ့လယ်စာစားချိန်' }];
      const subjects = teachersOf(classId, day, period).map(({ id, name, department }) => ({
        subject_id: subjectIdOf(id),
        subject: department,
        subject_mm: MYANMAR_SUBJECTS[department],
        teacher: name,
      }));
      if (subjects.length === 0) return [];
      const changes = day === today() ? CHANGES[period] : undefined;
      return [{ ...times, period, room: roomOf(classId), subjects, ...changes }];
    });

  api.get('/guardian/students/:studentId/timetable', (c) => {
    const child = people.students.find(({ id }) => String(id) === c.req.param('studentId'));
    const days = WEEK.map((day, index) => [day, entriesOf(child?.classId, index)] as const);
    return ok(c, { schedule: Object.fromEntries(days.filter(([, entries]) => entries.length > 0)) });
  });
}

function addTeacherWeeks({ api, people, now }: SchoolFrame, { today, partsOf, classOf, roomOf }: Register) {
  const { classes, students, teachers } = people;
  const colorOf = (schoolClass: SchoolClass) => CLASS_COLORS[classes.indexOf(schoolClass)];
  const subjectOf = (teacherId: number) => teachers.find(({ id }) => id === teacherId)?.department ?? '';

  api.get('/teacher/schedule/full', (c) => {
    const { employeeId = 0 } = c.get('caller').account;
    const week = WEEK.map((_name, day) =>
      partsOf(day).map(({ period, start, end, status, isBreak }): Sent<ScheduleSlot> => {
        const slot = { start_time: start, end_time: end, status };
        if (isBreak) return { ...slot, type: 'break', name: 'Lunch Break' };
        const schoolClass = classOf(employeeId, day, period);
        if (!schoolClass) return { ...slot, status: 'free' };
        return {
          ...slot,
          grade: schoolClass.grade,
          class: schoolClass.section,
          room: roomOf(schoolClass.id),
          subjects: [{ subject_id: subjectIdOf(employeeId), name: subjectOf(employeeId) }],
          colors: { shadow: colorOf(schoolClass) },
        };
      }),
    );
    const countOf = (slots: object[] = []) => slots.filter((slot) => 'class' in slot).length;
    const keys = WEEK.map((name) => name.toLowerCase());
    return ok(c, {
      stats: {
        today_classes: countOf(week[today()]),
        weekly_total: countOf(week.flat()),
        free_periods: week.flat().filter(({ status }) => status === 'free').length,
      },
      days: keys
        .map((key, day) => ({ key, label: WEEK[day]?.slice(0, 3) }))
        .filter((_day, index) => index < 6 || index === today()),
      timetable: Object.fromEntries(keys.map((key, day) => [key, week[day]])),
    });
  });

  api.get('/teacher/today-classes', (c) => {
    const { employeeId = 0 } = c.get('caller').account;
    const lessons = partsOf(today()).flatMap(({ period, start, end, status, isBreak }) => {
      const schoolClass = classOf(employeeId, today(), period);
      if (isBreak || !schoolClass) return [];
      return [
        {
          period_id: `${dayOf(now())}-${period}`,
          class_id: schoolClass.id,
          grade: schoolClass.name,
          subject: subjectOf(employeeId),
          period: `Period ${period}`,
          room: roomOf(schoolClass.id),
          time: `${twelveHours(start)} - ${twelveHours(end)}`,
          status,
        },
      ];
    });
    return ok(c, { date: dayOf(now()), total_classes: lessons.length, classes: lessons });
  });

  /** Today's lessons are recorded when the day is over. */
  api.get('/teacher/class-records', (c) => {
    const { employeeId = 0 } = c.get('caller').account;
    const { start_date: start = '', end_date: end = '' } = c.req.query();
    const days = Array.from({ length: 7 }, (_, index) => daysFrom(new Date(`${start}T00:00`), index));
    const records = days
      .filter((day) => day.getDay() % 6 !== 0 && dayOf(day) <= end && dayOf(day) < dayOf(now()))
      .flatMap((day) =>
        partsOf(day.getDay() - 1).flatMap(({ period, start, end, isBreak }) => {
          const schoolClass = classOf(employeeId, day.getDay() - 1, period);
          if (isBreak || !schoolClass) return [];
          const marks = students
            .filter(({ classId }) => classId === schoolClass.id)
            .map(({ id }) => usualMark(id, dayOf(day)));
          const countOf = (mark: string) => marks.filter((one) => one === mark).length;
          return {
            grade: schoolClass.name,
            grade_color: colorOf(schoolClass),
            subject: subjectOf(employeeId),
            period: `Period ${period}`,
            date: dayOf(day),
            time: `${start} - ${end}`,
            chapter: `Chapter ${period}`,
            present: countOf('present'),
            absent: countOf('absent'),
            leave: countOf('leave'),
          } satisfies Sent<ClassRecord>;
        }),
      );
    const sumOf = (mark: 'present' | 'absent' | 'leave') => records.reduce((sum, record) => sum + record[mark], 0);
    const present = sumOf('present');
    const marked = present + sumOf('absent') + sumOf('leave');
    const summary: Sent<ClassRecordWeekSummary> = {
      total_classes: records.length,
      total_present: present,
      total_absent: sumOf('absent'),
      average_attendance: marked ? Math.round((present / marked) * 1000) / 10 : 0,
    };
    return ok(c, { records, summary: records.length > 0 ? summary : null });
  });
}

/** The school's week as classes, children and teachers have it. */
export function addTimetables(frame: SchoolFrame) {
  const register = createTimetable(frame);
  for (const add of [addClassWeeks, addChildWeeks, addTeacherWeeks]) add(frame, register);
}
