import { useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { serverMessageOf } from '@/core/http/apiErrors';
import { dataOf, listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { todayKey } from '@/dates/calendar';
import { useToday } from '@/dates/useToday';
import { attendanceService } from '../attendanceService';
import { type CheckInTimes, timesOfDay, timesOfReply } from './checkInTimes';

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

const NO_TIMES: CheckInTimes = { checkInAt: null, checkOutAt: null };

const fillIn = (times: CheckInTimes, others: CheckInTimes = NO_TIMES): CheckInTimes => ({
  checkInAt: times.checkInAt ?? others.checkInAt,
  checkOutAt: times.checkOutAt ?? others.checkOutAt,
});

/** When the signed-in person came and went today, and the requests that say so. */
export function useOwnDay(role: CheckInRole, isEnabled: boolean) {
  const today = useToday();
  const { data, status, refresh } = useKeyedLoad(isEnabled ? `${role} ${today}` : null, () => getTimes(role, today), {
    refreshesOnReturn: true,
  });
  // What the school answered to a check-in counts for that day only. Its record of the day may not have it yet.
  const [answered, setAnswered] = useState({ day: today, times: NO_TIMES });
  const times = fillIn(answered.day === today ? answered.times : NO_TIMES, data);
  const { isLoading: isSending, send } = useSending();

  const tell = (action: 'checkIn' | 'checkOut') =>
    send(async () => {
      const field = `${action}At` as const;
      const hold = (news: CheckInTimes) => setAnswered({ day: todayKey(), times: fillIn(news, times) });
      try {
        const reply = timesOfReply(await dataOf(REQUESTS[role][action]()));
        hold({ ...reply, [field]: reply[field] ?? new Date().toISOString() });
      } catch (error) {
        // The school may have taken an earlier request whose answer was lost: then today's record has the time.
        const isTaken = /already checked[ -](in|out)/i.test(serverMessageOf(error));
        const record = isTaken ? await getTimes(role, todayKey()).catch(() => NO_TIMES) : NO_TIMES;
        if (record[field]) hold(record);
        else showFailure(error, `teacher.dashboardAttendance.${action}Failed`);
      }
    });

  return {
    times: { ...times, isSending, onCheckIn: () => tell('checkIn'), onCheckOut: () => tell('checkOut') },
    status,
    refresh,
  };
}
