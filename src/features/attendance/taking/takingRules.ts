import { isPicture } from '@/components/fullUrl';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type {
  AttendanceClassOption,
  AttendanceRoster,
  AttendanceStudent,
  StudentAttendanceMark,
  StudentAttendanceMode,
  StudentMark,
} from '../attendanceTypes';
import { findMark, STUDENT_MARKS } from '../marks';
import type { AttendanceParams } from '../routes';

/** One student of the chosen lesson. */
export type AttendanceRosterEntry = {
  id: RecordId;
  name: string;
  rollNo: string;
  avatarUrl: string;
  status: StudentMark | null;
};

/** What is known of the lesson that is marked. */
export type Lesson = {
  label: string;
  classId: RecordId;
  periodId: RecordId;
  periodNumber?: number;
  time: string;
  status: string;
};

/** Schools that do not name their mode mark each lesson when their classes have lessons. */
export function resolveMode(status: string, classes: AttendanceClassOption[]): StudentAttendanceMode {
  if (status === 'STU_ATTD_PERIOD_CAMPUS' || status === 'STU_ATTD_1TIME') return status;
  return classes.some((option) => option.current_period_id !== '') ? 'STU_ATTD_PERIOD_CAMPUS' : 'STU_ATTD_1TIME';
}

export const lessonTime = ({ start_time, end_time }: AttendanceClassOption) =>
  start_time && end_time ? `${start_time} - ${end_time}` : '';

export const toLesson = (option: AttendanceClassOption): Lesson => ({
  label: option.period_number === undefined ? option.label : `${option.label} (P${option.period_number})`,
  classId: option.id,
  periodId: option.current_period_id,
  periodNumber: option.period_number,
  time: lessonTime(option),
  status: option.status,
});

const NO_LESSON: Lesson = { label: '', classId: '', periodId: '', time: '', status: '' };

/**
 * The lesson that the screen opens with: of the class asked for, else the one that is going on, else the first of the day.
 * None where that class has no lesson today: another one would be marked in its place.
 */
export function firstLesson(
  classes: AttendanceClassOption[],
  params: NonNullable<AttendanceParams['TakeAttendance']>,
): Lesson {
  const wanted = params.classId ? classes.filter(({ id }) => isSameId(id, params.classId)) : classes;
  if (wanted.length === 0 && classes.length > 0) return NO_LESSON;
  const option = wanted.find(({ status }) => status === 'ongoing') ?? wanted[0];
  const lesson = option ? toLesson(option) : NO_LESSON;
  return {
    ...lesson,
    label: lesson.label || params.grade || '',
    classId: lesson.classId || params.classId || '',
    periodId: params.periodId || lesson.periodId,
    time: params.time || lesson.time,
    status: params.status || lesson.status,
  };
}

/** A lesson with what the newest list says of it: its bell may have rung since it was chosen. */
export function asListed(lesson: Lesson, classes: AttendanceClassOption[]): Lesson {
  const isThis = ({ id, current_period_id: periodId }: AttendanceClassOption) =>
    isSameId(id, lesson.classId) && isSameId(periodId, lesson.periodId);
  return { ...lesson, status: classes.find(isThis)?.status || lesson.status };
}

export const isOnLeave = ({ status }: AttendanceStudent) => /^leave$/i.test(status);

/** The office puts single students on leave, also for lessons that are still to be marked. */
export const isRecorded = ({ students, attendance_exists: exists }: AttendanceRoster) =>
  exists || students.some((student) => !!student.status && !isOnLeave(student));

/** Whether the students of a lesson can be marked now, and if not, why. */
export type TakingStatus = 'open' | 'sending' | 'recorded' | 'upcoming' | 'over' | 'markedOnWeb';

/** Marks that could not be sent in time are still worth more to the school than none. */
export function takingStatus(
  mode: StudentAttendanceMode,
  lesson: Lesson,
  { isRecorded, hasUnsentMarks }: { isRecorded: boolean; hasUnsentMarks: boolean },
): TakingStatus {
  if (mode === 'STU_ATTD_1TIME') return 'markedOnWeb';
  if (isRecorded) return 'recorded';
  if (lesson.status === 'ongoing' || hasUnsentMarks) return 'open';
  return lesson.status === 'completed' ? 'over' : 'upcoming';
}

export const toRosterEntry = ({ id, name, roll_no, avatar, status }: AttendanceStudent): AttendanceRosterEntry => ({
  id,
  name,
  rollNo: roll_no,
  avatarUrl: isPicture(avatar) ? avatar : '',
  status: findMark(STUDENT_MARKS, status)?.name ?? null,
});

/** The marks as they are sent; a student without one is left out. */
export const toAttendanceMarks = (students: AttendanceRosterEntry[]): StudentAttendanceMark[] =>
  students.flatMap(({ id, status }) => {
    if (!status) return [];
    const mark = { student_id: id, status };
    return status === 'leave' ? { ...mark, remarks: 'Marked as leave by teacher' } : mark;
  });
