import { DARK, defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { LeaveRequestScreen } from './guardian/LeaveRequestScreen';
import { MyLeaveRequestScreen, StaffMyLeaveRequestScreen } from './own/OwnLeaveScreen';
import {
  AdminStaffLeaveRequestsScreen,
  AdminStudentLeaveRequestsScreen,
  AdminTeacherLeaveRequestsScreen,
  StaffStudentLeaveRequestsScreen,
  StaffTeacherLeaveRequestsScreen,
  StudentLeaveRequestsScreen,
} from './review/LeaveReviewScreen';

export type LeaveParams = {
  LeaveRequest: undefined;
  StudentLeaveRequests: undefined;
  MyLeaveRequest: undefined;
  StaffStudentLeaveRequests: undefined;
  StaffTeacherLeaveRequests: undefined;
  StaffMyLeaveRequest: undefined;
  AdminStudentLeaveRequests: undefined;
  AdminTeacherLeaveRequests: undefined;
  AdminStaffLeaveRequests: undefined;
};

export const leaveRoutes = defineRoutes<LeaveParams>({
  LeaveRequest: { getComponent: () => LeaveRequestScreen, cardColor: LIGHT_BLUE },
  StudentLeaveRequests: { getComponent: () => StudentLeaveRequestsScreen, cardColor: LIGHT_BLUE },
  MyLeaveRequest: { getComponent: () => MyLeaveRequestScreen, cardColor: '#000000' },
  StaffStudentLeaveRequests: { getComponent: () => StaffStudentLeaveRequestsScreen, cardColor: DARK },
  StaffTeacherLeaveRequests: { getComponent: () => StaffTeacherLeaveRequestsScreen, cardColor: DARK },
  StaffMyLeaveRequest: { getComponent: () => StaffMyLeaveRequestScreen, cardColor: DARK },
  AdminStudentLeaveRequests: { getComponent: () => AdminStudentLeaveRequestsScreen, cardColor: DARK },
  AdminTeacherLeaveRequests: { getComponent: () => AdminTeacherLeaveRequestsScreen, cardColor: DARK },
  AdminStaffLeaveRequests: { getComponent: () => AdminStaffLeaveRequestsScreen, cardColor: DARK },
});
