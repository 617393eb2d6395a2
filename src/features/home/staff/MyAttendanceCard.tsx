import { toShortClockTime } from '@/features/attendance/checkIn/checkInTimes';
import { TeacherAttendanceCard } from '@/features/attendance/checkIn/TeacherAttendanceCard';
import type { SelfCheckInState } from '@/features/attendance/checkIn/useSelfCheckIn';
import { useAppTranslation } from '@/i18n/useAppTranslation';

/** The check-in card with the words of the staff, and times such as "8:05 AM". */
export function MyAttendanceCard(state: SelfCheckInState) {
  const { t } = useAppTranslation();
  return (
    <TeacherAttendanceCard
      {...state}
      title={t('staff.dashboard.myAttendanceCheckInOut')}
      checkInTimeDisplayOverride={toShortClockTime(state.checkInAt)}
      checkOutTimeDisplayOverride={toShortClockTime(state.checkOutAt)}
    />
  );
}
