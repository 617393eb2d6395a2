import { isAxiosError } from 'axios';
import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { ClassStudent, ClassSummary } from './classTypes';

type ClassList = { classes?: ClassSummary[]; total_classes?: number; total_students?: number };
type ClassRoster = { students?: ClassStudent[] };

/** Where there is nothing yet, the server answers with 404. */
async function getOr<Data>(nothing: Data, path: string): Promise<ApiResponse<Data>> {
  try {
    return (await client.get(path)).data;
  } catch (error) {
    if (!isAxiosError(error) || error.response?.status !== 404) throw error;
    return { success: true, data: nothing };
  }
}

export const classService = {
  getClasses: () => getOr<ClassList>({ classes: [], total_classes: 0, total_students: 0 }, '/teacher/classes'),

  getClassStudents: (classId: RecordId) =>
    getOr<ClassRoster>({ students: [] }, apiPath`/teacher/classes/${classId}/students`),
};
