import type { Context } from 'hono';
import type { Sent } from '../src/core/reading/readers';
import type {
  AcademicReportStudent,
  AcademicReportSubject,
  DisciplineSubmission,
  GuardianSubjectReport,
  LessonProgress,
  SubjectLesson,
} from '../src/features/reports/academicReportTypes';
import type { BehaviourReportClass, ExamMark, ExamReportSubject } from '../src/features/reports/reportCardTypes';
import { dayOf } from './clock';
import { bodyOf, ok, refuse, type SchoolFrame } from './frame';
import { subjectIdOf } from './people';

const DISCIPLINES = [
  'Follows the school rules',
  'Takes care of school property',
  'Respects teachers and staff',
  'Is kind to others',
  'Pays attention in class',
  'Hands homework in on time',
].map((name, index) => ({ id: index + 1, name }));

const LESSONS = [
  ['Numbers up to a million', 'Reading, writing and comparing'],
  ['Adding and taking away', ''],
  ['', 'A revision in the garden'],
  ['Fractions', 'Halves, quarters and eighths of a mohinga bowl'],
  ['Measuring', 'Feet, metres and old Myanmar units'],
] as const;

const TERMS = [
  { id: 'term-1', label: '1st Term', subtitle: 'June to September' },
  { id: 'term-2', label: '2nd Term', subtitle: 'October to February' },
];

const CRITERIA = [
  { id: 'class', title: 'In class', labels: ['Listens to others', 'Takes part', 'Keeps the desk tidy', 'Is on time'] },
  {
    id: 'yard',
    title: 'With others',
    labels: ['Shares', 'Solves quarrels with words', 'Helps younger ones', 'Greets'],
  },
].map(({ labels, ...section }) => ({
  ...section,
  rows: labels.map((label, index) => ({ id: `${section.id}-${index + 1}`, label })),
}));

const COLORS = ['#F97316', '#8B5CF6', '#3B82F6', '#14B8A6', '#22C55E', '#EC4899', '#0EA5E9', '#F59E0B'];

/** Teachers write into one register, and the guardians of each child read there. */
function createRegister({ people, now }: SchoolFrame) {
  const discipline: (DisciplineSubmission & { studentId: string; classId: string })[] = [];
  const progress: (LessonProgress & { studentId: string; subjectId: string })[] = [];
  /** By subject or criterion, term and student. */
  const marks = new Map<string, number>();

  for (const [index, id] of people.accounts.flatMap(({ childIds }) => childIds).entries()) {
    const student = people.students.find((one) => one.id === id);
    discipline.push({
      studentId: String(id),
      classId: String(student?.classId),
      submit_date: dayOf(now()),
      rows: DISCIPLINES.map((row, place) => ({ ...row, percentage: 95 - ((index * 17 + place * 6) % 50) })),
    });
    progress.push({
      studentId: String(id),
      subjectId: '1',
      submit_date: dayOf(now()),
      total_lessons: LESSONS.length,
      completed_lesson_numbers: [101, 102].slice(index % 2),
      comment: index % 2 ? 'Needs more practice at home.' : 'Counts faster than her teacher.',
    });
  }
  for (const [index, { id }] of people.students.entries()) {
    people.teachers.forEach((teacher, place) => {
      // Of each class some marks are still missing.
      const hasMark = index % 16 > 4 || place > 1;
      const mark = index % 16 === 5 ? 82.5 : 38 + ((index * 11 + place * 7) % 60);
      if (hasMark) marks.set(`${subjectIdOf(teacher.id)} term-1 ${id}`, mark);
    });
    if (index % 3 !== 1) continue;
    CRITERIA.flatMap(({ rows }) => rows).forEach((row, place) => {
      marks.set(`${row.id} term-1 ${id}`, 62.5 + ((index + place * 5) % 35));
    });
  }
  return { discipline, progress, marks };
}

const monthOf = (day: unknown) => String(day).slice(0, 7);

/** What teachers report each month and each term, and what guardians read of it. */
export function addReports(frame: SchoolFrame) {
  const { api, people } = frame;
  const { accounts, classes, students, teachers } = people;
  const { discipline, progress, marks } = createRegister(frame);
  const teacherOf = (c: Context) => teachers.find(({ id }) => id === c.get('caller').account.employeeId) ?? teachers[0];
  const isOwnStudent = (c: Context, student: { classId: number }) =>
    classes.some(({ id, teacherId }) => id === student.classId && teacherId === teacherOf(c)?.id);
  const reportedClasses = classes.map(({ id, grade, section, teacherId }) => ({
    id,
    grade,
    section,
    class_teacher_id: accounts.find(({ employeeId }) => employeeId === teacherId)?.id ?? teacherId,
    class_teacher_name: teachers.find((teacher) => teacher.id === teacherId)?.name,
  }));
  /** Each teacher's own subject and the next one. */
  const subjectsOf = (c: Context) => {
    const first = teachers.findIndex(({ id }) => id === teacherOf(c)?.id);
    return [first, (first + 1) % teachers.length].map((place) => ({
      id: subjectIdOf(teachers[place]?.id ?? 0),
      name: teachers[place]?.department ?? '',
      color: COLORS[place] ?? '',
    }));
  };
  const childOf = (c: Context) => {
    const { childIds } = c.get('caller').account;
    return students.find(({ id }) => childIds.includes(id) && String(id) === c.req.query('student_id'));
  };
  const refuseStranger = (c: Context) => refuse(c, 404, 'Student not found');

  // Each month
  const MONTHLY = '/teacher/academic-report';
  const listed = (list: typeof students) => ({
    students: list.map(
      ({ id, name, roll_no, gender }, index): Sent<AcademicReportStudent> => ({
        id,
        name,
        roll_no,
        gender,
        attendance_percentage: index === 3 ? undefined : 98 - ((id * 7) % 24),
        avatar: index % 4 ? name.slice(0, 1) : null,
      }),
    ),
    class_leader_id: String(list[1]?.id),
  });
  api.get(`${MONTHLY}/classes`, (c) => ok(c, { classes: reportedClasses }));
  api.get(`${MONTHLY}/subjects`, (c) =>
    ok(c, {
      subjects: subjectsOf(c).map(
        ({ id, name, color }): Sent<AcademicReportSubject> => ({
          id,
          name,
          code: `SUB-${100 + id}`,
          icon_color: color,
        }),
      ),
    }),
  );
  api.get(`${MONTHLY}/classes/:id/students`, (c) =>
    ok(c, listed(students.filter(({ classId }) => String(classId) === c.req.param('id')))),
  );
  api.get(`${MONTHLY}/subjects/:id/students`, (c) => ok(c, listed(students.filter((one) => isOwnStudent(c, one)))));

  api.get(`${MONTHLY}/disciplines`, (c) => ok(c, { disciplines: DISCIPLINES }));
  api.get(`${MONTHLY}/students/:studentId/discipline`, (c) => {
    const { month, class_id } = c.req.query();
    const isAsked = (one: (typeof discipline)[number]) =>
      one.studentId === c.req.param('studentId') && one.classId === class_id && monthOf(one.submit_date) === month;
    return ok(c, { submissions: discipline.filter(isAsked) });
  });
  api.post(`${MONTHLY}/students/:studentId/discipline`, async (c) => {
    const { class_id, submit_date, rows } = await bodyOf(c);
    if (!class_id || !Array.isArray(rows)) return refuse(c, 422, 'The report is not complete.');
    const studentId = c.req.param('studentId');
    discipline.unshift({ studentId, classId: String(class_id), submit_date: String(submit_date), rows });
    return ok(c, undefined, 'Report received.');
  });

  // The second subject's ids are also numbers of its other lessons.
  const lessonsOf = (subjectId: string) =>
    LESSONS.map(
      ([title, description], index): Sent<SubjectLesson> => ({
        lesson_id: subjectId === '2' ? index + 2 : 101 + index,
        title,
        description,
        number: index + 1,
      }),
    );
  api.get(`${MONTHLY}/subjects/:id/lessons`, (c) =>
    ok(c, { lessons: lessonsOf(c.req.param('id')), total_lessons: LESSONS.length }),
  );
  const PROGRESS = `${MONTHLY}/subjects/:subjectId/students/:studentId/lesson-progress`;
  api.get(PROGRESS, (c) => {
    const { subjectId, studentId } = c.req.param();
    const isAsked = (one: (typeof progress)[number]) =>
      one.studentId === studentId && one.subjectId === subjectId && monthOf(one.submit_date) === c.req.query('month');
    return ok(c, { submissions: progress.filter(isAsked) });
  });
  api.post(PROGRESS, async (c) => {
    const { completed_date, ...report } = await bodyOf(c);
    progress.unshift({ ...(report as LessonProgress), ...c.req.param(), submit_date: String(completed_date) });
    return ok(c, undefined, 'Report received.');
  });

  api.get('/guardian/academic-report', (c) => {
    const child = childOf(c);
    if (!child) return refuseStranger(c);
    const isAsked = ({ studentId, submit_date }: { studentId: string; submit_date: string }) =>
      studentId === String(child.id) && monthOf(submit_date) === c.req.query('month');
    const submissions = discipline.filter(isAsked);
    const reports = progress.filter(isAsked);
    return ok(c, {
      my_class: submissions.length > 0 ? [{ id: child.classId, student_discipline: { submissions } }] : [],
      my_subject: reports.map(
        (report, index): Sent<GuardianSubjectReport> => ({
          id: `${report.subjectId}-${index}`,
          icon_color: COLORS[Number(report.subjectId) - 1],
          subject_name: teachers.find(({ id }) => String(subjectIdOf(id)) === report.subjectId)?.department,
          total_lessons: report.total_lessons,
          completed_lessons: report.completed_lesson_numbers?.length,
          teacher_comment: report.comment,
        }),
      ),
    });
  });

  // Each term
  const TERMLY = '/teacher/report-card';
  const markOf = (what: string | number, termId: string | undefined, studentId: string | number) =>
    marks.get(`${what} ${termId} ${studentId}`) ?? null;
  const termOf = (id: string | undefined) => TERMS.find((term) => term.id === id) ?? { label: '' };
  const ownClass = (c: Context) => reportedClasses.filter(({ id }) => isOwnStudent(c, { classId: id }));

  api.get(`${TERMLY}/home`, (c) =>
    ok(c, {
      exam_report_subjects: subjectsOf(c).map(
        ({ id, name, color }): Sent<ExamReportSubject> => ({
          id,
          name,
          class_label: ownClass(c).map(({ grade, section }) => `${grade} ${section}`)[0] ?? '',
          icon_color: color,
          related_term: TERMS,
        }),
      ),
      behaviour_report_classes: ownClass(c).map(
        (one): Sent<BehaviourReportClass> => ({ ...one, accent_color: '#3B82F6', related_term: TERMS }),
      ),
    }),
  );
  const EXAM = `${TERMLY}/exam/subjects/:subjectId/terms/:termId/students`;
  api.get(EXAM, (c) => {
    const { subjectId, termId } = c.req.param();
    const subject = subjectsOf(c).find(({ id }) => String(id) === subjectId);
    const list = students.filter((one) => isOwnStudent(c, one));
    return ok(c, {
      students: list.map(
        ({ id, name, roll_no }): Sent<ExamMark> => ({
          id,
          name,
          roll_no,
          mark_percentage: markOf(subjectId, termId, id),
        }),
      ),
      subject: subject && { name: subject.name, icon_color: subject.color },
      term: termOf(termId),
    });
  });
  api.post(`${EXAM}/marks`, async (c) => {
    const { subjectId, termId } = c.req.param();
    const { students: sent } = (await bodyOf(c)) as { students?: { student_id: number; mark_percentage: number }[] };
    for (const mark of sent ?? []) marks.set(`${subjectId} ${termId} ${mark.student_id}`, mark.mark_percentage);
    return ok(c);
  });

  const BEHAVIOUR = `${TERMLY}/behaviour/classes/:classId/terms/:termId/students`;
  const criteriaOf = (termId: string | undefined, studentId: string | number) =>
    CRITERIA.map(({ rows, ...section }) => ({
      ...section,
      rows: rows.map((row) => ({ ...row, percentage: markOf(row.id, termId, studentId) })),
    }));
  api.get(BEHAVIOUR, (c) => {
    const { classId, termId } = c.req.param();
    const schoolClass = classes.find(({ id }) => String(id) === classId);
    return ok(c, {
      students: students
        .filter((one) => String(one.classId) === classId)
        .map(({ id, name, roll_no, gender }) => ({ id, name, roll_no, gender })),
      class: { label: schoolClass?.name, accent_color: '#3B82F6' },
      term: termOf(termId),
    });
  });
  api.get(`${BEHAVIOUR}/:studentId`, (c) => {
    const { termId, studentId } = c.req.param();
    const student = students.find(({ id }) => String(id) === studentId);
    if (!student) return refuseStranger(c);
    return ok(c, { student: { name: student.name }, criteria_sections: criteriaOf(termId, studentId) });
  });
  api.post(`${BEHAVIOUR}/:studentId`, async (c) => {
    const { termId, studentId } = c.req.param();
    const { criteria } = (await bodyOf(c)) as { criteria?: { row_id: string; percentage: number }[] };
    for (const { row_id, percentage } of criteria ?? []) marks.set(`${row_id} ${termId} ${studentId}`, percentage);
    return ok(c);
  });

  api.get('/guardian/report-card/home', (c) => (childOf(c) ? ok(c, { terms: TERMS }) : refuseStranger(c)));
  api.get('/guardian/report-card/exam', (c) => {
    const child = childOf(c);
    if (!child) return refuseStranger(c);
    const termId = c.req.query('term_id');
    const subjects = teachers.map(({ id, department }) => ({
      subject_id: subjectIdOf(id),
      subject_name: department,
      percentage: markOf(subjectIdOf(id), termId, child.id),
    }));
    const known = subjects.flatMap(({ percentage }) => percentage ?? []);
    return ok(c, {
      term: { ...termOf(termId), report_date: dayOf(frame.now()) },
      subjects: known.length > 0 ? subjects : [],
      average_percentage: known.length > 0 ? known.reduce((sum, mark) => sum + mark, 0) / known.length : null,
      attendance_percentage: 94,
    });
  });
  api.get('/guardian/report-card/behaviour', (c) => {
    const child = childOf(c);
    if (!child) return refuseStranger(c);
    const termId = c.req.query('term_id');
    const sections = criteriaOf(termId, child.id).map(({ rows, ...section }) => ({ ...section, items: rows }));
    return ok(c, { term: termOf(termId), sections });
  });
}
