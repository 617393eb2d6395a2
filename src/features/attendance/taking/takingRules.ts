import { isSameId } from '@/core/ids';
import type {
  AttendanceClassOption,
  AttendanceStudent,
  StudentAttendanceMark,
  StudentAttendanceMode,
} from '../attendanceTypes';
import type { AttendanceRosterEntry, SelectedLesson, TakeAttendanceParams } from './takingTypes';

/** "2026-03-02" as "02/03/2026". */
export const toDisplayDate = (day: string) => day.split('-').reverse().join('/');

export function toIsoDate(displayDate: string) {
  const parts = displayDate.split('/');
  return parts.length === 3 ? parts.reverse().join('-') : displayDate;
}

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

/** The lesson that the screen opens with: the one asked for, else the one that is going on, else the first of the day. */
export function selectFirst(classes: AttendanceClassOption[], params: TakeAttendanceParams): SelectedLesson {
  const wanted = params.classId
    ? classes.find(({ id }) => isSameId(id, params.classId))
    : classes.find(({ status }) => status === 'ongoing');
  const option = wanted ?? classes[0];
  const lesson = option && selectOption(option);
  return {
    selectedClass: lesson?.selectedClass ?? params.grade ?? '',
    selectedClassId: lesson?.selectedClassId ?? params.classId ?? null,
    selectedPeriodId: params.periodId || (lesson?.selectedPeriodId ?? null),
    selectedPeriodNumber: lesson?.selectedPeriodNumber ?? null,
    selectedPeriodTime: params.time || (lesson?.selectedPeriodTime ?? null),
    selectedClassStatus: params.status || (lesson?.selectedClassStatus ?? null),
  };
}

export const toRosterEntry = ({ id, name, roll_no, avatar, status }: AttendanceStudent): AttendanceRosterEntry => ({
  id,
  name,
  rollNo: roll_no,
  avatar: [...name][0]?.toUpperCase() ?? '',
  avatarUrl: avatar && /^(http|\/)/.test(avatar) ? avatar : null,
  status: status ?? null,
});

export function countMarks(students: AttendanceRosterEntry[]) {
  const stats = { present: 0, absent: 0, leave: 0 };
  for (const { status } of students) if (status) stats[status] += 1;
  return stats;
}

/** The marks as they are sent; a student without one is left out. */
export const toAttendanceMarks = (students: AttendanceRosterEntry[]): StudentAttendanceMark[] =>
  students.flatMap(({ id, status }) => {
    if (!status) return [];
    const mark = { student_id: id, status };
    return status === 'leave' ? { ...mark, remarks: 'Marked as leave by teacher' } : mark;
  });
