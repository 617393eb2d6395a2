import type { RecordId } from '@/core/session/types';
import { DARK, defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { AttendanceScreen } from './guardian/AttendanceScreen';
import { AttendanceHistoryScreen } from './history/AttendanceHistoryScreen';
import { AttendanceHistorySelectionScreen } from './history/AttendanceHistorySelectionScreen';
import { ClassAttendanceHistoryScreen } from './history/ClassAttendanceHistoryScreen';
import { StaffMyAttendanceHistoryScreen, TeacherAttendanceHistoryScreen } from './ownHistory/OwnHistoryScreen';
import {
  AdminStaffAttendanceScreen,
  AdminTeacherAttendanceScreen,
  StaffTeacherAttendanceScreen,
  StaffViewAttendanceScreen,
} from './rosters/PersonnelRosterScreen';
import { StaffStudentAttendanceScreen } from './rosters/StaffStudentAttendanceScreen';
import {
  AdminStudentAttendanceClassListScreen,
  StaffStudentAttendanceClassListScreen,
} from './rosters/StudentRostersScreen';
import { TakeAttendanceScreen } from './taking/TakeAttendanceScreen';

export type AttendanceParams = {
  /** Whatever is missing comes from the list of today's classes. `date` is written as it is shown: "02/03/2026". */
  TakeAttendance:
    | { grade?: string; date?: string; classId?: RecordId; periodId?: RecordId; status?: string; time?: string }
    | undefined;
  AttendanceHistorySelection: undefined;
  AttendanceHistory: undefined;
  ClassAttendanceHistory: { classId?: RecordId } | undefined;

  TeacherAttendanceHistory: undefined;
  StaffMyAttendanceHistory: undefined;

  StaffStudentAttendanceClassList: undefined;
  AdminStudentAttendanceClassList: undefined;
  /** Opened by notifications. */
  StaffStudentAttendance: { classId?: RecordId; className?: string } | undefined;
  StaffTeacherAttendance: undefined;
  StaffViewAttendance: undefined;
  AdminTeacherAttendance: undefined;
  AdminViewAttendance: undefined;

  Attendance: undefined;
};

export const attendanceRoutes = defineRoutes<AttendanceParams>({
  // Teachers mark a lesson and look back on their lessons.
  TakeAttendance: { getComponent: () => TakeAttendanceScreen, cardColor: LIGHT_BLUE },
  AttendanceHistorySelection: { getComponent: () => AttendanceHistorySelectionScreen, cardColor: LIGHT_BLUE },
  AttendanceHistory: { getComponent: () => AttendanceHistoryScreen, cardColor: LIGHT_BLUE },
  ClassAttendanceHistory: { getComponent: () => ClassAttendanceHistoryScreen, cardColor: '#F5F3FF' },

  // Teachers and office staff look back on their own days.
  TeacherAttendanceHistory: { getComponent: () => TeacherAttendanceHistoryScreen, cardColor: DARK },
  StaffMyAttendanceHistory: { getComponent: () => StaffMyAttendanceHistoryScreen, cardColor: DARK },

  // The office and administrators see who is here today, and mark students.
  StaffStudentAttendanceClassList: { getComponent: () => StaffStudentAttendanceClassListScreen, cardColor: DARK },
  AdminStudentAttendanceClassList: { getComponent: () => AdminStudentAttendanceClassListScreen, cardColor: DARK },
  StaffStudentAttendance: {
    getComponent: () => StaffStudentAttendanceScreen,
    getId: (params) => String(params?.classId ?? ''),
    cardColor: DARK,
  },
  StaffTeacherAttendance: { getComponent: () => StaffTeacherAttendanceScreen, cardColor: DARK },
  StaffViewAttendance: { getComponent: () => StaffViewAttendanceScreen, cardColor: DARK },
  AdminTeacherAttendance: { getComponent: () => AdminTeacherAttendanceScreen, cardColor: DARK },
  AdminViewAttendance: { getComponent: () => AdminStaffAttendanceScreen, cardColor: DARK },

  // A guardian follows the chosen child.
  Attendance: { getComponent: () => AttendanceScreen, cardColor: LIGHT_BLUE },
});
