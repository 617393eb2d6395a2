import { client } from '../http/client';
import type { ApiResponse, RecordId, SelectedStudent } from '../session/types';

export const guardianAPI = {
  async getStudents(): Promise<ApiResponse<SelectedStudent[]>> {
    const { data } = await client.get('/guardian/students');
    return data;
  },

  async switchStudent(studentId: RecordId): Promise<ApiResponse> {
    const { data } = await client.post('/guardian/students/switch', { student_id: studentId });
    return data;
  },

  async getProfile(): Promise<ApiResponse> {
    const { data } = await client.get('/auth/profile');
    return data;
  },
};
