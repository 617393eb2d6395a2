import { useCallback, useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { extractApiErrorMessage } from '@/core/http/apiErrors';
import { todayKey } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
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

const NO_TIMES: CheckInTimes = { checkInAt: null, checkOutAt: null };

/** When the signed-in person came and went today, and the requests that say so. */
export function useOwnDay(role: CheckInRole, isEnabled: boolean) {
  const { t } = useAppTranslation();
  const [held, setHeld] = useState({ day: todayKey(), ...NO_TIMES });
  const [sending, setSending] = useState<'checkIn' | 'checkOut' | null>(null);

  /** A time that is known stays until the day is over, even if a record does not have it yet. */
  const hold = useCallback(
    (day: string, { checkInAt, checkOutAt }: CheckInTimes) =>
      setHeld((last) => {
        const known = last.day === day ? last : NO_TIMES;
        return { day, checkInAt: checkInAt ?? known.checkInAt, checkOutAt: checkOutAt ?? known.checkOutAt };
      }),
    [],
  );

  const readDay = useCallback(async (): Promise<CheckInTimes> => {
    const day = todayKey();
    const [year, month] = day.split('-').map(Number);
    // More than a month has days: today's record is on the first page in whatever order they come.
    const reply = await REQUESTS[role].getRecords(Number(month), Number(year), 1, 62).catch(() => null);
    const times = timesOfDay((reply?.success && reply.data?.records) || [], day);
    hold(day, times);
    return times;
  }, [role, hold]);

  useEffect(() => {
    if (!isEnabled) return;
    void readDay();
    // The app may have slept since yesterday.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void readDay();
    });
    return () => subscription.remove();
  }, [isEnabled, readDay]);

  const send = async (action: 'checkIn' | 'checkOut') => {
    const field = `${action}At` as const;
    setSending(action);
    try {
      const { success, message, data } = await REQUESTS[role][action]();
      if (!success || !data) throw new Error(message);
      const times = timesOfReply(data);
      hold(todayKey(), { ...times, [field]: times[field] ?? new Date().toISOString() });
    } catch (error) {
      const message = extractApiErrorMessage(error);
      // The server may have taken an earlier request whose answer was lost: then today's record has the time.
      const isDone = /already checked[ -](in|out)/i.test(message) && (await readDay())[field] !== null;
      if (!isDone) showAlert(t('common.error'), message || t(`teacher.dashboardAttendance.${action}Failed`));
    }
    setSending(null);
  };

  return {
    checkInAt: held.checkInAt,
    checkOutAt: held.checkOutAt,
    checkInLoading: sending === 'checkIn',
    checkOutLoading: sending === 'checkOut',
    onCheckIn: () => send('checkIn'),
    onCheckOut: () => send('checkOut'),
    readDay,
  };
}
