import { apiPath } from '@/core/http/client';
import type { RecordId } from '@/core/session/types';
import { getOr } from '@/features/classes/shared/requests';
import type { ClassTimetable } from './classTimetable';

const NOTHING: ClassTimetable = { timetable: [] };

/** The week of a class, for teachers and for administrators. */
export const classTimetableService = {
  getForTeacher: (classId: RecordId) => getOr(NOTHING, apiPath`/teacher/classes/${classId}/timetable`),
  getForAdmin: (classId: RecordId) => getOr(NOTHING, apiPath`/admin/classes/${classId}/timetable`),
};
