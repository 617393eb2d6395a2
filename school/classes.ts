/*
 * Answers the requests of teachers, administrators and guardians about classes and the students in
 * them. One register, built from the frame, is handed to each group of routes, so they share the
 * same lookups and the same map of class leaders. Handlers for teachers and administrators find a
 * class or student by the id in the path and refuse when there is none; those for guardians rely
 * on a guard that ran earlier. Attendance, rankings and records are worked out anew on each
 * request, and the leaders are the one thing here that a request changes.
 */
import type { Context } from 'hono';
import type { Sent } from '../src/core/reading/readers';
import type { ClassRanking, ClassStudent, ClassSummary, ClassTeacher } from '../src/features/classes/classTypes';
import type { GuardianClass } from '../src/features/classes/guardian/classAPI';
import type { GuardianExamRanking, GuardianStudentProfile } from '../src/features/classes/guardian/profileAPI';
import type {
  AttendanceMonth,
  StudentExam,
  StudentRemark,
  TeacherStudentProfile,
} from '../src/features/classes/student/studentTypes';
import { percent, usualMark } from './attendance';
import { dayOf, daysFrom } from './clock';
import { type Exam, scoreOf, totalOf } from './exams';
import { bodyOf, ok, refuse, type SchoolFrame } from './frame';
import { pick, type SchoolClass, type Student, subjectIdOf } from './people';

/** The last class has no colour of its own. */
const CLASS_COLORS = ['#0EA5E9', '#8B5CF6', '#F59E0B', '#10B981', '#EF4444'];

/** By the exam's id; the others have no Myanmar name. */
const MYANMAR_NAMES: Record<number, string> = { 1: 'ပထမ လပတ်စာမေးပွဲ' };

const GUARDIANS = ['Daw Khin Mar Aye', 'U Min Thu', 'Daw Thida Win', 'U Hla Myint'];
const ALLERGIES = ['', 'Peanuts', 'Shrimps', ''];

/**
 * Sent is applied inside each group rather than to the profile as a whole, so the object stays
 * keyed by group.
 */
type SentProfile = { [Group in keyof GuardianStudentProfile]: Sent<GuardianStudentProfile[Group]> };

/**
 * Each word shrinks to its first character and at most two of these are kept: "Aye Aye Mon"
 * becomes "AAM" and then "AA", while a single word gives one letter.
 */
const initialsOf = (name: string) => name.replace(/(\S)\S*\s*/g, '$1').slice(0, 2);

/** One set of classes and students for teachers, administrators and guardians. */
function createRegister({ people, exams, now }: SchoolFrame) {
  const { accounts, classes, students, teachers } = people;
  // Holds one student id per class id: 1002 for the first class, 1018 for the second, 1034 for the
  // third. It lives in memory and changes when a teacher assigns a leader, so read it at request
  // time and do not copy it.
  const leaders = new Map(classes.map(({ id }, index) => [id, 1002 + index * 16]));
  // Taken once, when the register is built. With 2025 the academic year reads 2025-2026, the
  // joining date falls in 2023 and the birth date in 2014.
  const year = now().getFullYear();

  const studentsOf = ({ id }: SchoolClass) => students.filter(({ classId }) => classId === id);
  // The cast holds only while each student's classId names an existing class; callers read the
  // grade and section without a check.
  const classOf = ({ classId }: Student) => classes.find(({ id }) => id === classId) as SchoolClass;
  const teacherOf = ({ teacherId }: SchoolClass) => teachers.find(({ id }) => id === teacherId);
  const isLeader = ({ id, classId }: Student) => leaders.get(classId) === id;

  // The index must be the class's position in the list, because room and colour come from it:
  // position 0 gives Room 101 and the first colour. The teacher's id is that of the account with
  // the same employee id, or the employee id itself when there is no such account.
  const classRow = (schoolClass: SchoolClass, index: number): Sent<ClassSummary> => ({
    id: schoolClass.id,
    grade: schoolClass.grade,
    section: schoolClass.section,
    room: `Room ${index + 101}`,
    student_count: studentsOf(schoolClass).length,
    class_teacher: teacherOf(schoolClass)?.name ?? '',
    class_teacher_id:
      accounts.find(({ employeeId }) => employeeId === schoolClass.teacherId)?.id ?? schoolClass.teacherId,
    academic_year: `${year}-${year + 1}`,
    grade_color: CLASS_COLORS[index],
  });

  type Taught = { id: number; name: string; subject?: string };
  /** The first teacher has two subjects and the last none. */
  const teacherRows = () =>
    teachers.map(({ id, name, department }, index): Sent<ClassTeacher> & Taught => ({
      id,
      name,
      subject: index === 0 ? `${department}, Geometry` : index === teachers.length - 1 ? undefined : department,
      avatar: initialsOf(name.replace(/^(U|Daw) /, '')),
      periods_per_week: 3 + (index % 4),
      icon_bg: '#E3F2FD',
      icon_color: '#2196F3',
    }));

  /** The days of a month on which the student was marked, this month being 0. */
  const marksOf = ({ id }: Student, monthsAgo: number) => {
    // A negative month rolls back into the year before: in January, two months ago is month -2,
    // which is November.
    const first = new Date(year, now().getMonth() - monthsAgo, 1);
    // Starts with 31 days for any month, then drops those that spill into the next one, those
    // still to come, and weekends, since getDay gives 0 for Sunday and 6 for Saturday. The days
    // begin at midnight, so today is already included.
    return Array.from({ length: 31 }, (_, day) => daysFrom(first, day))
      .filter((day) => day.getMonth() === first.getMonth() && day <= now() && day.getDay() % 6 !== 0)
      .map((day) => usualMark(id, dayOf(day)));
  };
  const attendanceOf = (student: Student) => {
    const months = [0, 1, 2].map((monthsAgo) => marksOf(student, monthsAgo));
    const presentIn = (marks: string[]) => marks.filter((mark) => mark === 'present').length;
    // The overall figure pools the days instead of averaging the months: 10 of 10 days and 10 of
    // 20 make 20 of 30, not the mean of 100% and 50%. A mark that is neither present nor absent
    // counts only in the total.
    const all = months.flat();
    return {
      overall: {
        percentage: percent(presentIn(all), all.length),
        present: presentIn(all),
        absent: all.filter((mark) => mark === 'absent').length,
      },
      monthly_breakdown: months.map(
        (marks, monthsAgo): Sent<AttendanceMonth> => ({
          month_short: new Date(year, now().getMonth() - monthsAgo, 1).toLocaleDateString('en-US', { month: 'short' }),
          percentage: percent(presentIn(marks), marks.length),
          days: marks.length,
        }),
      ),
    };
  };

  /** The exams of a class that have marks, if not yet all. */
  const markedExamsOf = (schoolClass: SchoolClass) =>
    exams.all.filter(
      (exam) => exam.classIds.includes(schoolClass.id) && studentsOf(schoolClass).some((one) => scoreOf(exam, one) > 0),
    );
  type Ranked = Sent<ClassRanking> & { id: number; rank: number };
  // The rank depends on who is passed in: the students of one class give a class rank, those of a
  // whole grade a grade rank.
  const rankingOf = (takers: Student[], exam: Exam) => {
    const total = totalOf(exam);
    return takers
      .map(({ id, name, roll_no }): Ranked => {
        const score = scoreOf(exam, { id });
        // One more than the number of strictly higher scores, so equal scores share a rank and the
        // next one is skipped: 90, 80, 80 and 70 rank 1, 2, 2 and 4. The sort is stable, so ties
        // keep the order of the takers.
        const rank = takers.filter((other) => scoreOf(exam, other) > score).length + 1;
        return { id, name, roll_no, score, total_score: total, percentage: percent(score, total), rank };
      })
      .sort((a, b) => a.rank - b.rank);
  };
  /** How a student did in each exam whose results are out, the last one first. */
  const historyOf = (student: Student) => {
    const schoolClass = classOf(student);
    const inClass = studentsOf(schoolClass);
    const inGrade = classes.filter(({ grade }) => grade === schoolClass.grade).flatMap(studentsOf);
    // Teachers and administrators can also see exams that are marked but unpublished; this filter
    // keeps those out of a student's history, and so out of what guardians get.
    const published = markedExamsOf(schoolClass).filter(({ arePublished }) => arePublished);
    // Reversing in place leaves the shared exam list alone, because filter has already made a new
    // array. Newest first therefore rests on the exams being listed from oldest to newest. An
    // empty array returned from the callback adds no entry.
    const history = published.reverse().flatMap((exam): (Sent<StudentExam> & Sent<GuardianExamRanking>) | [] => {
      const own = rankingOf(inClass, exam).find(({ id }) => id === student.id);
      if (!own) return [];
      // The names shift here: total_score is what the student scored, while the exam's maximum,
      // called total_score in a ranking row, becomes max_score.
      return {
        name: exam.title,
        name_mm: MYANMAR_NAMES[exam.id],
        total_score: own.score,
        max_score: own.total_score,
        percentage: own.percentage,
        date: exam.end,
        class_rank: own.rank,
        grade_rank: rankingOf(inGrade, exam).find(({ id }) => id === student.id)?.rank,
      };
    });
    return { history, inClass, inGrade };
  };

  /** All that the school keeps about a student, in the groups that guardians get. */
  const recordOf = (student: Student) => {
    const schoolClass = classOf(student);
    // The roll number drives the details that vary, so a student gets the same record on each
    // request. Seat 7 gives Female, Mother, 35 kg and a birth month of 08. The month is the
    // remainder by 9 plus one, from 1 to 9, which is why a fixed leading zero is enough.
    const seat = Number(student.roll_no);
    return {
      basic_information: {
        name: student.name,
        student_id: student.student_id,
        date_of_joining: `${year - 2}-06-01`,
        is_class_leader: isLeader(student) ? 1 : 0,
      },
      personal_information: {
        gender: seat % 2 ? 'Female' : 'Male',
        nationality: 'Myanmar',
        religion: 'Buddhist',
        nrc: '',
        date_of_birth: `${year - 11}-0${(seat % 9) + 1}-12`,
      },
      academic_information: {
        starting_grade: 'Grade 1',
        current_grade: schoolClass.grade,
        current_class: schoolClass.section,
        guardian_teacher: teacherOf(schoolClass)?.name,
        assistant_teacher: teachers[2]?.name,
        previous_school: seat % 3 ? '' : 'Basic Education Primary School No. 4, Sanchaung',
        address: `No. ${seat + 10}, Bagaya Road, Sanchaung Township, Yangon`,
      },
      medical: {
        weight: `${28 + seat} kg`,
        height: `${130 + seat} cm`,
        blood_type: pick(['A', 'B', 'O', 'AB'], seat),
        medicine_allergy: seat % 5 ? '' : 'Penicillin',
        food_allergy: pick(ALLERGIES, seat),
        medical_history: seat % 4 ? '' : 'Asthma',
      },
      guardian_information: {
        name: pick(GUARDIANS, seat),
        email: `family${student.id}@sample.school`,
        phone: `0945${student.id}00`,
        relationship: seat % 2 ? 'Mother' : 'Father',
      },
    } satisfies SentProfile;
  };

  return {
    leaders,
    studentsOf,
    teacherOf,
    isLeader,
    classRow,
    teacherRows,
    attendanceOf,
    markedExamsOf,
    rankingOf,
    historyOf,
    recordOf,
  };
}
type Register = ReturnType<typeof createRegister>;

const refuseUnknown = (c: Context) => refuse(c, 404, 'The school has nothing under this name.');

/** What teachers and administrators see of the classes. */
function addPortalClasses({ api, people }: SchoolFrame, portal: 'teacher' | 'admin', register: Register) {
  const { classes, students } = people;
  const { leaders, studentsOf, isLeader, classRow, teacherRows, attendanceOf, markedExamsOf, rankingOf } = register;
  // Ids are compared as strings, so a path id such as "01" or "abc" matches no class and leads to
  // the 404.
  const find = (c: Context) => classes.find(({ id }) => String(id) === c.req.param('id'));

  api.get(`/${portal}/classes`, (c) =>
    ok(c, { classes: classes.map(classRow), total_classes: classes.length, total_students: students.length }),
  );
  api.get(`/${portal}/classes/:id/students`, (c) => {
    const schoolClass = find(c);
    if (!schoolClass) return refuseUnknown(c);
    // Only administrators get the leader flag on each row; class_leader_id goes to both portals
    // beside the list.
    const list = studentsOf(schoolClass).map(
      (student): Sent<ClassStudent> => ({
        id: student.id,
        name: student.name,
        roll_no: student.roll_no,
        gender: register.recordOf(student).personal_information.gender,
        attendance_percentage: attendanceOf(student).overall.percentage,
        avatar: initialsOf(student.name),
        is_class_leader: portal === 'admin' ? isLeader(student) : undefined,
      }),
    );
    return ok(c, { students: list, total: list.length, class_leader_id: leaders.get(schoolClass.id) ?? null });
  });
  // The class only decides between an answer and a 404; the list of teachers is the same for each
  // class.
  api.get(`/${portal}/classes/:id/teachers`, (c) =>
    find(c) ? ok(c, { teachers: teacherRows(), total: teacherRows().length }) : refuseUnknown(c),
  );
  api.get(`/${portal}/classes/:id/exams`, (c) => {
    const schoolClass = find(c);
    if (!schoolClass) return refuseUnknown(c);
    return ok(c, { exams: markedExamsOf(schoolClass).map(({ id, title, type }) => ({ id, name: title, type })) });
  });
  api.get(`/${portal}/classes/:id/rankings`, (c) => {
    const schoolClass = find(c);
    // An unknown class, a missing exam_id and an exam without marks in this class all leave exam
    // undefined, so the one check below covers them.
    const exam = schoolClass && markedExamsOf(schoolClass).find(({ id }) => String(id) === c.req.query('exam_id'));
    if (!exam) return refuseUnknown(c);
    const { id, title: name, type } = exam;
    const rankings = rankingOf(studentsOf(schoolClass), exam);
    return ok(c, { exam: { id, name, type, total_score: totalOf(exam) }, rankings });
  });
}

function addTeachersStudents({ api, people, now }: SchoolFrame, register: Register) {
  const { classes, students, teachers } = people;
  const { leaders, isLeader, attendanceOf, historyOf, recordOf } = register;
  const find = (c: Context) => students.find(({ id }) => String(id) === c.req.param('id'));

  api.put('/teacher/classes/:id/class-leader', async (c) => {
    const { student_id: studentId } = await bodyOf(c);
    const classId = Number(c.req.param('id'));
    // The student must belong to the class in the path, and the id may be sent as a number or a
    // string. An unknown class matches nobody, so it also ends in the 422. Setting the entry
    // afterwards replaces the former leader, and the other routes show the change at once.
    const student = students.find((one) => one.classId === classId && String(one.id) === String(studentId));
    if (!student) return refuse(c, 422, 'This student is not in the class.');
    leaders.set(classId, student.id);
    return ok(c, undefined, 'Class leader assigned');
  });
  api.get('/teacher/students/:id/profile', (c) => {
    const student = find(c);
    if (!student) return refuseUnknown(c);
    // The guardian's group is taken out before the rest is spread flat, because its name would
    // otherwise overwrite the student's.
    const { guardian_information: guardian, ...groups } = recordOf(student);
    const { grade, section } = classes.find(({ id }) => id === student.classId) ?? {};
    // Looks at the latest published exam only. Without one the rank is undefined, so there is
    // neither status nor rank badge.
    const isFirst = historyOf(student).history[0]?.class_rank === 1;
    // The order matters: is_class_leader comes after the spread groups so that its boolean
    // replaces the 1 or 0 that guardians get.
    const profile: Sent<TeacherStudentProfile> = {
      ...groups.basic_information,
      ...groups.personal_information,
      ...groups.academic_information,
      ...groups.medical,
      roll_no: student.roll_no,
      is_class_leader: isLeader(student),
      achiever_status: isFirst ? 'High Achiever' : '',
      badges: [
        ...(isFirst ? [{ id: 'rank', label: 'Class Rank: 1', color: '#F59E0B', bg_color: '#FEF3C7' }] : []),
        ...(isLeader(student) ? [{ id: 'leader', label: 'Class Leader', color: '#EC4899', bg_color: '#FCE7F3' }] : []),
      ],
      class: { grade, section },
      age: 11,
      guardian_name: guardian.name,
      guardian_email: guardian.email,
      guardian_phone: guardian.phone,
      guardian_relationship: guardian.relationship,
    };
    return ok(c, profile);
  });
  api.get('/teacher/students/:id/attendance', (c) => {
    const student = find(c);
    return student ? ok(c, attendanceOf(student)) : refuseUnknown(c);
  });
  api.get('/teacher/students/:id/remarks', (c) => {
    const student = find(c);
    // Nothing has been written about the last student of each class.
    if (!student || student.roll_no === '16') return refuseUnknown(c);
    const about = {
      date: dayOf(daysFrom(now(), -12)),
      teacher_name: teachers[1]?.name,
      subject: teachers[1]?.department,
    };
    const remarks: Sent<StudentRemark>[] = [
      {
        ...about,
        type: 'Positive',
        color: '#10B981',
        category: 'Behaviour',
        title: 'Helps others',
        description: 'Explains the exercises to classmates who were absent.',
      },
      { ...about, type: 'Concern', color: '#EF4444', description: 'Often forgets the exercise book.' },
    ];
    return ok(c, { remarks, total: 2 });
  });
  api.get('/teacher/students/:id/rankings', (c) => {
    const student = find(c);
    if (!student) return refuseUnknown(c);
    const { history, inClass, inGrade } = historyOf(student);
    // The current ranks are those of the newest published exam and stay undefined when there is
    // none.
    return ok(c, {
      current_rankings: {
        class_rank: history[0]?.class_rank,
        grade_rank: history[0]?.grade_rank,
        total_students_in_class: inClass.length,
        total_students_in_grade: inGrade.length,
      },
      exam_history: history,
    });
  });
}

/** The class of a guardian's child, and what the school keeps about the child. */
function addChildrensClasses({ api, people }: SchoolFrame, register: Register) {
  const { classes, students } = people;
  const { classRow, teacherRows, teacherOf, recordOf, historyOf } = register;
  /** A guard before all of these routes has made sure that it is the caller's own child. */
  const childOf = (c: Context) => students.find(({ id }) => String(id) === c.req.param('id')) as Student;
  // Without that guard an unknown id would make childOf return undefined, and reading classId
  // would throw.
  const classOf = (c: Context) => classes.find(({ id }) => id === childOf(c).classId) as SchoolClass;
  const path = '/guardian/students/:id';

  api.get(`${path}/class`, (c) => {
    const schoolClass = classOf(c);
    // Any index will do here, since the two fields taken do not depend on it.
    const { academic_year, student_count } = classRow(schoolClass, 0);
    const name = `${schoolClass.grade} - Section ${schoolClass.section}`;
    const facts: Sent<GuardianClass> = { grade_name: name, academic_year, student_count, class_teacher_photo: '' };
    return ok(c, facts);
  });
  api.get(`${path}/class/details`, (c) => {
    // There is one entry per teacher, so the first teacher's two subjects stay together in one
    // name and the last teacher's missing subject becomes Sports. The teacher is a plain string at
    // even positions and an object with a name at odd ones, so readers must accept both forms.
    const subjects = teacherRows().map(({ id, name, subject = 'Sports' }, index) => ({
      id: subjectIdOf(id),
      name: subject,
      category: index < 5 ? 'Core' : 'Elective',
      teacher: index % 2 ? { name } : name,
    }));
    return ok(c, { subjects });
  });
  // The subject text is split at its comma, which gives the first teacher two entries; the last
  // teacher gets the single entry N/A.
  api.get(`${path}/class/teachers`, (c) =>
    ok(c, {
      class_teacher: { name: teacherOf(classOf(c))?.name, role: '', email: 'teacher@sample.school', photo_url: '' },
      subject_teachers: teacherRows().map(({ id, name, subject = 'N/A' }) => ({
        id,
        name,
        subjects: subject.split(','),
      })),
    }),
  );
  api.get(`${path}/profile/full`, (c) => ok(c, recordOf(childOf(c))));
  api.get(`${path}/profile/rankings`, (c) => {
    const { history } = historyOf(childOf(c));
    // Guardians get 0 as the rank when no exam is published yet, where the teachers' route leaves
    // it undefined.
    const { class_rank: classRank = 0, grade_rank: gradeRank = 0 } = history[0] ?? {};
    return ok(c, { current_class_rank: classRank, current_grade_rank: gradeRank, exam_history: history });
  });
  api.get(`${path}/profile/subject-performance`, (c) => {
    const isGood = Number(childOf(c).roll_no) % 2 === 1;
    return ok(c, {
      subjects: [
        { name: 'Mathematics', grade: 'B+' },
        { name: 'English', grade: isGood ? 'A+' : 'A' },
      ],
    });
  });
}

/**
 * All the routes must receive this same register; with one for each portal, a leader assigned by a
 * teacher would not show up for administrators or guardians.
 */
export function addClasses(frame: SchoolFrame) {
  const register = createRegister(frame);
  addPortalClasses(frame, 'teacher', register);
  addPortalClasses(frame, 'admin', register);
  addTeachersStudents(frame, register);
  addChildrensClasses(frame, register);
}
