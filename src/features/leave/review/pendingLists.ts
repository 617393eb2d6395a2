import type { LeaveParams } from '../routes';
import type { ContextFields } from './dashboardLeaveItem';
import { REVIEW_PORTALS } from './reviewPortals';
import type { DecisionPortal } from './useLeaveDecision';

/** One list of waiting requests on somebody's home. */
export type PendingList = DecisionPortal & {
  titleKey: string;
  remarkScope: string;
  contextFields: ContextFields;
  /** Where all its requests are. */
  route: keyof LeaveParams;
};

const { teacherStudents, adminStudents, adminTeachers, adminStaff, staffStudents, staffTeachers } = REVIEW_PORTALS;

export const TEACHER_PENDING: PendingList = {
  ...teacherStudents,
  titleKey: 'teacher.pendingLeaveRequests',
  contextFields: ['grade'],
  route: 'StudentLeaveRequests',
  isBrief: true,
};

const ofAdmin = { success: 'serverText', contextFields: ['context_label', 'grade', 'department'] } as const;
export const ADMIN_PENDING = {
  students: { ...adminStudents, ...ofAdmin, route: 'AdminStudentLeaveRequests' },
  teachers: { ...adminTeachers, ...ofAdmin, route: 'AdminTeacherLeaveRequests' },
  staff: { ...adminStaff, ...ofAdmin, remarkScope: adminTeachers.remarkScope, route: 'AdminStaffLeaveRequests' },
} satisfies Record<string, PendingList>;

const ofOffice = { contextFields: ['grade', 'user_type'] } as const;
export const OFFICE_PENDING = {
  students: { ...staffStudents, ...ofOffice, route: 'StaffStudentLeaveRequests' },
  teachers: { ...staffTeachers, ...ofOffice, route: 'StaffTeacherLeaveRequests' },
} satisfies Record<string, PendingList>;
