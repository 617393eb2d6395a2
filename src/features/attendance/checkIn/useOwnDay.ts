import { useEffect } from 'react';
import { showFailure } from '@/components/showFailure';
import { serverMessageOf } from '@/core/http/apiErrors';
import { dataOf, listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { todayKey } from '@/dates/calendar';
import { useToday } from '@/dates/useToday';
import { attendanceService } from '../attendanceService';
import { type CheckInTimes, timesOfDay, timesOfReply } from './checkInTimes';
import { NO_TIMES, useDayTimes } from './useDayTimes';

const REQUESTS = {
  teacher: {
    getRecords: attendanceService.getDailyAttendanceRecords,
    checkIn: attendanceService.teacherSelfCheckIn,
    checkOut: attendanceService.teacherSelfCheckOut,
  },
  staff: {
    getRecords: attendanceService.getStaffDailyAttendanceRecords,
    checkIn: attendanceService.staffSelfCheckIn,
    checkOut: attendanceService.staffSelfCheckOut,
  },
};
export type CheckInRole = keyof typeof REQUESTS;

async function getTimes(role: CheckInRole, day: string): Promise<CheckInTimes> {
  const [year, month] = day.split('-').map(Number);
  // More than a month has days: today's record is on the first page in whatever order they come.
  const { records } = await dataOf(REQUESTS[role].getRecords(Number(month), Number(year), 1, 62));
  return timesOfDay(listOf(records), day);
}

/** When the signed-in person came and went today, and the requests that say so. */
export function useOwnDay(role: CheckInRole, isEnabled: boolean) {
  const today = useToday();
  const { data, refresh } = useKeyedLoad(isEnabled ? `${role} ${today}` : null, () => getTimes(role, today), {
    refreshesOnReturn: role === 'teacher',
  });
  const { times, hold } = useDayTimes(today, role === 'teacher');
  useEffect(() => {
    if (data) hold(data, today);
  }, [data, today, hold]);
  const { isLoading: isSending, send } = useSending();

  const tell = (action: 'checkIn' | 'checkOut') =>
    send(async () => {
      const field = `${action}At` as const;
      try {
        const reply = timesOfReply(await dataOf(REQUESTS[role][action]()));
        hold({ ...reply, [field]: reply[field] ?? new Date().toISOString() }, todayKey());
      } catch (error) {
        const isTaken = action === 'checkIn' && /already checked[ -]in/i.test(serverMessageOf(error));
        const tellFailure = () => showFailure(error, `teacher.dashboardAttendance.${action}Failed`);
        if (!isTaken) tellFailure();
        // The school may have taken a request whose answer was lost. The button waits for its record of the day, so that
        // it does not turn into the next one under somebody's finger.
        const day = todayKey();
        const record = await getTimes(role, day).catch(() => NO_TIMES);
        hold(record, day);
        if (isTaken && !record.checkInAt) tellFailure();
      }
    });

  return {
    times: { ...times, isSending, onCheckIn: () => tell('checkIn'), onCheckOut: () => tell('checkOut') },
    refresh,
  };
}
