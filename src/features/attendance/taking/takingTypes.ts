import type { RecordId } from '@/core/types';
import type { StudentMark } from '../attendanceTypes';

/** One student of the chosen lesson. */
export type AttendanceRosterEntry = {
  id: RecordId;
  name: string;
  rollNo?: string;
  /** The letter that stands in for a picture. */
  avatar: string;
  /** The address of a picture, or a path on the school's server. */
  avatarUrl: string | null;
  status: StudentMark | null;
};

/** Who may open the screen can name a lesson; whatever is missing comes from the list of today's classes. */
export type TakeAttendanceParams = {
  grade?: string;
  /** As it is shown: "02/03/2026". */
  date?: string;
  classId?: RecordId;
  periodId?: RecordId;
  status?: string;
  time?: string;
};

export type SelectedLesson = {
  selectedClass: string;
  selectedClassId: RecordId | null;
  selectedPeriodId: RecordId | null;
  selectedPeriodNumber: number | null;
  selectedPeriodTime: string | null;
  selectedClassStatus: string | null;
};
