import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type {
  AttendanceClassOption,
  AttendanceStudent,
  StudentAttendanceMark,
  StudentAttendanceMode,
  StudentMark,
} from '../attendanceTypes';
import type { AttendanceParams } from '../routes';

/** One student of the chosen lesson. */
export type AttendanceRosterEntry = {
  id: RecordId;
  name: string;
  rollNo?: string;
  /** The letter that stands in for a picture. */
  avatar: string;
  avatarUrl: string | null;
  status: StudentMark | null;
};

type SelectedLesson = {
  selectedClass: string;
  selectedClassId: RecordId | null;
  selectedPeriodId: RecordId | null;
  selectedPeriodNumber: number | null;
  selectedPeriodTime: string | null;
  selectedClassStatus: string | null;
};

/** Schools that do not name their mode mark each lesson when their classes have lessons. */
export function resolveMode(status: string | undefined, classes: AttendanceClassOption[]): StudentAttendanceMode {
  if (status === 'STU_ATTD_PERIOD_CAMPUS' || status === 'STU_ATTD_1TIME') return status;
  return classes.some((option) => option.current_period_id != null) ? 'STU_ATTD_PERIOD_CAMPUS' : 'STU_ATTD_1TIME';
}

export const lessonTime = ({ start_time, end_time }: AttendanceClassOption) =>
  start_time && end_time ? `${start_time} - ${end_time}` : null;

export const selectOption = (option: AttendanceClassOption): SelectedLesson => ({
  selectedClass: option.period_number == null ? option.label : `${option.label} (P${option.period_number})`,
  selectedClassId: option.id,
  selectedPeriodId: option.current_period_id ?? null,
  selectedPeriodNumber: option.period_number ?? null,
  selectedPeriodTime: lessonTime(option),
  selectedClassStatus: option.status ?? null,
});

const NO_LESSON: SelectedLesson = {
  selectedClass: '',
  selectedClassId: null,
  selectedPeriodId: null,
  selectedPeriodNumber: null,
  selectedPeriodTime: null,
  selectedClassStatus: null,
};

/** The lesson that the screen opens with: the one asked for, else the one that is going on, else the first of the day. */
export function selectFirst(
  classes: AttendanceClassOption[],
  params: NonNullable<AttendanceParams['TakeAttendance']>,
): SelectedLesson {
  const wanted = params.classId
    ? classes.find(({ id }) => isSameId(id, params.classId))
    : classes.find(({ status }) => status === 'ongoing');
  const option = wanted ?? classes[0];
  const lesson = option ? selectOption(option) : NO_LESSON;
  return {
    ...lesson,
    selectedClass: lesson.selectedClass || params.grade || '',
    selectedClassId: lesson.selectedClassId ?? params.classId ?? null,
    selectedPeriodId: params.periodId || lesson.selectedPeriodId,
    selectedPeriodTime: params.time || lesson.selectedPeriodTime,
    selectedClassStatus: params.status || lesson.selectedClassStatus,
  };
}

export const toRosterEntry = ({ id, name, roll_no, avatar, status }: AttendanceStudent): AttendanceRosterEntry => ({
  id,
  name: name ?? '',
  rollNo: roll_no,
  avatar: name?.[0]?.toUpperCase() ?? '',
  avatarUrl: avatar && /^(http|\/)/.test(avatar) ? avatar : null,
  status: status || null,
});

/** The marks as they are sent; a student without one is left out. */
export const toAttendanceMarks = (students: AttendanceRosterEntry[]): StudentAttendanceMark[] =>
  students.flatMap(({ id, status }) => {
    if (!status) return [];
    const mark = { student_id: id, status };
    return status === 'leave' ? { ...mark, remarks: 'Marked as leave by teacher' } : mark;
  });
