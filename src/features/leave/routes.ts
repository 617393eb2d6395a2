import { comingSoon } from '@/navigation/comingSoon';
import { DARK, defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';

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
  LeaveRequest: comingSoon('academic.leaveRequest', LIGHT_BLUE),
  StudentLeaveRequests: comingSoon('utilities.studentLeaveRequests', LIGHT_BLUE),
  MyLeaveRequest: comingSoon('utilities.myLeaveRequest', '#000000'),
  StaffStudentLeaveRequests: comingSoon('utilities.studentLeaveRequests', DARK),
  StaffTeacherLeaveRequests: comingSoon('utilities.teacherLeaveRequests', DARK),
  StaffMyLeaveRequest: comingSoon('utilities.myLeaveRequest', DARK),
  AdminStudentLeaveRequests: comingSoon('utilities.studentLeaveRequests', DARK),
  AdminTeacherLeaveRequests: comingSoon('utilities.teacherLeaveRequests', DARK),
  AdminStaffLeaveRequests: comingSoon('utilities.staffLeaveRequests', DARK),
});
