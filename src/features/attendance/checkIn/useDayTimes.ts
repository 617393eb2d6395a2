import { useCallback, useEffect, useState } from 'react';
import { STORAGE_KEYS } from '@/core/session/config';
import { ownedStore } from '@/core/session/ownedStore';
import { todayKey } from '@/dates/calendar';
import type { CheckInTimes } from './checkInTimes';

export const NO_TIMES: CheckInTimes = { checkInAt: null, checkOutAt: null };

type DayTimes = CheckInTimes & { day: string };
const KEY = STORAGE_KEYS.TEACHER_DASHBOARD_SELF_ATTENDANCE;

const fillIn = (times: CheckInTimes, others: CheckInTimes): CheckInTimes => ({
  checkInAt: times.checkInAt ?? others.checkInAt,
  checkOutAt: times.checkOutAt ?? others.checkOutAt,
});

const timesIn = (held: DayTimes | null, day: string) => (held?.day === day ? held : NO_TIMES);

/**
 * What is known of the times of `day`. What the school says replaces them but never clears one: its record may not yet
 * have what it answered to a check-in. With `isKept` they also outlive the app, on the device.
 */
export function useDayTimes(day: string, isKept: boolean) {
  const [held, setHeld] = useState<DayTimes>({ day, ...NO_TIMES });
  const { checkInAt, checkOutAt } = timesIn(held, day);

  /** What belongs to a day that is over is dropped. */
  const change = useCallback((itsDay: string, update: (last: CheckInTimes) => CheckInTimes) => {
    if (itsDay === todayKey()) setHeld((last) => ({ day: itsDay, ...update(timesIn(last, itsDay)) }));
  }, []);
  const hold = useCallback(
    (news: CheckInTimes, itsDay: string) => change(itsDay, (last) => fillIn(news, last)),
    [change],
  );

  useEffect(() => {
    const takeUp = (kept: DayTimes | null) => change(day, (last) => fillIn(last, timesIn(kept, day)));
    if (isKept) ownedStore.read<DayTimes>(KEY).then(takeUp, () => undefined);
  }, [day, isKept, change]);

  useEffect(() => {
    if (isKept && (checkInAt || checkOutAt)) {
      ownedStore.write(KEY, { day, checkInAt, checkOutAt }).catch(() => undefined);
    }
  }, [day, isKept, checkInAt, checkOutAt]);

  return { times: { checkInAt, checkOutAt }, hold };
}
