import { useNavigation } from '@react-navigation/native';
import { getUserData } from '@/core/account/session';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { classService } from '@/features/classes/classService';
import { isOwnClass } from '@/features/classes/ownClass';

async function findOwnClassId() {
  const user = await getUserData();
  if (!user) return null;
  const { success, data } = await classService.getClasses();
  const classes = (success && data?.classes) || [];
  return classes.find((schoolClass) => isOwnClass(schoolClass, user))?.id ?? null;
}

/** Which histories the teacher can open: that of a class only as its class teacher. */
export function useAttendanceHistorySelection() {
  const navigation = useNavigation();
  const { data: classId, status } = useKeyedLoad('own class', findOwnClassId);
  return {
    loading: status === 'loading',
    isClassTeacher: !!classId,
    handlePersonalHistory: () => navigation.navigate('AttendanceHistory'),
    handleClassHistory: () => classId && navigation.navigate('ClassAttendanceHistory', { classId }),
  };
}
