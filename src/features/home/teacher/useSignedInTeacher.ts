import { useEffect, useState } from 'react';
import { getUserData } from '@/core/account/session';
import { useProfile } from '@/core/account/useProfile';
import type { SessionUser } from '@/core/session/types';
import { canUseLocationBasedTeacherAttendance } from '@/features/attendance/checkIn/teacherType';

/** Who the home belongs to, and whether they check in for the day: undefined until it is known. */
export function useSignedInTeacher() {
  const { profile, school, isLoading } = useProfile();
  const [sessionUser, setSessionUser] = useState<SessionUser | null>(null);
  useEffect(() => {
    void getUserData().then(setSessionUser);
  }, []);

  const user = profile ?? sessionUser;
  const isKnown = !!user || !isLoading;
  return { user, school, canCheckIn: isKnown ? canUseLocationBasedTeacherAttendance(user?.teacher_type) : undefined };
}
