import { StaffPortalTabHeader } from '@/components/StaffPortalTabHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { toShortClockTime } from '../attendance/checkIn/checkInTimes';
import { TeacherAttendanceCard } from '../attendance/checkIn/TeacherAttendanceCard';
import { useSelfCheckIn } from '../attendance/checkIn/useSelfCheckIn';
import { DashboardPage } from './DashboardPage';

/** The home of the school's staff. */
export function StaffPortalDashboardScreen() {
  const { t } = useAppTranslation();
  const { card, refreshing, onRefresh } = useSelfCheckIn('staff');
  return (
    <DashboardPage
      header={<StaffPortalTabHeader title={t('common.dashboard')} />}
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
