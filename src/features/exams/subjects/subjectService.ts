import { client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';

type SubjectClass = { id: RecordId; name?: string; grade?: string };

/** One of the subjects that a teacher teaches. */
export type TeacherSubject = {
  id: RecordId;
  name?: string;
  category?: string;
  grade_name?: string;
  classes?: SubjectClass[];
};

export const subjectService = {
  async getSubjects(): Promise<ApiResponse<{ subjects?: TeacherSubject[] }>> {
    const { data } = await client.get('/teacher/subjects');
    return data;
  },
};
