import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { LoadingView } from '@/components/LoadingView';
import { TeacherAttendanceCard } from '@/features/attendance/checkIn/TeacherAttendanceCard';
import { useSelfCheckIn } from '@/features/attendance/checkIn/useSelfCheckIn';
import { PendingLeaveRequests } from '@/features/leave/review/PendingLeaveRequests';
import { DashboardPage } from './DashboardPage';
import { SchoolHeader } from './SchoolHeader';
import { useCanCheckIn } from './useCanCheckIn';

/** The teacher's home. */
export function DashboardScreen() {
  const { navigate } = useNavigation();
  const canCheckIn = useCanCheckIn();
  const { card, refreshing, onRefresh } = useSelfCheckIn('teacher', canCheckIn === true);
  const [pullCount, setPullCount] = useState(0);
  const refresh = () => {
    setPullCount((count) => count + 1);
    return onRefresh();
  };

  return (
    <DashboardPage header={<SchoolHeader role="teacher" />} refreshing={refreshing} onRefresh={refresh}>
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
