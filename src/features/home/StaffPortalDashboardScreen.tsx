import { toShortClockTime } from '@/features/attendance/checkIn/checkInTimes';
import { TeacherAttendanceCard } from '@/features/attendance/checkIn/TeacherAttendanceCard';
import { useSelfCheckIn } from '@/features/attendance/checkIn/useSelfCheckIn';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { DashboardPage } from './DashboardPage';
import { SchoolHeader } from './SchoolHeader';

/** The home of the school's staff. */
export function StaffPortalDashboardScreen() {
  const { t } = useAppTranslation();
  const { card, refreshing, onRefresh } = useSelfCheckIn('staff');
  return (
    <DashboardPage
      header={<SchoolHeader role="staff" hasAvatar={false} />}
      refreshing={refreshing}
      onRefresh={onRefresh}
    >
      <TeacherAttendanceCard
        {...card}
        title={t('staff.dashboard.myAttendanceCheckInOut')}
        checkInTimeDisplayOverride={toShortClockTime(card.checkInAt)}
        checkOutTimeDisplayOverride={toShortClockTime(card.checkOutAt)}
      />
    </DashboardPage>
  );
}
