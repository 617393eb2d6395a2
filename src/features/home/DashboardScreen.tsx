import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { LoadingView } from '@/components/LoadingView';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { TeacherAttendanceCard } from '@/features/attendance/checkIn/TeacherAttendanceCard';
import { useSelfCheckIn } from '@/features/attendance/checkIn/useSelfCheckIn';
import { PendingLeaveRequests } from '@/features/leave/review/PendingLeaveRequests';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { DashboardPage } from './DashboardPage';
import { useCanCheckIn } from './useCanCheckIn';

/** The teacher's home. */
export function DashboardScreen() {
  const { t } = useAppTranslation();
  const { navigate } = useNavigation();
  const canCheckIn = useCanCheckIn();
  const { card, refreshing, onRefresh } = useSelfCheckIn('teacher', canCheckIn === true);
  const [pullCount, setPullCount] = useState(0);
  const refresh = () => {
    setPullCount((count) => count + 1);
    return onRefresh();
  };

  return (
    <DashboardPage
      header={<TabScreenHeader title={t('common.dashboard')} userRole="teacher" />}
      refreshing={refreshing}
      onRefresh={refresh}
    >
      {canCheckIn === undefined ? (
        <LoadingView />
      ) : (
        <>
          {canCheckIn ? <TeacherAttendanceCard {...card} /> : null}
          <PendingLeaveRequests refreshKey={pullCount} onViewAll={() => navigate('StudentLeaveRequests')} />
        </>
      )}
    </DashboardPage>
  );
}
