import { useNavigation } from '@react-navigation/native';
import { getUserData } from '@/core/account/session';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { classService } from '@/features/classes/classService';
import { isOwnClass } from '@/features/classes/ownClass';

export async function findOwnClassId() {
  const user = await getUserData();
  if (!user) return null;
  const { classes } = await classService.getClasses();
  return classes.find((schoolClass) => isOwnClass(schoolClass, user))?.id ?? null;
}

/** Which histories the teacher can open: that of a class only as its class teacher. */
export function useAttendanceHistorySelection() {
  const navigation = useNavigation();
  const { data: classId, status, hasFailed, reload } = useKeyedLoad('own class', findOwnClassId);
  return {
    isLoading: status === 'loading',
    hasFailed,
    reload,
    openOwnHistory: () => navigation.navigate('AttendanceHistory'),
    openClassHistory: classId ? () => navigation.navigate('ClassAttendanceHistory', { classId }) : undefined,
  };
}
