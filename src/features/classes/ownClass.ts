import { isSameId } from '@/core/session/ids';
import type { RecordId, SessionUser } from '@/core/session/types';

const plainName = (name: string | null | undefined) => name?.trim().toLowerCase();

export type WithTeacher = { class_teacher_id?: RecordId | null; class_teacher?: string | null };

/** Whether the user is the class's teacher. Two teachers can have one name, so it only counts where an id is missing. */
export function isOwnClass({ class_teacher_id: teacherId, class_teacher: teacher }: WithTeacher, user: SessionUser) {
  if (teacherId && user.id) return isSameId(teacherId, user.id);
  return !!plainName(teacher) && plainName(teacher) === plainName(user.name);
}
