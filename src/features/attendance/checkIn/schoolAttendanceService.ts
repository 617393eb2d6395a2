import { ask } from '@/core/http/ask';
import { readAttendanceLocations } from './attendanceLocations';

export const schoolAttendanceService = {
  /** Where the school's people may check in. */
  getSchoolAttendanceData: () => ask('/school/attendance/data', readAttendanceLocations),
};
