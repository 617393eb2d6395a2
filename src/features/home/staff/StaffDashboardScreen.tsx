import { useSelfCheckIn } from '@/features/attendance/checkIn/useSelfCheckIn';
import { PendingLeaveRequests } from '@/features/leave/review/PendingLeaveRequests';
import { OFFICE_PENDING } from '@/features/leave/review/pendingLists';
import { usePendingList } from '@/features/leave/review/usePendingList';
import { AttendanceLinks } from '../AttendanceLinks';
import { DashboardPage } from '../DashboardPage';
import { SchoolHeader } from '../SchoolHeader';
import { usePull } from '../usePull';
import { MyAttendanceCard } from './MyAttendanceCard';

/** A home for staff who also decide on leave. No tab shows it yet. */
export function StaffDashboardScreen() {
  const { card, onRefresh } = useSelfCheckIn('staff');
  const students = usePendingList(OFFICE_PENDING.students);
  const teachers = usePendingList(OFFICE_PENDING.teachers);
  const pull = usePull([onRefresh, students.load.refresh, teachers.load.refresh]);
  return (
    <DashboardPage header={<SchoolHeader role="staff" />} {...pull}>
      <MyAttendanceCard {...card} />
      <AttendanceLinks role="staff" />
      <PendingLeaveRequests lists={[students, teachers]} />
    </DashboardPage>
  );
}
