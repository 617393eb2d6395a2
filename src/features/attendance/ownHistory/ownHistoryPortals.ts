import type { Month } from '@/dates/calendar';
import { attendanceService } from '../attendanceService';
import type { DailyAttendanceRecord, MonthlyAttendanceSummary } from '../attendanceTypes';

const DAYS_A_PAGE = 30;

/** In what teachers and office staff differ when they look back on their own days. */
export const OWN_HISTORY_PORTALS = {
  teacher: {
    getDays: attendanceService.getDailyAttendanceRecords,
    getSummary: attendanceService.getMonthlyAttendanceSummary,
    isEmptiedOnFailure: false,
    failureText: 'Failed to fetch attendance history',
  },
  staff: {
    getDays: attendanceService.getStaffDailyAttendanceRecords,
    getSummary: attendanceService.getStaffMonthlyAttendanceSummary,
    isEmptiedOnFailure: true,
    failureText: 'Failed to load attendance history',
  },
};
export type OwnHistoryPortal = (typeof OWN_HISTORY_PORTALS)['teacher' | 'staff'];

export type OwnMonth = { records: DailyAttendanceRecord[]; summary?: MonthlyAttendanceSummary };

/** `summary` is missing when the server gives none. */
export async function getOwnMonth(portal: OwnHistoryPortal, { year, month }: Month): Promise<OwnMonth> {
  const getPage = async (page: number) => {
    const { success, data } = await portal.getDays(month, year, page);
    return (success && data?.records) || [];
  };
  const getRecords = async () => {
    const records = await getPage(1);
    const mayHaveMore = records.length === DAYS_A_PAGE && new Date(year, month, 0).getDate() > DAYS_A_PAGE;
    return mayHaveMore ? [...records, ...(await getPage(2))] : records;
  };
  const [records, summary] = await Promise.all([getRecords(), portal.getSummary(month, year)]);
  return { records, summary: (summary.success && summary.data) || undefined };
}
