import { isSameId } from '@/core/session/ids';
import type { RecordId, SelectedStudent } from '@/core/session/types';

/** A child as a picker shows it. */
export type StudentOption = {
  id: RecordId;
  name: string;
  /** The grade, with the section if there is one. */
  grade: string;
  rollNo: string;
  profileImage?: string;
  isSelected: boolean;
};

export const toStudentOption = (child: SelectedStudent, selectedId?: RecordId): StudentOption => ({
  id: child.id,
  name: child.name ?? '',
  grade: [child.grade, child.section].filter((text) => text && text !== 'N/A').join(' '),
  rollNo: child.student_id ?? '',
  profileImage: child.profile_image,
  isSelected: isSameId(child.id, selectedId),
});
