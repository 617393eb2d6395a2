import { dayOf, daysFrom, lessonTimes } from './clock';
import { bodyOf, ok, refuse, type SchoolFrame } from './frame';
import type { SchoolClass, Student } from './people';

type Mark = 'present' | 'absent' | 'leave';
const MARKS: unknown[] = ['present', 'absent', 'leave'];
const DAY_NAMES = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
const SCHOOL_PLACE = { latitude: 16.8409, longitude: 96.1735 };

/** The same question always gets the same answer: most are there, a few are not. */
function usualMark(...question: (string | number)[]): Mark {
  const sum = [...question.join('-')].reduce((total, letter) => (total * 31 + letter.charCodeAt(0)) % 997, 7);
  if (sum % 19 === 0) return 'absent';
  return sum % 23 === 0 ? 'leave' : 'present';
}

const countOf = (marks: (string | null)[], mark: string) => marks.filter((one) => one === mark).length;
const percent = (part: number, whole: number) => (whole ? Math.round((part / whole) * 1000) / 10 : 0);

/** Marking classes, looking back, checking in and the day's rosters. */
export function addAttendance({ api, people, now }: SchoolFrame) {
  const { classes, students, teachers, staff } = people;
  /** What has been marked today: by class and lesson for teachers, by class alone for the office. */
  const marked = new Map<string, Map<string, Mark>>();
  /** Own check-ins by day and account. */
  const checkIns = new Map<string, { in?: Date; out?: Date }>();
  const checkInKey = (accountId: number) => `${today()}/${accountId}`;

  const today = () => dayOf(now());
  const studentsOf = (classId: unknown) => students.filter((student) => student.classId === Number(classId));
  const schoolDays = (month: number, year: number) =>
    Array.from({ length: new Date(year, month, 0).getDate() }, (_, index) => new Date(year, month - 1, index + 1))
      .filter((day) => dayOf(day) <= today())
      .filter((day) => dayOf(day) === today() || (day.getDay() > 0 && day.getDay() < 6))
      .reverse();

  const lessonsOf = (teacherId: number) =>
    lessonTimes(now()).map((lesson) => ({
      ...lesson,
      id: lesson.period * 11,
      schoolClass: classes[(lesson.period + teacherId) % classes.length] as SchoolClass,
      subject: teachers.find(({ id }) => id === teacherId)?.department ?? '',
    }));

  const rowOf = (student: Student, status: string | null) => ({
    id: student.id,
    name: student.name,
    roll_no: student.roll_no,
    avatar: null,
    status,
  });

  /** Stores marks, unless one of them says nothing or speaks of somebody who is not in the class. */
  const storeMarks = (key: string, classId: unknown, rows: unknown): string | undefined => {
    const ids = new Set(studentsOf(classId).map(({ id }) => String(id)));
    if (!Array.isArray(rows) || rows.length === 0) return 'No attendance was sent.';
    if (rows.some(({ student_id: id, status }) => !ids.has(String(id)) || !MARKS.includes(status))) {
      return 'The attendance has a student or a mark that is not known.';
    }
    const marks = marked.get(key) ?? new Map<string, Mark>();
    for (const { student_id: id, status } of rows) marks.set(String(id), status);
    marked.set(key, marks);
    return undefined;
  };

  // A teacher's classes.
  api.get('/teacher/classes/attendance-dropdown', (c) => {
    const lessons = lessonsOf(c.get('caller').account.employeeId ?? 0);
    return ok(c, {
      status: 'STU_ATTD_PERIOD_CAMPUS',
      classes: lessons.map(({ schoolClass, subject, start, end, id, period, status }) => ({
        id: schoolClass.id,
        label: schoolClass.name,
        students_count: studentsOf(schoolClass.id).length,
        subject,
        start_time: start,
        end_time: end,
        current_period_id: id,
        period_number: period,
        status,
      })),
    });
  });

  api.get('/teacher/attendance/students', (c) => {
    const { class_id: classId = '', current_period_id: periodId = '' } = c.req.query();
    const lesson = lessonsOf(c.get('caller').account.employeeId ?? 0).find(({ id }) => String(id) === periodId);
    const marks = marked.get(`${classId}/${periodId}`);
    const isOver = lesson?.status === 'completed';
    const statusOf = ({ id }: Student) =>
      marks?.get(String(id)) ?? (isOver ? usualMark(id, today(), lesson.period) : null);
    return ok(c, {
      attendance_exists: isOver || marks !== undefined,
      students: studentsOf(classId).map((student) => rowOf(student, statusOf(student))),
    });
  });

  api.post('/teacher/attendance', async (c) => {
    const { class_id: classId, current_period_id: periodId, attendance } = await bodyOf(c);
    const reason = storeMarks(`${classId}/${periodId}`, classId, attendance);
    return reason ? refuse(c, 422, reason) : ok(c, undefined, '');
  });

  // Looking back.
  const marksOfLesson = (classId: unknown, period: number) => marked.get(`${classId}/${period * 11}`);
  const pastMark = ({ id, classId }: Student, day: string, period: number) =>
    (day === today() && marksOfLesson(classId, period)?.get(String(id))) || usualMark(id, day, period);
  /** Nothing, while the lesson is still to be marked. */
  const recordsOf = (schoolClass: SchoolClass, day: string, subject: string, period: number) => {
    const lesson = lessonTimes(now())[period - 1];
    const isOver = day < today() || lesson?.status === 'completed';
    if (!isOver && !marksOfLesson(schoolClass.id, period)) return [];
    const marks = studentsOf(schoolClass.id).map((student) => pastMark(student, day, period));
    const present = countOf(marks, 'present');
    const recordId = [schoolClass.id, day, period].join('_');
    return {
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
      percentage: percent(present, marks.length),
      present,
      absent: countOf(marks, 'absent'),
      leave: countOf(marks, 'leave'),
      total: marks.length,
    };
  };
  const studentsOfRecord = (recordId: string) => {
    const [classId, day = '', period] = recordId.split('_');
    return studentsOf(classId).map((student) => ({
      ...rowOf(student, pastMark(student, day, Number(period))),
      id: String(student.id),
      avatar: '',
    }));
  };
  const lastDays = (count: number) =>
    Array.from({ length: count }, (_, index) => daysFrom(now(), -index))
      .filter((day, index) => index === 0 || day.getDay() % 6 !== 0)
      .map(dayOf);

  api.get('/teacher/attendance/history', (c) => {
    const lessons = lessonsOf(c.get('caller').account.employeeId ?? 0).slice(0, 3);
    const records = lastDays(28).flatMap((day) =>
      lessons.flatMap(({ schoolClass, subject, period }) => recordsOf(schoolClass, day, subject, period)),
    );
    return ok(c, { records, summary: { total: records.length } });
  });
  api.get('/teacher/attendance/history/:recordId', (c) =>
    ok(c, { students: studentsOfRecord(c.req.param('recordId')) }),
  );
  api.get('/teacher/classes/:classId/attendance-history', (c) => {
    const schoolClass = classes.find(({ id }) => id === Number(c.req.param('classId')));
    if (!schoolClass) return refuse(c, 404, 'There is no such class.');
    const filter = c.req.query('date_filter') ?? 'thisMonth';
    const prefix = filter === 'thisMonth' ? today().slice(0, 7) : filter;
    const records = lastDays(90)
      .filter((day) => day.startsWith(prefix))
      .flatMap((day) =>
        [1, 2, 3].flatMap((period) => recordsOf(schoolClass, day, teachers[period]?.department ?? '', period)),
      );
    return ok(c, { records, class_info: { name: schoolClass.name } });
  });
  api.get('/teacher/classes/:classId/attendance-history/:recordId', (c) =>
    ok(c, { students: studentsOfRecord(c.req.param('recordId')) }),
  );

  // One's own days.
  const clockText = (date?: Date) =>
    date ? date.toLocaleTimeString('en-US', { hour: '2-digit', minute: '2-digit' }) : '';
  const ownDays = (accountId: number, month: number, year: number) =>
    schoolDays(month, year).flatMap((day) => {
      const date = dayOf(day);
      const checkIn = checkIns.get(checkInKey(accountId));
      if (date === today() && !checkIn) return [];
      const status = date === today() ? 'present' : usualMark(accountId, date);
      const isThere = status === 'present';
      const isToday = date === today();
      return {
        id: date,
        date,
        dayName: DAY_NAMES[day.getDay()],
        status,
        checkInTime: isToday ? clockText(checkIn?.in) : isThere ? '08:25 AM' : '',
        checkOutTime: isToday ? clockText(checkIn?.out) : isThere ? '04:05 PM' : '',
      };
    });
  for (const role of ['teacher', 'staff']) {
    api.get(`/${role}/attendance/daily`, (c) => {
      const { month, year, page = '1', per_page: perPage = '30' } = c.req.query();
      const days = ownDays(c.get('caller').account.id, Number(month), Number(year));
      const first = (Number(page) - 1) * Number(perPage);
      return ok(c, { records: days.slice(first, first + Number(perPage)) });
    });
    api.get(`/${role}/attendance/summary`, (c) => {
      const { month, year } = c.req.query();
      const marks = ownDays(c.get('caller').account.id, Number(month), Number(year)).map(({ status }) => status);
      return ok(c, {
        attendancePercentage: percent(countOf(marks, 'present'), marks.length),
        totalPresent: countOf(marks, 'present'),
        totalAbsent: countOf(marks, 'absent'),
        totalLeave: countOf(marks, 'leave'),
        totalLate: 0,
        workingDays: marks.length,
      });
    });
    const checkInReply = (checkIn: { in?: Date; out?: Date }) => ({
      date: today(),
      check_in_time: clockText(checkIn.in),
      check_out_time: clockText(checkIn.out),
      check_in_timestamp: checkIn.in?.toISOString() ?? null,
      check_out_timestamp: checkIn.out?.toISOString() ?? null,
    });
    api.post(`/${role}/attendance/check-in`, (c) => {
      const key = checkInKey(c.get('caller').account.id);
      if (checkIns.has(key)) return refuse(c, 422, 'You have already checked in today.');
      checkIns.set(key, { in: now() });
      return ok(c, checkInReply({ in: now() }), 'Checked in');
    });
    api.post(`/${role}/attendance/check-out`, (c) => {
      const checkIn = checkIns.get(checkInKey(c.get('caller').account.id));
      if (!checkIn) return refuse(c, 422, 'Please check in first.');
      checkIn.out ??= now();
      return ok(c, checkInReply(checkIn), 'Checked out');
    });
  }
  api.get('/school/attendance/data', (c) =>
    ok(c, { locations: [{ id: 'main', name: 'Main campus', ...SCHOOL_PLACE, attendance_allow_range: 100 }] }),
  );

  // The day's rosters in the office.
  const dayRows = ({ id: classId }: SchoolClass) =>
    studentsOf(classId).map((student, index) => {
      const { id, name, roll_no, status } = rowOf(
        student,
        marked.get(`${classId}/day`)?.get(String(student.id)) ?? (index < 10 ? usualMark(student.id, today()) : null),
      );
      return { id, name, roll_no, status };
    });
  const dayClass = (schoolClass: SchoolClass) => ({
    id: schoolClass.id,
    name: schoolClass.name,
    student_count: studentsOf(schoolClass.id).length,
  });
  const personnel = (group: typeof teachers) => {
    const rows = group.map(({ id, name, department }) => {
      const mark = usualMark(id, today());
      return { id, name, department, status: mark === 'leave' ? 'late' : mark };
    });
    const marks = rows.map(({ status }) => status);
    const counts = Object.fromEntries(['present', 'absent', 'late'].map((mark) => [mark, countOf(marks, mark)]));
    return { rows, counts };
  };

  api.get('/staff/attendance/student-classes', (c) => ok(c, { date: today(), classes: classes.map(dayClass) }));
  api.get('/staff/attendance/students', (c) => {
    const schoolClass = classes.find(({ id }) => String(id) === c.req.query('class_id'));
    return schoolClass ? ok(c, { date: today(), students: dayRows(schoolClass) }) : refuse(c, 404, 'No such class.');
  });
  api.post('/staff/attendance/students', async (c) => {
    const { class_id: classId, attendance } = await bodyOf(c);
    const reason = storeMarks(`${classId}/day`, classId, attendance);
    return reason ? refuse(c, 422, reason) : ok(c, undefined, '');
  });
  api.get('/admin/attendance/students', (c) =>
    ok(c, { date: today(), classes: classes.map((one) => ({ ...dayClass(one), students: dayRows(one) })) }),
  );
  api.post('/admin/attendance/students/classes/:classId', async (c) => {
    const classId = c.req.param('classId');
    const reason = storeMarks(`${classId}/day`, classId, (await bodyOf(c)).records);
    return reason ? refuse(c, 422, reason) : ok(c, undefined, '');
  });
  for (const [path, group, listName, countsName] of [
    ['/staff/attendance/teachers', teachers, 'teachers', 'stats'],
    ['/staff/attendance/roster', staff, 'staffs', 'stats'],
    ['/admin/attendance/teachers', teachers, 'teachers', 'summary'],
    ['/admin/attendance/staff', staff, 'staff', 'summary'],
  ] as const) {
    api.get(path, (c) => {
      const { rows, counts } = personnel(group);
      return ok(c, { date: today(), view_only: true, [listName]: rows, [countsName]: counts });
    });
  }

  // A guardian's child.
  const childDays = (childId: number, month: number, year: number) =>
    schoolDays(month, year).map((day) => {
      const date = dayOf(day);
      const periods = lessonTimes(now()).map(({ period, start, end, status }) => ({
        id: `${date}-${period}`,
        label: `Period ${period}`,
        period_number: period,
        start_time: start,
        end_time: end,
        status: date === today() && status !== 'completed' ? null : usualMark(childId, date),
        note: '',
      }));
      const status = usualMark(childId, date);
      const isThere = status === 'present';
      return {
        id: date,
        date,
        status,
        check_in_time: isThere ? '08:20' : null,
        check_out_time: isThere && date !== today() ? '15:45' : null,
        remarks: status === 'leave' ? 'Family event' : '',
        periods,
      };
    });
  api.use('/guardian/students/:studentId/*', async (c, next) => {
    const isOwnChild = c.get('caller').account.childIds.includes(Number(c.req.param('studentId')));
    return isOwnChild ? next() : refuse(c, 403, 'This is not your child.');
  });
  api.get('/guardian/students/:studentId/attendance', (c) => {
    const { month = now().getMonth() + 1, year = now().getFullYear() } = c.req.query();
    return ok(c, childDays(Number(c.req.param('studentId')), Number(month), Number(year)));
  });
  const marksOf = (childId: string, monthsAgo: number) => {
    const month = new Date(now().getFullYear(), now().getMonth() - monthsAgo, 1);
    return childDays(Number(childId), month.getMonth() + 1, month.getFullYear()).map(({ status }) => status);
  };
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
