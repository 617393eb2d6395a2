import { isSameId } from '@/core/session/ids';
import type { SessionUser } from '@/core/session/types';
import type { ClassSummary } from './classTypes';

const plainName = (name: string | null | undefined) => name?.trim().toLowerCase();

/** Whether the user is the class's teacher. Two teachers can have one name, so it only counts where an id is missing. */
export function isOwnClass({ class_teacher_id: teacherId, class_teacher: teacher }: ClassSummary, user: SessionUser) {
  if (teacherId && user.id) return isSameId(teacherId, user.id);
  return !!plainName(teacher) && plainName(teacher) === plainName(user.name);
}
