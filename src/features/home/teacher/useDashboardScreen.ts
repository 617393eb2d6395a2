import { useState } from 'react';
import { dataOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useToday } from '@/dates/useToday';
import { useSelfCheckIn } from '@/features/attendance/checkIn/useSelfCheckIn';
import { usePull } from '../usePull';
import { teacherService } from './teacherService';
import { useSignedInTeacher } from './useSignedInTeacher';

const getTodayClasses = () => dataOf(teacherService.getTodayClasses());

/** The teacher's day: who they are, the check-in and the lessons. */
export function useDashboardScreen() {
  const teacher = useSignedInTeacher();
  const checkIn = useSelfCheckIn('teacher', teacher.canCheckIn === true);
  // On return another lesson may be going on.
  const classes = useKeyedLoad(useToday(), getTodayClasses, { refreshesOnReturn: true });
  const [refreshKey, setRefreshKey] = useState(0);

  const pull = usePull([checkIn.onRefresh, classes.refresh]);
  return {
    ...teacher,
    attendanceState: checkIn.card,
    classes,
    /** Rises with each pull, for the parts of the page that load by themselves. */
    refreshKey,
    refreshing: pull.refreshing,
    onRefresh() {
      setRefreshKey((count) => count + 1);
      return pull.onRefresh();
    },
  };
}
