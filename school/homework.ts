import type { Context } from 'hono';
import type { Sent, ValueOf } from '../src/core/reading/readers';
import type { HomeworkApiItem, HomeworkResultRow, readGuardianItem } from '../src/features/homework/homeworkTypes';
import { bodyOf, ok, refuse, type SchoolEnv, type SchoolFrame } from './frame';
import { type SchoolClass, type Student, subjectIdOf } from './people';
import { photoUrl, worksheetUrl } from './storage';

type Work = { status?: string; submittedAt?: Date; score?: number; remark?: string; isCollected?: boolean };

type Homework = {
  id: number;
  title: string;
  description: string;
  type: 'regular' | 'non_autograded';
  subject: string;
  teacherId: number;
  classIds: number[];
  starts: Date;
  ends: Date;
  /** Whether families can hand it in as photos. */
  takesPhotos: boolean;
  hasWorksheet?: boolean;
  arePublished?: boolean;
  /** What became of it, by the student's id. */
  work: Map<number, Work>;
};

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
/** The school's clocks are this far ahead of UTC, wherever its server stands. */
const SCHOOL_AHEAD_MS = 6.5 * HOUR_MS;
const TOTAL_MARKS = 50;

/** "2026-03-05T09:05:00", as the school's clocks show it. */
const schoolTime = (moment: Date) => new Date(moment.getTime() + SCHOOL_AHEAD_MS).toISOString().slice(0, 19);
const fromSchoolTime = (text: unknown) => new Date(`${text}Z`).getTime() - SCHOOL_AHEAD_MS;
/** As teachers and administrators get it: UTC, without saying so. */
const utcTime = (moment: Date) => moment.toISOString().slice(0, 19).replace('T', ' ');

const [GRADE_2, GRADE_3, GRADE_5] = [11, 12, 13];

type Sample = [
  title: string,
  description: string,
  teacherId: number,
  classIds: number[],
  startDay: number,
  endDay: number,
  more?: Partial<Homework>,
];

/** The oldest first, by days from today. */
const SAMPLES: Sample[] = [
  [
    'Fractions of a whole',
    'Exercises 1 to 10 on page 42.',
    201,
    [GRADE_5],
    -12,
    -8,
    { type: 'non_autograded', hasWorksheet: true, arePublished: true },
  ],
  ['Times tables', 'Learn the tables of 6, 7 and 8 by heart.', 201, [GRADE_5], -6, -2, { takesPhotos: false }],
  ['Word problems', 'Write a full sentence for each answer.', 201, [GRADE_5], -5, -1, { type: 'non_autograded' }],
  [
    'A letter to a friend',
    'Tell a friend about your family, in ten sentences or more.',
    202,
    [GRADE_2, GRADE_3, GRADE_5],
    -2,
    3,
    { takesPhotos: false },
  ],
  [
    'Areas of rectangles',
    'Solve all three problems of the worksheet. Take a photo of each page.',
    201,
    [GRADE_3, GRADE_5],
    -1,
    2,
    { hasWorksheet: true },
  ],
  ['Leaves of our garden', 'Collect five leaves and find their trees.', 203, [GRADE_2, GRADE_5], 1, 6],
  ['Multiplying fractions', 'Exercises 1 to 8 on page 47.', 201, [GRADE_5], 2, 5],
];

/** All homework of the school, the newest first. */
function createRegister({ people: { students, teachers }, now }: SchoolFrame) {
  const all: Homework[] = [];
  let lastId = 0;

  const add = (homework: Omit<Homework, 'id' | 'subject' | 'work'>) => {
    const subject = teachers.find(({ id }) => id === homework.teacherId)?.department ?? '';
    const added: Homework = { ...homework, id: ++lastId, subject, work: new Map() };
    all.unshift(added);
    return added;
  };
  const studentsOf = ({ classIds }: Homework) => students.filter(({ classId }) => classIds.includes(classId));
  const statusOf = ({ arePublished, starts, ends }: Homework) => {
    if (arePublished) return 'results';
    return now() < starts ? 'upcoming' : now() < ends ? 'ongoing' : 'completed';
  };

  const today = schoolTime(now()).slice(0, 10);
  const at = (day: number, time: string) => new Date(fromSchoolTime(`${today}T${time}`) + day * DAY_MS);
  for (const [title, description, teacherId, classIds, startDay, endDay, more] of SAMPLES) {
    const [starts, ends] = [at(startDay, '08:00'), at(endDay, '16:00')];
    const homework = {
      title,
      description,
      teacherId,
      classIds,
      starts,
      ends,
      type: 'regular',
      takesPhotos: true,
    } as const;
    const added = add({ ...homework, ...more });
    // One student is still without marks, and one has handed nothing in.
    for (const [seat, { id }] of added.type === 'non_autograded' ? studentsOf(added).entries() : []) {
      if (seat === 1) continue;
      const handedIn = { status: 'submitted', submittedAt: at(endDay - 1, '18:20') };
      const score = seat === 2 ? 45 : 20 + ((seat * 7) % 31);
      const remark = score >= 40 ? 'Well done. Write down each step.' : 'Please practise the second page again.';
      const isMarked = added.arePublished && seat > 1;
      added.work.set(id, isMarked ? { ...handedIn, status: 'graded', score, remark, isCollected: true } : handedIn);
    }
  }
  return { all, add, studentsOf, statusOf };
}
type Register = ReturnType<typeof createRegister>;

const filesOf = (c: Context, { hasWorksheet }: Homework) => (hasWorksheet ? [photoUrl(c, 2), worksheetUrl(c)] : []);

const handedIn = (homework: Homework) => [...homework.work.values()].filter(({ submittedAt }) => submittedAt).length;

const refuseUnknown = (c: Context) => refuse(c, 404, 'There is no such homework.');

function addPortalHomework({ api, people, now }: SchoolFrame, { all, add, studentsOf, statusOf }: Register) {
  const { classes, teachers } = people;
  const find = (c: Context<SchoolEnv>) =>
    all.find(
      ({ id, teacherId }) => String(id) === c.req.param('id') && teacherId === c.get('caller').account.employeeId,
    );

  const itemOf = (c: Context, homework: Homework, schoolClass: SchoolClass | undefined): Sent<HomeworkApiItem> => {
    const status = statusOf(homework);
    return {
      id: homework.id,
      homework_id: `HW-${String(homework.id).padStart(4, '0')}`,
      title: homework.title,
      description: homework.description,
      homework_type: homework.type,
      subject: homework.subject,
      subject_id: subjectIdOf(homework.teacherId),
      class: schoolClass?.section,
      class_id: schoolClass?.id,
      grade: schoolClass?.grade,
      start_date_time: utcTime(homework.starts),
      end_date_time: utcTime(homework.ends),
      status: status === 'results' ? 'published' : status,
      created_by: teachers.find(({ id }) => id === homework.teacherId)?.name,
      attachments: filesOf(c, homework),
      submitted_count: handedIn(homework),
      total_students: studentsOf(homework).length,
      online_answer: homework.takesPhotos,
      results_published: homework.arePublished === true,
      is_overdue: now() > homework.ends,
    };
  };
  /** Once for each class that it was set for. */
  const itemsOf = (c: Context, list: Homework[], classId?: string) =>
    list.flatMap((homework) =>
      classes
        .filter(({ id }) => homework.classIds.includes(id) && (!classId || String(id) === classId))
        .map((schoolClass) => itemOf(c, homework, schoolClass)),
    );
  const answerList = (c: Context, homework: ReturnType<typeof itemsOf>) => ok(c, { homework, total: homework.length });

  api.get('/admin/homework', (c) => answerList(c, itemsOf(c, all)));
  api.get('/teacher/homework', (c) => {
    const own = all.filter(({ teacherId }) => teacherId === c.get('caller').account.employeeId);
    return answerList(c, itemsOf(c, own, c.req.query('class_id')));
  });
  api.get('/teacher/homework/:id', (c) => {
    const homework = find(c);
    if (!homework) return refuseUnknown(c);
    const rows = studentsOf(homework).map(({ id, name, roll_no }): Sent<HomeworkResultRow> => {
      const { status, score, remark, submittedAt } = homework.work.get(id) ?? {};
      return {
        id,
        name,
        student_id: roll_no,
        grade: score ?? null,
        status,
        feedback: remark,
        submitted_at: submittedAt,
      };
    });
    const firstClass = classes.find(({ id }) => id === homework.classIds[0]);
    return ok(c, { ...itemOf(c, homework, firstClass), students: rows });
  });

  api.post('/teacher/homework', async (c) => {
    const form = await c.req.parseBody();
    const schoolClass = classes.find(({ id }) => String(id) === form.class_id);
    const [starts, ends] = [form.start_date_time, form.end_date_time].map((text) => new Date(fromSchoolTime(text)));
    const errors = {
      ...(!form.name && { name: ['The name field is required.'] }),
      ...(!schoolClass && { class_id: ['The class is not known.'] }),
      ...(!(starts && ends && starts < ends) && { end_date_time: ['The end must be after the start.'] }),
    };
    if (!schoolClass || !starts || !ends || Object.keys(errors).length > 0) {
      return refuse(c, 422, 'Please check the homework.', errors);
    }
    const { id } = add({
      title: String(form.name),
      description: String(form.description ?? ''),
      type: 'regular',
      teacherId: c.get('caller').account.employeeId ?? 0,
      classIds: [schoolClass.id],
      starts,
      ends,
      takesPhotos: form.online_answer === 'true',
      hasWorksheet: !!form['attachments[]'],
    });
    return ok(c, { id }, 'Homework created successfully');
  });

  api.delete('/teacher/homework/:id/delete', (c) => {
    const homework = find(c);
    if (!homework) return refuseUnknown(c);
    if (statusOf(homework) !== 'upcoming') return refuse(c, 422, 'This homework has begun already.');
    all.splice(all.indexOf(homework), 1);
    return ok(c, undefined, 'Homework deleted successfully');
  });

  for (const isCollected of [true, false]) {
    api.post(`/teacher/homework/:id/${isCollected ? 'collect' : 'uncollect'}`, async (c) => {
      const homework = find(c);
      if (!homework) return refuseUnknown(c);
      const { student_id: studentId } = await bodyOf(c);
      const student = studentsOf(homework).find(({ id }) => String(id) === String(studentId));
      if (!student) return refuse(c, 422, 'This student has other homework.');
      const work = homework.work.get(student.id);
      homework.work.set(student.id, {
        ...work,
        status: isCollected ? 'submitted' : 'not_submitted',
        submittedAt: isCollected ? (work?.submittedAt ?? now()) : undefined,
        isCollected,
      });
      return ok(c, undefined, 'Saved');
    });
  }
  api.post('/teacher/homework/:id/publish-results', (c) => {
    const homework = find(c);
    if (!homework) return refuseUnknown(c);
    const missing = studentsOf(homework).filter(({ id }) => !homework.work.get(id)?.status);
    if (missing.length > 0) {
      const message = 'Some students have no status yet.';
      return c.json({ success: false, message, missing_student_ids: missing.map(({ id }) => id) }, 422);
    }
    homework.arePublished = true;
    return ok(c, undefined, 'Results published successfully');
  });
}

function addGuardianHomework({ api, people, now }: SchoolFrame, { all, statusOf }: Register) {
  const { classes, students, teachers } = people;
  const findChild = (c: Context<SchoolEnv>, id: unknown) =>
    students.find(
      (student) => String(student.id) === String(id) && c.get('caller').account.childIds.includes(student.id),
    );
  const find = (c: Context, child: Student | undefined) =>
    all.find(({ id, classIds }) => String(id) === c.req.param('id') && !!child && classIds.includes(child.classId));

  const itemOf = (c: Context, homework: Homework, child: Student): Sent<ValueOf<typeof readGuardianItem>> => {
    const schoolClass = classes.find(({ id }) => id === child.classId);
    const { submittedAt, score, remark } = homework.work.get(child.id) ?? {};
    const status = statusOf(homework);
    const daysLeft = Math.ceil((homework.ends.getTime() - now().getTime()) / DAY_MS);
    return {
      id: homework.id,
      title: homework.title,
      description: homework.description,
      type: homework.type,
      subject: homework.subject,
      class: schoolClass?.section,
      grade: schoolClass?.grade,
      start_date: schoolTime(homework.starts).slice(0, 10),
      end_date: schoolTime(homework.ends).slice(0, 10),
      start_time: schoolTime(homework.starts).slice(11, 16),
      end_time: schoolTime(homework.ends).slice(11, 16),
      status,
      teacher_name: teachers.find(({ id }) => id === homework.teacherId)?.name,
      attachments: filesOf(c, homework).map((url) => ({ name: url.split('/').pop(), url, size: 96_400 })),
      submission: submittedAt && {
        submitted_at: submittedAt,
        grade: homework.arePublished && score !== undefined ? { score, remark } : null,
      },
      has_submission: !!submittedAt,
      online_answer: homework.takesPhotos,
      can_submit: homework.takesPhotos && status === 'ongoing',
      days_remaining: Math.max(0, daysLeft),
      is_overdue: status === 'completed' && !submittedAt,
    };
  };

  api.get('/guardian/students/:id/homework', (c) => {
    const child = findChild(c, c.req.param('id'));
    if (!child) return refuse(c, 404, 'There is no such student.');
    const limit = Number(c.req.query('limit')) || 20;
    const homework = all.filter(({ classIds }) => classIds.includes(child.classId)).slice(0, limit);
    return ok(c, { homework: homework.map((one) => itemOf(c, one, child)) });
  });
  api.get('/guardian/homework/:id', (c) => {
    const child = findChild(c, c.req.query('student_id'));
    const homework = find(c, child);
    return child && homework ? ok(c, itemOf(c, homework, child)) : refuseUnknown(c);
  });
  api.post('/guardian/homework/:id/submit', async (c) => {
    const form = await c.req.parseBody();
    const child = findChild(c, form.student_id);
    const homework = find(c, child);
    if (!child || !homework) return refuseUnknown(c);
    if (!homework.takesPhotos || statusOf(homework) !== 'ongoing') {
      return refuse(c, 422, 'This homework cannot be handed in now.');
    }
    if (form.type !== 'images' || !form['files[]']) return refuse(c, 422, 'No photos came.');
    homework.work.set(child.id, { status: 'submitted', submittedAt: now() });
    return ok(c, { submission_id: homework.id * 10_000 + child.id }, 'Homework submitted successfully');
  });
  api.get('/guardian/homework/:id/result', (c) => {
    const child = findChild(c, c.req.query('student_id'));
    const homework = find(c, child);
    if (!child || !homework?.arePublished) return refuseUnknown(c);
    const { status, isCollected, score, remark } = homework.work.get(child.id) ?? {};
    const { id, title, class: className, subject, start_date, end_date } = itemOf(c, homework, child);
    return ok(c, {
      homework: {
        id,
        homework_id: `HW-${String(id).padStart(4, '0')}`,
        title,
        class: className,
        subject,
        type: homework.type.replace('_', ' '),
        start_date,
        end_date,
        total_marks: TOTAL_MARKS,
      },
      student: { name: child.name, roll_number: child.roll_no },
      submission: status && { status, collect_status: isCollected },
      grade: score === undefined ? null : { score, remark },
    });
  });
}

/** One register for families, teachers and administrators. */
export function addHomework(frame: SchoolFrame) {
  const register = createRegister(frame);
  addPortalHomework(frame, register);
  addGuardianHomework(frame, register);
}
