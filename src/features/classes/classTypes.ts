import { field, flagOf, idOf, numberOf, record, requiredRows, textOf, type ValueOf } from '@/core/reading/readers';
import { hexColorOf } from './shared/classColors';

/** One of the school's classes. */
const readClassSummary = record({
  id: idOf,
  grade: textOf,
  section: textOf,
  room: textOf,
  student_count: numberOf,
  class_teacher: textOf,
  /** The class teacher's id as a user. */
  class_teacher_id: idOf,
  academic_year: textOf,
  grade_color: hexColorOf,
  /** Only administrators get it. */
  grade_bg_color: textOf,
});
export type ClassSummary = ValueOf<typeof readClassSummary>;

export const readClassList = record({
  classes: requiredRows(readClassSummary),
  total_classes: numberOf,
  total_students: numberOf,
});
export type ClassList = ValueOf<typeof readClassList>;

/** One entry of a class's roster. */
const readClassStudent = record({
  id: idOf,
  name: textOf,
  roll_no: textOf,
  gender: textOf,
  attendance_percentage: numberOf,
  /** The address of a picture, or no more than the student's initials. */
  avatar: textOf,
  /** Only administrators get it. */
  is_class_leader: flagOf,
});
export type ClassStudent = ValueOf<typeof readClassStudent>;

export const readClassRoster = record({ students: requiredRows(readClassStudent), class_leader_id: idOf });
export type ClassRoster = ValueOf<typeof readClassRoster>;

const readClassTeacher = record({
  name: textOf,
  /** Several are separated by commas. */
  subject: textOf,
  avatar: textOf,
  periods_per_week: textOf,
  icon_bg: textOf,
  icon_color: hexColorOf,
});
export type ClassTeacher = ValueOf<typeof readClassTeacher>;
export const readClassTeachers = field('teachers', requiredRows(readClassTeacher));

const readClassExam = record({ id: idOf, name: textOf, type: textOf });
export type ClassExam = ValueOf<typeof readClassExam>;
export const readClassExams = field('exams', requiredRows(readClassExam));

const readClassRanking = record({
  name: textOf,
  roll_no: textOf,
  score: numberOf,
  total_score: numberOf,
  percentage: numberOf,
  rank: numberOf,
});
export type ClassRanking = ValueOf<typeof readClassRanking>;
export const readClassRankings = record({ exam: readClassExam, rankings: requiredRows(readClassRanking) });

/** What teachers ask each other to switch in a class's timetable. */
export const readSwitchRequests = record({
  outgoing_requests: requiredRows((sent) => sent),
  incoming_requests: requiredRows((sent) => sent),
});

/** A class as the routes take it. Notifications bring it too, often with less. */
export const readClassCard = record({
  id: idOf,
  grade: textOf,
  section: textOf,
  room: textOf,
  studentCount: numberOf,
  classTeacher: textOf,
  academicYear: textOf,
  gradeColor: hexColorOf,
  gradeBgColor: textOf,
});
export type ClassCard = ValueOf<typeof readClassCard>;

/** A student as the routes take one. */
export const readStudentCard = record({
  id: idOf,
  name: textOf,
  rollNo: textOf,
  avatar: textOf,
  avatarUrl: textOf,
});
export type StudentCard = ValueOf<typeof readStudentCard>;
