import { apiPath } from '@/core/http/client';
import type { RecordId } from '@/core/session/types';
import { get } from '../shared/requests';

export type GuardianClass = {
  grade_name?: string;
  academic_year?: string;
  student_count?: number;
  class_teacher_photo?: string | null;
};

export type GuardianClassDetails = {
  subjects?: { id?: RecordId; name?: string; category?: string; teacher?: string | { name?: string } | null }[];
};

export type GuardianClassTeachers = {
  class_teacher?: { name?: string; role?: string; photo_url?: string | null; photo?: string | null } | null;
  subject_teachers?: { id?: RecordId; name?: string; subjects?: string[] }[];
};

/** The class of a guardian's child. */
export const classAPI = {
  getClassInfo: (childId: RecordId) => get<GuardianClass>(apiPath`/guardian/students/${childId}/class`),
  getClassDetails: (childId: RecordId) =>
    get<GuardianClassDetails>(apiPath`/guardian/students/${childId}/class/details`),
  getClassTeachers: (childId: RecordId) =>
    get<GuardianClassTeachers>(apiPath`/guardian/students/${childId}/class/teachers`),
};
