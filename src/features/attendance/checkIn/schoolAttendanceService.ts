import { client } from '@/core/http/client';
import type { ApiResponse } from '@/core/session/types';
import type { SchoolAttendanceData } from './attendanceLocations';

export const schoolAttendanceService = {
  /** Where the school's people may check in. */
  async getSchoolAttendanceData(): Promise<ApiResponse<SchoolAttendanceData>> {
    const { data } = await client.get('/school/attendance/data');
    return data;
  },
};
