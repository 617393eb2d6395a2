import { useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { currentMonth, type Month, monthKey } from '@/dates/calendar';
import { useToday } from '@/dates/useToday';
import type { GuardianAttendanceRecord, GuardianAttendanceStats, GuardianAttendanceSummary } from '../attendanceTypes';
import { attendanceAPI } from './attendanceAPI';

type ChildMonth = {
  days: GuardianAttendanceRecord[];
  summary?: GuardianAttendanceSummary;
  stats?: GuardianAttendanceStats;
};

const getDays = (childId: RecordId, { year, month }: Month) => attendanceAPI.getAttendance(childId, month, year);

/** Without its figures the month can still be shown, with the last ones that came. */
async function getThisMonth(childId: RecordId, month: Month, last?: ChildMonth): Promise<ChildMonth> {
  const [days, summary, stats] = await Promise.all([
    getDays(childId, month),
    attendanceAPI.getAttendanceSummary(childId).catch(() => last?.summary),
    attendanceAPI.getAttendanceStats(childId).catch(() => last?.stats),
  ]);
  return { days, summary, stats };
}

/** How often the child was at school this month, and the days of any month. */
export function useChildAttendance(childId: RecordId) {
  const today = useToday();
  const thisMonth = currentMonth();
  const [month, showMonth] = useState(thisMonth);
  const [closedAbsence, closeAbsence] = useState<string>();
  const isThisMonth = monthKey(month) === monthKey(thisMonth);
  const onFailure = (error: unknown) => showFailure(error, 'common.loadFailed');

  // Whoever comes back to a screen that was left open asks whether the child has arrived by now.
  const overview = useKeyedLoad<ChildMonth>(monthKey(thisMonth), (last) => getThisMonth(childId, thisMonth, last), {
    onFailure,
    refreshesOnReturn: true,
  });
  const otherMonth = useKeyedLoad<ChildMonth>(
    isThisMonth ? null : monthKey(month),
    async () => ({ days: await getDays(childId, month) }),
    { onFailure },
  );

  const refresh = () => {
    closeAbsence(undefined);
    return overview.refresh();
  };
  const current = { ...overview, refresh };
  return { today, current, closedAbsence, closeAbsence, month, showMonth, shown: isThisMonth ? current : otherMonth };
}

export type ChildAttendance = ReturnType<typeof useChildAttendance>;
