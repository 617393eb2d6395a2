import { soon } from '@/core/http/soon';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useToday } from '@/dates/useToday';
import { useSelfCheckIn } from '@/features/attendance/checkIn/useSelfCheckIn';
import { TEACHER_PENDING } from '@/features/leave/review/pendingLists';
import { usePendingList } from '@/features/leave/review/usePendingList';
import { usePull } from '../usePull';
import { teacherService } from './teacherService';
import { useSignedInTeacher } from './useSignedInTeacher';

const getTodayClasses = () => soon(teacherService.getTodayClasses());

/** The teacher's day: who they are, the check-in and the lessons. */
export function useDashboardScreen() {
  const teacher = useSignedInTeacher();
  const checkIn = useSelfCheckIn('teacher', teacher.canCheckIn === true);
  // On return another lesson may be going on.
  const classes = useKeyedLoad(useToday(), getTodayClasses, { refreshesOnReturn: true });
  const pendingLeave = usePendingList(TEACHER_PENDING);
  const pull = usePull([checkIn.onRefresh, classes.refresh, pendingLeave.load.refresh]);
  return { ...teacher, attendanceState: checkIn.card, classes, pendingLeave, pull };
}
