import { useEffect, useState } from 'react';
import { getUserData } from '@/core/account/session';
import { useProfile } from '@/core/account/useProfile';
import type { SessionUser } from '@/core/session/types';
import { canUseLocationBasedTeacherAttendance } from '@/features/attendance/checkIn/teacherType';

/** Whether the signed-in teacher checks in for the day; undefined until it is known. */
export function useCanCheckIn(): boolean | undefined {
  const { profile, isLoading } = useProfile();
  const [sessionUser, setSessionUser] = useState<SessionUser | null>(null);
  useEffect(() => {
    void getUserData().then(setSessionUser);
  }, []);

  if (!profile && isLoading) return undefined;
  return canUseLocationBasedTeacherAttendance((profile ?? sessionUser)?.teacher_type);
}
