import { useEffect } from 'react';
import { untilTapsEnd } from '@/components/doubleTaps';
import { showFailure } from '@/components/showFailure';
import { isUnanswered } from '@/core/http/apiErrors';
import { deliver } from '@/core/http/deliver';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { withinTime } from '@/core/http/withinTime';
import { todayKey } from '@/dates/calendar';
import { timeStampOf } from '@/dates/moments';
import { schoolNow } from '@/dates/schoolClock';
import { useToday } from '@/dates/useToday';
import { attendanceService } from '../attendanceService';
import { readSelfCheckIn } from '../attendanceTypes';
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
  return timesOfDay(await REQUESTS[role].getRecords(Number(month), Number(year), 1, 62), day);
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
  const place = `own attendance/${role}`;
  const { isLoading: isSending, send } = useSending(place);

  const tell = (action: 'checkIn' | 'checkOut') =>
    send(async () => {
      const field = `${action}At` as const;
      const day = todayKey();
      try {
        const { data: reply } = await deliver({
          key: `${place}/${day}/${action}`,
          send: REQUESTS[role][action],
          isDone: async () => !!(await getTimes(role, day))[field],
        });
        const told = timesOfReply(readSelfCheckIn(reply));
        // Where the answer was lost, the record of the day has the time.
        const known = told[field] ? told : await withinTime(getTimes(role, day)).catch(() => told);
        const at = known[field] ?? timeStampOf(schoolNow());
        await untilTapsEnd();
        hold({ ...known, [field]: at }, day);
      } catch (error) {
        // It may have been told before, as by a try whose answer was lost: then there is nothing to complain of.
        const record = isUnanswered(error) ? NO_TIMES : await withinTime(getTimes(role, day)).catch(() => NO_TIMES);
        if (record[field]) await untilTapsEnd();
        hold(record, day);
        if (!record[field]) showFailure(error, `teacher.dashboardAttendance.${action}Failed`);
      }
    });

  return {
    times: { ...times, isSending, onCheckIn: () => tell('checkIn'), onCheckOut: () => tell('checkOut') },
    refresh,
  };
}
