import { LoadingView } from '@/components/LoadingView';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { TeacherAttendanceCard } from '@/features/attendance/checkIn/TeacherAttendanceCard';
import { useSelfCheckIn } from '@/features/attendance/checkIn/useSelfCheckIn';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ComingSoonScreen } from '@/navigation/ComingSoonScreen';
import { DashboardPage } from './DashboardPage';
import { useCanCheckIn } from './useCanCheckIn';

/** The teacher's home. */
export function DashboardScreen() {
  const { t } = useAppTranslation();
  const canCheckIn = useCanCheckIn();
  const { card, refreshing, onRefresh } = useSelfCheckIn('teacher', canCheckIn === true);
  const header = <TabScreenHeader title={t('common.dashboard')} userRole="teacher" />;

  if (canCheckIn === false) return <ComingSoonScreen header={header} />;
  return (
    <DashboardPage header={header} refreshing={refreshing} onRefresh={onRefresh}>
      {canCheckIn ? <TeacherAttendanceCard {...card} /> : <LoadingView />}
    </DashboardPage>
  );
}
