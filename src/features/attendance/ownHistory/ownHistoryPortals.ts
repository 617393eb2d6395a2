import type { Month } from '@/dates/calendar';
import { attendanceService } from '../attendanceService';
import type { DailyAttendanceRecord, MonthlyAttendanceSummary } from '../attendanceTypes';

const DAYS_A_PAGE = 30;

/** In what teachers and office staff differ when they look back on their own days. */
export const OWN_HISTORY_PORTALS = {
  teacher: {
    getDays: attendanceService.getDailyAttendanceRecords,
    getSummary: attendanceService.getMonthlyAttendanceSummary,
  },
  staff: {
    getDays: attendanceService.getStaffDailyAttendanceRecords,
    getSummary: attendanceService.getStaffMonthlyAttendanceSummary,
  },
};
export type OwnHistoryPortal = (typeof OWN_HISTORY_PORTALS)['teacher' | 'staff'];

type OwnMonth = { records: DailyAttendanceRecord[]; summary: MonthlyAttendanceSummary };

export async function getOwnMonth(portal: OwnHistoryPortal, { year, month }: Month): Promise<OwnMonth> {
  const getPage = (page: number) => portal.getDays(month, year, page);
  const getRecords = async () => {
    const records = await getPage(1);
    const mayHaveMore = records.length === DAYS_A_PAGE && new Date(year, month, 0).getDate() > DAYS_A_PAGE;
    if (!mayHaveMore) return records;
    // The month is worth showing without its last day. Some servers send the first page again.
    const others = await getPage(2).catch(() => []);
    return [...records, ...others.filter(({ date }) => !records.some((record) => record.date === date))];
  };
  const [records, summary] = await Promise.all([getRecords(), portal.getSummary(month, year)]);
  return { records, summary };
}
