import { toShortClockTime } from '@/features/attendance/checkIn/checkInTimes';
import { TeacherAttendanceCard } from '@/features/attendance/checkIn/TeacherAttendanceCard';
import { useSelfCheckIn } from '@/features/attendance/checkIn/useSelfCheckIn';
import { PendingLeaveSections } from '@/features/leave/review/PendingLeaveSections';
import { OFFICE_PENDING } from '@/features/leave/review/pendingLists';
import { usePendingList } from '@/features/leave/review/usePendingList';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { AttendanceCards } from '../AttendanceCards';
import { DashboardPage } from '../DashboardPage';
import { SchoolHeader } from '../SchoolHeader';
import { usePull } from '../usePull';

/** A home for staff who also decide on leave. No tab shows it yet. */
export function StaffDashboardScreen() {
  const { t } = useAppTranslation();
  const { card, onRefresh } = useSelfCheckIn('staff');
  const students = usePendingList(OFFICE_PENDING.students);
  const teachers = usePendingList(OFFICE_PENDING.teachers);
  const pull = usePull([onRefresh, students.load.refresh, teachers.load.refresh]);
  return (
    <DashboardPage header={<SchoolHeader role="staff" />} {...pull}>
      <TeacherAttendanceCard
        {...card}
        title={t('staff.dashboard.myAttendanceCheckInOut')}
        checkInTimeDisplayOverride={toShortClockTime(card.checkInAt)}
        checkOutTimeDisplayOverride={toShortClockTime(card.checkOutAt)}
      />
      <AttendanceCards role="staff" />
      <PendingLeaveSections lists={[students, teachers]} />
    </DashboardPage>
  );
}
