import { PendingLeaveRequests } from '@/features/leave/review/PendingLeaveRequests';
import { ADMIN_PENDING } from '@/features/leave/review/pendingLists';
import { usePendingList } from '@/features/leave/review/usePendingList';
import { AttendanceLinks } from '../AttendanceLinks';
import { DashboardPage } from '../DashboardPage';
import { SchoolHeader } from '../SchoolHeader';
import { usePull } from '../usePull';

/** The administrator's home: the ways to everybody's attendance, and what waits for a decision. */
export function AdminDashboardScreen() {
  const students = usePendingList(ADMIN_PENDING.students);
  const teachers = usePendingList(ADMIN_PENDING.teachers);
  const staff = usePendingList(ADMIN_PENDING.staff);
  const pull = usePull([students.load.refresh, teachers.load.refresh, staff.load.refresh]);
  return (
    <DashboardPage header={<SchoolHeader role="admin" />} {...pull}>
      <AttendanceLinks role="admin" />
      <PendingLeaveRequests lists={[students, teachers, staff]} />
    </DashboardPage>
  );
}
