import type { Context } from 'hono';
import type { Sent } from '../src/core/reading/readers';
import type {
  AttendanceClassOption,
  AttendanceHistoryRecord,
  DailyAttendanceRecord,
  GuardianAttendanceRecord,
  SelfCheckInResult,
} from '../src/features/attendance/attendanceTypes';
import { dayOf, daysFrom, lessonTimes } from './clock';
import { bodyOf, ok, refuse, type SchoolEnv, type SchoolFrame } from './frame';
import type { Employee, SchoolClass, Student } from './people';

export type Mark = 'present' | 'absent' | 'leave';
const MARKS: unknown[] = ['present', 'absent', 'leave'];
const SCHOOL_PLACE = { latitude: 16.8409, longitude: 96.1735 };

/** The same person always gets the same mark for a day: most are there, a few are not. */
export function usualMark(id: number, day: string): Mark {
  const sum = [...`${id}-${day}`].reduce((total, letter) => (total * 31 + letter.charCodeAt(0)) % 997, 7);
  if (sum % 19 === 0) return 'absent';
  return sum % 23 === 0 ? 'leave' : 'present';
}

const countOf = (marks: (string | null)[], mark: string) => marks.filter((one) => one === mark).length;
export const percent = (part: number, whole: number) => (whole ? Math.round((part / whole) * 1000) / 10 : 0);

/** Whom a teacher teaches in a lesson of today. */
export const classAt = (classes: SchoolClass[], teacherId: number, period: number) =>
  classes[(period + teacherId) % classes.length] as SchoolClass;

/** What all parts of attendance share. Marks of today are remembered, those of other days are made up. */
export function createAttendanceRegister({ people, marks: marked, now }: SchoolFrame) {
  const { classes, students, teachers } = people;
  const keyOf = (...parts: unknown[]) => parts.join('/');
  const today = () => dayOf(now());
  const studentsOf = (classId: unknown) => students.filter((student) => student.classId === Number(classId));

  /** Up to today, the last first, as far as they begin with a text such as "2026-03". */
  const schoolDays = (start = '') =>
    Array.from({ length: 400 }, (_, ago) => daysFrom(now(), -ago))
      .filter((day, ago) => ago === 0 || day.getDay() % 6 !== 0)
      .map(dayOf)
      .filter((day) => day.startsWith(start));

  /** Today's lessons of the teacher who asks. */
  const lessonsOf = (c: Context<SchoolEnv>) => {
    const { employeeId = 0 } = c.get('caller').account;
    return lessonTimes(now()).map((lesson) => ({
      ...lesson,
      schoolClass: classAt(classes, employeeId, lesson.period),
      subject: teachers.find(({ id }) => id === employeeId)?.department ?? '',
    }));
  };

  /** What was marked today for a lesson, or by the office for the "day". */
  const markedToday = ({ id, classId }: Student, lesson: number | 'day') => marked.get(keyOf(classId, lesson, id));

  /** Nothing while the lesson is still to be marked. */
  const markOf = (student: Student, day: string, period: number): Mark | null => {
    const isOver = day < today() || lessonTimes(now())[period - 1]?.status === 'completed';
    const given = day === today() ? markedToday(student, period) : undefined;
    return given ?? (isOver ? usualMark(student.id, day) : null);
  };

  /** Remembers marks, unless one says nothing or speaks of somebody who is not in the class. */
  const answerMarks = (c: Context, classId: unknown, lesson: number | 'day', rows: unknown) => {
    const ids = new Set(studentsOf(classId).map(({ id }) => String(id)));
    if (!Array.isArray(rows) || rows.length === 0) return refuse(c, 422, 'No attendance was sent.');
    if (rows.some(({ student_id: id, status }) => !ids.has(String(id)) || !MARKS.includes(status))) {
      return refuse(c, 422, 'The attendance has a student or a mark that is not known.');
    }
    for (const { student_id: id, status } of rows) marked.set(keyOf(classId, lesson, id), status);
    return ok(c, undefined, '');
  };

  return { today, studentsOf, schoolDays, lessonsOf, markedToday, markOf, answerMarks };
}
type Register = ReturnType<typeof createAttendanceRegister>;

const studentRow = ({ id, name, roll_no }: Student, status: Mark | null) => ({ id, name, roll_no, status });

/** The id of a lesson in the timetable is another one than its number in the day. */
const periodId = (period: number) => period * 11;

function addLessons({ api }: SchoolFrame, { today, studentsOf, lessonsOf, markOf, answerMarks }: Register) {
  api.get('/teacher/classes/attendance-dropdown', (c) => {
    const options = lessonsOf(c).map(
      ({ schoolClass, subject, start, end, period, status }): Sent<AttendanceClassOption> => ({
        id: schoolClass.id,
        label: schoolClass.name,
        students_count: studentsOf(schoolClass.id).length,
        subject,
        start_time: start,
        end_time: end,
        current_period_id: periodId(period),
        period_number: period,
        status,
      }),
    );
    return ok(c, { status: 'STU_ATTD_PERIOD_CAMPUS', classes: options });
  });
  api.get('/teacher/attendance/students', (c) => {
    const period = Number(c.req.query('current_period_id')) / periodId(1);
    const rows = studentsOf(c.req.query('class_id')).map((student) => ({
      ...studentRow(student, markOf(student, today(), period)),
      avatar: null,
    }));
    return ok(c, { attendance_exists: rows.some(({ status }) => status !== null), students: rows });
  });
  api.post('/teacher/attendance', async (c) => {
    const { class_id: classId, current_period_id: id, attendance } = await bodyOf(c);
    return answerMarks(c, classId, Number(id) / periodId(1), attendance);
  });
}

function addLessonHistories(
  { api, people: { classes, teachers }, now }: SchoolFrame,
  { today, studentsOf, schoolDays, lessonsOf, markOf }: Register,
) {
  /** None, while the lesson is still to be marked. */
  const recordsOf = (
    schoolClass: SchoolClass,
    day: string,
    subject: string,
    period: number,
  ): Sent<AttendanceHistoryRecord>[] => {
    const marks = studentsOf(schoolClass.id).map((student) => markOf(student, day, period));
    if (marks.includes(null)) return [];
    const lesson = lessonTimes(now())[period - 1];
    const recordId = [schoolClass.id, day, period].join('_');
    return [
      {
        record_id: recordId,
        id: recordId,
        date: day,
        time: lesson ? `${lesson.start} - ${lesson.end}` : 'N/A',
        subject,
        subject_name: subject,
        subject_teacher: { name: teachers.find(({ department }) => department === subject)?.name ?? 'N/A' },
        grade: schoolClass.grade,
        grade_name: schoolClass.grade,
        class_name: schoolClass.section,
        period: `Period ${period}`,
        percentage: percent(countOf(marks, 'present'), marks.length),
        present: countOf(marks, 'present'),
        absent: countOf(marks, 'absent'),
        leave: countOf(marks, 'leave'),
      },
    ];
  };
  const answerRecord = (c: Context, recordId: string) => {
    const [classId, day = '', period] = recordId.split('_');
    const rows = studentsOf(classId).map((student) => ({
      ...studentRow(student, markOf(student, day, Number(period))),
      id: String(student.id),
      avatar: '',
    }));
    return ok(c, { students: rows });
  };

  api.get('/teacher/attendance/history', (c) => {
    const lessons = lessonsOf(c).slice(0, 3);
    const records = schoolDays()
      .slice(0, 20)
      .flatMap((day) =>
        lessons.flatMap(({ schoolClass, subject, period }) => recordsOf(schoolClass, day, subject, period)),
      );
    return ok(c, { records, summary: { total: records.length } });
  });
  api.get('/teacher/attendance/history/:recordId', (c) => answerRecord(c, c.req.param('recordId')));

  api.get('/teacher/classes/:classId/attendance-history', (c) => {
    const schoolClass = classes.find(({ id }) => id === Number(c.req.param('classId')));
    if (!schoolClass) return refuse(c, 404, 'There is no such class.');
    const filter = c.req.query('date_filter') ?? 'thisMonth';
    const records = schoolDays(filter === 'thisMonth' ? today().slice(0, 7) : filter).flatMap((day) =>
      [1, 2, 3].flatMap((period) => recordsOf(schoolClass, day, teachers[period]?.department ?? '', period)),
    );
    return ok(c, { records, class_info: { name: schoolClass.name } });
  });
  api.get('/teacher/classes/:classId/attendance-history/:recordId', (c) => answerRecord(c, c.req.param('recordId')));
}

/** `month` and `year` of a request as the beginning of its days. */
const monthOf = (c: Context) => `${c.req.query('year')}-${c.req.query('month')?.padStart(2, '0')}`;

function addOwnDays({ api, now }: SchoolFrame, { today, schoolDays }: Register) {
  type CheckIn = { in: Date; out?: Date };
  const checkIns = new Map<string, CheckIn>();
  const checkInKey = (c: Context<SchoolEnv>) => `${today()}/${c.get('caller').account.id}`;
  const clockText = (date?: Date) =>
    date ? date.toLocaleTimeString('en-US', { hour: '2-digit', minute: '2-digit' }) : '';

  const ownDays = (c: Context<SchoolEnv>): (Sent<DailyAttendanceRecord> & { status: Mark })[] =>
    schoolDays(monthOf(c)).flatMap((date) => {
      const checkIn = checkIns.get(checkInKey(c));
      if (date === today() && !checkIn) return [];
      const status = date === today() ? 'present' : usualMark(c.get('caller').account.id, date);
      const times = date === today() ? [clockText(checkIn?.in), clockText(checkIn?.out)] : ['08:25 AM', '04:05 PM'];
      const [checkInTime, checkOutTime] = status === 'present' ? times : ['', ''];
      const dayName = new Date(date).toLocaleDateString('en-US', { weekday: 'long', timeZone: 'UTC' });
      return { id: date, date, dayName, status, checkInTime, checkOutTime };
    });
  const replyOf = (checkIn: CheckIn): Sent<SelfCheckInResult> => ({
    date: today(),
    check_in_time: clockText(checkIn.in),
    check_out_time: clockText(checkIn.out),
    check_in_timestamp: checkIn.in.toISOString(),
    check_out_timestamp: checkIn.out?.toISOString() ?? null,
  });

  for (const role of ['teacher', 'staff']) {
    api.get(`/${role}/attendance/daily`, (c) => {
      const { page = '1', per_page: perPage = '30' } = c.req.query();
      const first = (Number(page) - 1) * Number(perPage);
      return ok(c, { records: ownDays(c).slice(first, first + Number(perPage)) });
    });
    api.get(`/${role}/attendance/summary`, (c) => {
      const marks = ownDays(c).map(({ status }) => status);
      return ok(c, {
        attendancePercentage: percent(countOf(marks, 'present'), marks.length),
        totalPresent: countOf(marks, 'present'),
        totalAbsent: countOf(marks, 'absent'),
        totalLeave: countOf(marks, 'leave'),
        totalLate: 0,
        workingDays: marks.length,
      });
    });
    api.post(`/${role}/attendance/check-in`, (c) => {
      if (checkIns.has(checkInKey(c))) return refuse(c, 422, 'You have already checked in today.');
      const checkIn = { in: now() };
      checkIns.set(checkInKey(c), checkIn);
      return ok(c, replyOf(checkIn), 'Checked in');
    });
    api.post(`/${role}/attendance/check-out`, (c) => {
      const checkIn = checkIns.get(checkInKey(c));
      if (!checkIn) return refuse(c, 422, 'Please check in first.');
      if (checkIn.out) return refuse(c, 422, 'You have already checked out today.');
      checkIn.out = now();
      return ok(c, replyOf(checkIn), 'Checked out');
    });
  }
  api.get('/school/attendance/data', (c) =>
    ok(c, { locations: [{ id: 'main', name: 'Main campus', ...SCHOOL_PLACE, attendance_allow_range: 100 }] }),
  );
}

function addRostersOfToday(
  { api, people: { classes, teachers, staff } }: SchoolFrame,
  { today, studentsOf, markedToday, answerMarks }: Register,
) {
  const classRow = ({ id, name }: SchoolClass) => ({ id, name, student_count: studentsOf(id).length });
  /** The last students of each class are still to be marked. */
  const studentRows = (classId: unknown) =>
    studentsOf(classId).map((student, index) =>
      studentRow(student, markedToday(student, 'day') ?? (index < 10 ? usualMark(student.id, today()) : null)),
    );

  api.get('/staff/attendance/student-classes', (c) => ok(c, { date: today(), classes: classes.map(classRow) }));
  api.get('/staff/attendance/students', (c) =>
    ok(c, { date: today(), students: studentRows(c.req.query('class_id')) }),
  );
  api.post('/staff/attendance/students', async (c) => {
    const { class_id: classId, attendance } = await bodyOf(c);
    return answerMarks(c, classId, 'day', attendance);
  });
  api.get('/admin/attendance/students', (c) =>
    ok(c, { date: today(), classes: classes.map((one) => ({ ...classRow(one), students: studentRows(one.id) })) }),
  );
  api.post('/admin/attendance/students/classes/:classId', async (c) =>
    answerMarks(c, c.req.param('classId'), 'day', (await bodyOf(c)).records),
  );

  const addPersonnel = (path: string, people: Employee[], listName: string, countsName: string) =>
    api.get(path, (c) => {
      const rows = people.map(({ id, name, department }) => {
        const mark = usualMark(id, today());
        return { id, name, department, status: mark === 'leave' ? 'late' : mark };
      });
      const marks = rows.map(({ status }) => status);
      const counts = Object.fromEntries(['present', 'absent', 'late'].map((mark) => [mark, countOf(marks, mark)]));
      return ok(c, { date: today(), view_only: true, [listName]: rows, [countsName]: counts });
    });
  addPersonnel('/staff/attendance/teachers', teachers, 'teachers', 'stats');
  addPersonnel('/staff/attendance/roster', staff, 'staffs', 'stats');
  addPersonnel('/admin/attendance/teachers', teachers, 'teachers', 'summary');
  addPersonnel('/admin/attendance/staff', staff, 'staff', 'summary');
}

function addChildren({ api, people: { students }, now }: SchoolFrame, { today, schoolDays, markOf }: Register) {
  const daysOf = (childId: string, start: string) => {
    const child = students.find(({ id }) => String(id) === childId) as Student;
    const lessons = lessonTimes(now());
    return schoolDays(start).map((date): Sent<GuardianAttendanceRecord> & { status: Mark | null } => {
      const periods = lessons.map(({ period, start, end }) => ({
        id: `${date}-${period}`,
        label: `Period ${period}`,
        period_number: period,
        start_time: start,
        end_time: end,
        status: markOf(child, date, period),
        note: '',
      }));
      const status = periods[0]?.status ?? null;
      const isThere = status === 'present';
      return {
        id: date,
        date,
        status,
        check_in_time: isThere ? lessons[0]?.start : null,
        check_out_time: isThere && date < today() ? lessons.at(-1)?.end : null,
        remarks: status === 'leave' ? 'Family event' : '',
        periods,
      };
    });
  };
  const marksOf = (childId: string, monthsAgo: number) => {
    const month = new Date(now().getFullYear(), now().getMonth() - monthsAgo, 1);
    return daysOf(childId, dayOf(month).slice(0, 7)).flatMap(({ status }) => status ?? []);
  };

  api.use('/guardian/students/:studentId/*', async (c, next) => {
    const isOwnChild = c.get('caller').account.childIds.includes(Number(c.req.param('studentId')));
    return isOwnChild ? next() : refuse(c, 403, 'This is not your child.');
  });
  api.get('/guardian/students/:studentId/attendance', (c) =>
    ok(c, daysOf(c.req.param('studentId'), c.req.query('month') ? monthOf(c) : today().slice(0, 7))),
  );
  api.get('/guardian/students/:studentId/attendance/summary', (c) => {
    const marks = marksOf(c.req.param('studentId'), 0);
    return ok(c, {
      percentage: percent(countOf(marks, 'present'), marks.length),
      present: countOf(marks, 'present'),
      absent: countOf(marks, 'absent'),
      excused: countOf(marks, 'leave'),
      late: 0,
      total_days: marks.length,
    });
  });
  api.get('/guardian/students/:studentId/attendance/stats', (c) => {
    const [current = [], last = []] = [0, 1].map((monthsAgo) => marksOf(c.req.param('studentId'), monthsAgo));
    const both = [...current, ...last];
    const firstGap = both.findIndex((mark) => mark !== 'present');
    return ok(c, {
      current_month_percentage: percent(countOf(current, 'present'), current.length),
      last_month_percentage: percent(countOf(last, 'present'), last.length),
      year_to_date_percentage: percent(countOf(both, 'present'), both.length),
      consecutive_present_days: firstGap < 0 ? both.length : firstGap,
    });
  });
}

/** Marking lessons, looking back on them, checking in, the day's rosters and what guardians see. */
export function addAttendance(frame: SchoolFrame) {
  const register = createAttendanceRegister(frame);
  for (const add of [addLessons, addLessonHistories, addOwnDays, addRostersOfToday, addChildren]) add(frame, register);
}
