import type { Context } from 'hono';
import type { Sent } from '../src/core/reading/readers';
import type {
  ExamSubject,
  ExamSubjectResult,
  ExamSummary,
  GradeEntryStudent,
  StudentResult,
} from '../src/features/exams/examTypes';
import type { GuardianExam, GuardianExamSubject } from '../src/features/exams/guardian/guardianExamTypes';
import type { TeacherSubject } from '../src/features/exams/subjects/subjectService';
import { dayOf, daysFrom } from './clock';
import { bodyOf, ok, refuse, type SchoolEnv, type SchoolFrame } from './frame';
import { type People, type SchoolClass, type Student, subjectIdOf } from './people';

type Mark = { score: number; remark: string; by: 'teacher' | 'admin'; at: string };

type Paper = {
  subjectId: number;
  name: string;
  teacherId: number;
  /** The full marks, where the school has set any. */
  marks: number | null;
  date: string;
  room: string;
  /** By the student's id. */
  given: Map<number, Mark>;
};

export type Exam = {
  id: number;
  title: string;
  type: string;
  classIds: number[];
  start: string;
  end: string;
  arePublished: boolean;
  papers: Paper[];
};

const [GRADE_2, GRADE_3, GRADE_5, GRADE_7, GRADE_9] = [11, 12, 13, 14, 15];
const [MATHEMATICS, ENGLISH, SCIENCE] = [201, 202, 203];
/** The second subject of the teacher of Mathematics. */
const GEOMETRY = { id: 21, name: 'Geometry', teacherId: MATHEMATICS };

type Sample = {
  title: string;
  type: string;
  classIds: number[];
  startDay: number;
  endDay: number;
  teacherIds: number[];
  hasGeometry?: boolean;
  /** Whose marks are still missing. */
  unmarkedTeacherId?: number;
  arePublished?: boolean;
};

/** By days from today. */
const SAMPLES: Sample[] = [
  {
    title: 'First monthly test',
    type: 'Monthly',
    classIds: [GRADE_5],
    startDay: -40,
    endDay: -38,
    teacherIds: [MATHEMATICS, ENGLISH, SCIENCE],
    arePublished: true,
  },
  {
    title: 'Reading test',
    type: 'Tutorial',
    classIds: [GRADE_2, GRADE_3],
    startDay: -20,
    endDay: -20,
    teacherIds: [ENGLISH],
    arePublished: true,
  },
  {
    title: 'Mid-term exams',
    type: 'Mid-term',
    classIds: [GRADE_5, GRADE_7, GRADE_9],
    startDay: -9,
    endDay: -5,
    teacherIds: [MATHEMATICS, ENGLISH, SCIENCE],
    hasGeometry: true,
    unmarkedTeacherId: MATHEMATICS,
  },
  {
    title: 'Second monthly test',
    type: 'Monthly',
    classIds: [GRADE_2],
    startDay: -3,
    endDay: -2,
    teacherIds: [MATHEMATICS, ENGLISH],
    unmarkedTeacherId: MATHEMATICS,
  },
  {
    title: 'Final exams',
    type: 'Final',
    classIds: [GRADE_2, GRADE_3, GRADE_5, GRADE_7, GRADE_9],
    startDay: 20,
    endDay: 26,
    teacherIds: [MATHEMATICS, ENGLISH, SCIENCE],
  },
  {
    title: 'Spelling week',
    type: 'Tutorial',
    classIds: [GRADE_5],
    startDay: -1,
    endDay: 2,
    teacherIds: [ENGLISH],
  },
];

const PASS_PERCENTAGE = 40;
const GRADES = [[90, 'A+'], [80, 'A'], [70, 'B+'], [60, 'B'], [50, 'C+'], [40, 'C']] as const; // biome-ignore format: one scale

const gradeOf = (percentage: number) => GRADES.find(([from]) => percentage >= from)?.[1] ?? 'F';
const fullMarks = ({ marks }: Paper) => marks ?? 100;
const percentageOf = (paper: Paper, { score }: Mark) => (score / fullMarks(paper)) * 100;

export const totalOf = (exam: Exam) => exam.papers.reduce((sum, paper) => sum + fullMarks(paper), 0);
/** In all subjects that have been marked. */
export const scoreOf = (exam: Exam, { id }: Pick<Student, 'id'>) =>
  exam.papers.reduce((sum, { given }) => sum + (given.get(id)?.score ?? 0), 0);

/** All exams of the school with their marks. */
export function createExamRegister({ classes, students, teachers }: People, now: () => Date) {
  const classesOf = ({ classIds }: Exam) => classes.filter(({ id }) => classIds.includes(id));
  const studentsOf = (schoolClass: SchoolClass) => students.filter(({ classId }) => classId === schoolClass.id);

  /** Some marks that an administrator entered are there before the teacher's. */
  const giveMarks = (paper: Paper, schoolClass: SchoolClass, isMarked: boolean) => {
    const at = paper.date;
    for (const [seat, { id }] of studentsOf(schoolClass).entries()) {
      const score = Math.min(fullMarks(paper), 31.5 + ((seat * 17 + paper.subjectId * 5) % 67));
      if (seat === 1) paper.given.set(id, { score, remark: 'Sat the exam later.', by: 'admin', at });
      else if (isMarked) paper.given.set(id, { score, remark: score > 80 ? 'Very good.' : '', by: 'teacher', at });
    }
  };

  const all = SAMPLES.map((sample, index): Exam => {
    const { title, type, classIds, startDay, endDay, arePublished = false } = sample;
    const subjects = sample.teacherIds.map((teacherId) => ({
      id: subjectIdOf(teacherId),
      name: teachers.find(({ id }) => id === teacherId)?.department ?? '',
      teacherId,
    }));
    if (sample.hasGeometry) subjects.push(GEOMETRY);
    const papers = subjects.map(
      ({ id: subjectId, name, teacherId }, place): Paper => ({
        subjectId,
        name,
        teacherId,
        marks: subjectId === GEOMETRY.id ? null : 100,
        date: dayOf(daysFrom(now(), Math.min(endDay, startDay + place))),
        room: `Room ${101 + place}`,
        given: new Map(),
      }),
    );
    const exam = {
      id: index + 1,
      title,
      type,
      classIds,
      start: dayOf(daysFrom(now(), startDay)),
      end: dayOf(daysFrom(now(), endDay)),
      arePublished,
      papers,
    };
    for (const paper of endDay < 0 ? papers : []) {
      const isMarked = paper.teacherId !== sample.unmarkedTeacherId || paper.subjectId === GEOMETRY.id;
      for (const schoolClass of classesOf(exam)) giveMarks(paper, schoolClass, isMarked);
    }
    return exam;
  });

  const statusOf = ({ arePublished, start, end }: Exam) => {
    if (arePublished) return 'results';
    const today = dayOf(now());
    return today < start ? 'upcoming' : today <= end ? 'ongoing' : 'completed';
  };
  const marksOf = (paper: Paper, of: Student[]) => of.flatMap(({ id }) => paper.given.get(id) ?? []);
  const isGraded = (paper: Paper, schoolClass: SchoolClass) =>
    marksOf(paper, studentsOf(schoolClass)).some(({ by }) => by === 'teacher');
  const passPercentage = (paper: Paper, of: Student[]) => {
    const marks = marksOf(paper, of);
    const passed = marks.filter((mark) => percentageOf(paper, mark) >= PASS_PERCENTAGE);
    return marks.length > 0 ? Math.round((passed.length / marks.length) * 100) : null;
  };
  return { all, classesOf, studentsOf, statusOf, isGraded, passPercentage };
}
export type ExamRegister = ReturnType<typeof createExamRegister>;

/** All of them where nobody names one. */
const namedOr = (classes: SchoolClass[], classId?: string) =>
  classId ? classes.filter(({ id }) => String(id) === classId) : classes;

const refuseUnknown = (c: Context) => refuse(c, 404, 'There is no such exam.');
const employeeOf = (c: Context<SchoolEnv>) => c.get('caller').account.employeeId;

/** What teachers and administrators see in the same way. */
function addPortalExams({ api, people }: SchoolFrame, portal: 'teacher' | 'admin', register: ExamRegister) {
  const { all, classesOf, studentsOf, statusOf, isGraded, passPercentage } = register;
  const isOwn = (c: Context<SchoolEnv>, { teacherId }: Paper) => portal === 'teacher' && teacherId === employeeOf(c);
  const find = (c: Context) => all.find(({ id }) => String(id) === c.req.param('id'));

  api.get(`/${portal}/exams`, (c) => {
    const exams = all.flatMap((exam) =>
      classesOf(exam).map(
        (schoolClass): Sent<ExamSummary> => ({
          id: exam.id,
          class_id: schoolClass.id,
          title: exam.title,
          class: schoolClass.name,
          subject_count: exam.papers.length,
          status: statusOf(exam),
          start_date: exam.start,
          end_date: exam.end,
          type: exam.type,
          is_your_subject: exam.papers.some((paper) => isOwn(c, paper)),
        }),
      ),
    );
    return ok(c, { exams });
  });

  api.get(`/${portal}/exams/:id`, (c) => {
    const exam = find(c);
    const schoolClass = exam && classesOf(exam).find(({ id }) => String(id) === c.req.query('class_id'));
    if (!schoolClass) return refuseUnknown(c);
    const subjects = exam.papers.map((paper): Sent<ExamSubject> => {
      const graded = isGraded(paper, schoolClass);
      const examiner = people.teachers.find(({ id }) => id === paper.teacherId)?.name ?? '';
      return {
        id: String(paper.subjectId),
        name: paper.name,
        marks: paper.marks?.toFixed(2) ?? null,
        grading_status: graded ? 'graded' : 'pending',
        is_your_subject: isOwn(c, paper),
        pass_percentage: graded ? passPercentage(paper, studentsOf(schoolClass)) : null,
        date: paper.date,
        start_time: '09:00',
        end_time: '11:00',
        room: paper.room,
        examiner: paper.subjectId % 2 ? { name: examiner } : examiner,
      };
    });
    return ok(c, { subjects, class: { id: schoolClass.id }, date: exam.start, time: '09:00' });
  });

  api.get(`/${portal}/exams/:id/results`, (c) => {
    const exam = find(c);
    if (!exam?.arePublished) return refuseUnknown(c);
    const takers = namedOr(classesOf(exam), c.req.query('class_id')).flatMap(studentsOf);
    const subjects = exam.papers.map(
      (paper): Sent<ExamSubjectResult> => ({
        id: paper.subjectId,
        name: paper.name,
        is_your_subject: isOwn(c, paper),
        marks: paper.marks,
        pass_percentage: passPercentage(paper, takers),
      }),
    );
    return ok(c, { subjects });
  });
}

/** Entering marks. Who names none of several subjects is taken to mean the first that is still to be marked. */
function addMarking({ api, people, now }: SchoolFrame, { all, classesOf, studentsOf, isGraded }: ExamRegister) {
  const find = (c: Context<SchoolEnv>, classId: unknown) => {
    const exam = all.find(({ id }) => String(id) === c.req.param('id'));
    const schoolClass = exam && classesOf(exam).find(({ id }) => String(id) === String(classId));
    const own = exam?.papers.filter(({ teacherId }) => teacherId === employeeOf(c)) ?? [];
    const named = own.find(({ subjectId }) => String(subjectId) === c.req.query('subject_id'));
    const paper = schoolClass && (named ?? own.find((one) => !isGraded(one, schoolClass)) ?? own[0]);
    return paper && { paper, students: studentsOf(schoolClass) };
  };
  /** Who was not there for the exam gets marks from the office only. */
  const isClosed = (seat: number) => seat === 3;

  api.get('/teacher/exams/:id/students', (c) => {
    const sheet = find(c, c.req.query('class_id'));
    if (!sheet) return refuseUnknown(c);
    const students = sheet.students.map(({ id, name }, seat): Sent<GradeEntryStudent> => {
      const mark = sheet.paper.given.get(id);
      return {
        id,
        name,
        current_score: mark ? mark.score.toFixed(2) : null,
        current_remark: mark?.remark ?? null,
        graded_by: mark?.by ?? null,
        graded_at: mark?.at ?? null,
        can_grade: !isClosed(seat),
        grading_disabled_reason: isClosed(seat) ? 'Absent on the day' : null,
      };
    });
    return ok(c, { students });
  });

  api.post('/teacher/exams/:id/grades', async (c) => {
    const { class_id: classId, grades } = await bodyOf(c);
    const sheet = find(c, classId);
    if (!sheet) return refuseUnknown(c);
    if (!Array.isArray(grades) || grades.length === 0) return refuse(c, 422, 'No marks came.');
    const isScore = (score: unknown) => typeof score === 'number' && score >= 0 && score <= fullMarks(sheet.paper);
    if (!grades.every(({ score }) => isScore(score))) return refuse(c, 422, 'A mark is out of range.');
    const at = now().toISOString();
    for (const { student_id: studentId, score, remark } of grades) {
      const seat = sheet.students.findIndex(({ id }) => String(id) === String(studentId));
      const student = sheet.students[seat];
      const last = student && sheet.paper.given.get(student.id);
      const isChanged = last?.score !== score || last?.remark !== remark;
      if (student && !isClosed(seat) && isChanged)
        sheet.paper.given.set(student.id, { score, remark, by: 'teacher', at });
    }
    return ok(c, undefined, 'Grades saved');
  });

  api.post('/teacher/exams/:id/complete', (c) => {
    const exam = all.find(({ id }) => String(id) === c.req.param('id'));
    if (!exam) return refuseUnknown(c);
    const isComplete = exam.papers.every((paper) => classesOf(exam).every((one) => isGraded(paper, one)));
    if (!isComplete) return refuse(c, 422, 'Some subjects have no marks yet.');
    exam.arePublished = true;
    return ok(c, undefined, 'Exam completed');
  });

  api.get('/teacher/exams/:id/results/detailed', (c) => {
    const exam = all.find(({ id }) => String(id) === c.req.param('id'));
    const { class_id: classId, subject_id: subjectId } = c.req.query();
    const own = exam?.papers.filter(({ teacherId }) => teacherId === employeeOf(c)) ?? [];
    const paper = own.find((one) => String(one.subjectId) === subjectId) ?? own[0];
    const schoolClass = exam && namedOr(classesOf(exam), classId)[0];
    if (!exam?.arePublished || !paper || !schoolClass) return refuseUnknown(c);
    const students = studentsOf(schoolClass)
      .flatMap((student) => {
        const mark = paper.given.get(student.id);
        return mark ? { ...student, ...mark, percentage: percentageOf(paper, mark) } : [];
      })
      .sort((a, b) => b.score - a.score)
      .map(
        ({ id, name, student_id, score, remark, percentage }, place): Sent<StudentResult> => ({
          id,
          rank: place + 1,
          name,
          student_id,
          score: score.toFixed(2),
          grade: gradeOf(percentage),
          status: percentage >= PASS_PERCENTAGE ? 'pass' : 'fail',
          remark,
        }),
      );
    const passed = students.filter(({ status }) => status === 'pass').length;
    return ok(c, {
      exam: {
        grade: schoolClass.name,
        title: `${exam.title}: ${paper.name}`,
        max_marks: fullMarks(paper),
        date: paper.date,
        time: '09:00',
      },
      statistics: { total_students: students.length, pass_count: passed, fail_count: students.length - passed },
      students,
    });
  });

  api.get('/teacher/subjects', (c) => {
    const teacher = people.teachers.find(({ id }) => id === employeeOf(c));
    if (!teacher) return ok(c, { subjects: [] });
    const inClasses = (...ids: number[]) =>
      people.classes.filter(({ id }) => ids.includes(id)).map(({ id, grade, section: name }) => ({ id, name, grade }));
    const subjects: Sent<TeacherSubject>[] = [
      { id: subjectIdOf(teacher.id), name: teacher.department, category: 'Core', classes: inClasses(GRADE_5, GRADE_7) },
    ];
    if (teacher.id === GEOMETRY.teacherId) {
      subjects.push({ id: GEOMETRY.id, name: GEOMETRY.name, category: 'Elective', classes: [] });
    }
    return ok(c, { subjects });
  });
}

function addGuardianExams({ api, people }: SchoolFrame, { all, classesOf, studentsOf, statusOf }: ExamRegister) {
  const findChild = (c: Context<SchoolEnv>) =>
    people.students.find(
      ({ id }) => String(id) === c.req.query('student_id') && c.get('caller').account.childIds.includes(id),
    );
  const examsOf = ({ classId }: Student) => all.filter(({ classIds }) => classIds.includes(classId));
  const wireStatus = (exam: Exam) => (exam.arePublished ? 'resulted' : statusOf(exam));

  const resultOf = (exam: Exam, child: Student) => {
    const score = scoreOf(exam, child);
    const classmates = classesOf(exam)
      .filter(({ id }) => id === child.classId)
      .flatMap(studentsOf);
    return {
      obtained_marks: score,
      grade: gradeOf((score / totalOf(exam)) * 100),
      rank: classmates.filter((other) => scoreOf(exam, other) > score).length + 1,
    };
  };

  api.get('/guardian/exams', (c) => {
    const child = findChild(c);
    if (!child) return refuse(c, 404, 'There is no such student.');
    const exams = examsOf(child).filter((exam) => wireStatus(exam) === c.req.query('status'));
    const list = exams.map(
      (exam): Sent<GuardianExam> => ({
        id: exam.id,
        title: exam.title,
        subject: exam.papers.length > 1 ? `${exam.papers.length} subjects` : { name: exam.papers[0]?.name },
        type: exam.type,
        date: exam.start,
        start_time: '09:00',
        end_time: '11:00',
        room: { name: exam.papers[0]?.room },
        status: wireStatus(exam),
        total_marks: totalOf(exam),
        ...(exam.arePublished && resultOf(exam, child)),
        is_auto_graded: exam.type === 'Tutorial',
      }),
    );
    return ok(c, list);
  });

  api.get('/guardian/exams/:id', (c) => {
    const child = findChild(c);
    const exam = child && examsOf(child).find(({ id }) => String(id) === c.req.param('id'));
    if (!exam) return refuseUnknown(c);
    return ok(c, {
      id: exam.id,
      exam_type: exam.type,
      status: wireStatus(exam),
      Percentage: exam.arePublished ? (scoreOf(exam, child) / totalOf(exam)) * 100 : null,
      'Graded By': exam.type === 'Tutorial' ? null : 'U Kyaw Zin Htet',
      subjects: exam.papers.map(
        (paper): Sent<GuardianExamSubject> => ({
          id: paper.subjectId,
          name: paper.name,
          date: paper.date,
          start_time: '09:00',
          end_time: '11:00',
          room: paper.room,
          total_marks: fullMarks(paper),
          score: exam.arePublished ? (paper.given.get(child.id)?.score ?? null) : null,
        }),
      ),
    });
  });
}

/** One set of exams for teachers, administrators and families. */
export function addExams(frame: SchoolFrame) {
  const register = frame.exams;
  addPortalExams(frame, 'teacher', register);
  addPortalExams(frame, 'admin', register);
  addMarking(frame, register);
  addGuardianExams(frame, register);
}
