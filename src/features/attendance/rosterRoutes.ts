import type { RecordId } from '@/core/types';
import { defineRoutes } from '@/navigation/defineRoutes';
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

export type RosterParams = {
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
};

const DARK = '#121212';

/** The rosters of the office and of administrators, and everybody's own days. */
export const rosterRoutes = defineRoutes<RosterParams>({
  TeacherAttendanceHistory: { getComponent: () => TeacherAttendanceHistoryScreen, cardColor: DARK },
  StaffMyAttendanceHistory: { getComponent: () => StaffMyAttendanceHistoryScreen, cardColor: DARK },
  StaffStudentAttendanceClassList: { getComponent: () => StaffStudentAttendanceClassListScreen, cardColor: DARK },
  AdminStudentAttendanceClassList: { getComponent: () => AdminStudentAttendanceClassListScreen, cardColor: DARK },
  StaffStudentAttendance: { getComponent: () => StaffStudentAttendanceScreen, cardColor: DARK },
  StaffTeacherAttendance: { getComponent: () => StaffTeacherAttendanceScreen, cardColor: DARK },
  StaffViewAttendance: { getComponent: () => StaffViewAttendanceScreen, cardColor: DARK },
  AdminTeacherAttendance: { getComponent: () => AdminTeacherAttendanceScreen, cardColor: DARK },
  AdminViewAttendance: { getComponent: () => AdminStaffAttendanceScreen, cardColor: DARK },
});
