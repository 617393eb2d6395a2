import type { SessionUser } from '@/core/session/types';
import { isOwnClass, type WithTeacher } from '@/features/classes/ownClass';

/** The classes of which the user is the class teacher; whoever has none may report on all. */
export function ownClassesOf<Class extends WithTeacher>(classes: Class[], user: SessionUser | null) {
  const own = user ? classes.filter((one) => isOwnClass(one, user)) : [];
  return own.length > 0 ? own : classes;
}
