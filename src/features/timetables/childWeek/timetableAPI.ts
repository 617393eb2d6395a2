import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { Schedule } from './childTimetable';

export const timetableAPI = {
  async getTimetable(studentId: RecordId): Promise<ApiResponse<{ schedule?: Schedule }>> {
    return (await client.get(apiPath`/guardian/students/${studentId}/timetable`)).data;
  },
};
