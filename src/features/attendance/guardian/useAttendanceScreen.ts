import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { useStudentContext } from '@/core/account/StudentContext';
import { type KeyedLoad, useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { ApiResponse } from '@/core/session/types';
import { type Month, monthKey, monthOf, todayKey } from '@/dates/calendar';
import { readBuildSettings } from '@/platform/buildSettings';
import { openContact } from '@/platform/openUrl';
import type { GuardianAttendanceRecord } from '../attendanceTypes';
import { attendanceAPI } from './attendanceAPI';
import { getRecentAbsence, getTodayStatus } from './childAttendance';

export type AttendanceTab = 'Overview' | 'History';

async function dataOf<Data>(reply: Promise<ApiResponse<Data>>): Promise<Data> {
  const { success, data } = await reply;
  if (!success || !data) throw new Error('No data came');
  return data;
}

const isBusy = ({ status, data }: Pick<KeyedLoad<unknown>, 'status' | 'data'>) =>
  status === 'loading' || (status === 'refreshing' && !data);

/** The attendance of the child that the guardian has chosen. Failures are not reported: the last data stay. */
export function useAttendanceScreen() {
  const { selectedStudent, isLoading: isChildAwaited, refreshSelectedStudent } = useStudentContext();
  const [activeTab, setActiveTab] = useState<AttendanceTab>('Overview');
  const [month, setMonth] = useState(() => monthOf(new Date()));
  const [opened, setOpened] = useState<{ childId: string; record: GuardianAttendanceRecord }>();
  const [dismissedAbsence, setDismissedAbsence] = useState<GuardianAttendanceRecord>();

  const childId = selectedStudent && String(selectedStudent.id);
  const thisMonth = monthOf(new Date());
  const keyOf = (one: Month) => childId && [childId, monthKey(one)].join();
  const getMonth = (one: Month) => dataOf(attendanceAPI.getAttendance(childId ?? '', one.month, one.year));
  const currentMonth = useKeyedLoad(keyOf(thisMonth), () => getMonth(thisMonth));
  const summary = useKeyedLoad(childId, () => dataOf(attendanceAPI.getAttendanceSummary(childId ?? '')));
  const stats = useKeyedLoad(childId, () => dataOf(attendanceAPI.getAttendanceStats(childId ?? '')));
  const shownMonth = useKeyedLoad(keyOf(month), () => getMonth(month));
  const shownRecords = shownMonth.data ?? (keyOf(month) === keyOf(thisMonth) ? currentMonth.data : undefined);

  /** Without a child, it is the list of children that may not have come. */
  const loadAgain = (how: 'reload' | 'refresh') =>
    childId
      ? Promise.all([currentMonth, summary, stats, shownMonth].map((load) => load[how]()))
      : refreshSelectedStudent();
  useEffect(() => {
    // Whoever comes back to a screen that was left open asks whether the child has arrived by now.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void loadAgain('refresh');
    });
    return () => subscription.remove();
  });

  const isWaiting = isBusy(currentMonth) || (!currentMonth.hasFailed && (isBusy(summary) || isBusy(stats)));
  const latestAbsence = getRecentAbsence(currentMonth.data ?? []);
  const schoolPhone = readBuildSettings().SCHOOL_PHONE;

  return {
    isLoading: childId ? isWaiting : isChildAwaited,
    activeTab,
    handleTabPress: setActiveTab,
    todayStatus: getTodayStatus(currentMonth.data ?? [], todayKey()),
    latestAbsence: latestAbsence === dismissedAbsence ? undefined : latestAbsence,
    handleDismissAlert: () => setDismissedAbsence(latestAbsence),
    handleContactSchool: schoolPhone ? () => void openContact(`tel:${schoolPhone}`).catch(() => undefined) : undefined,
    attendanceStats: summary.data ?? {},
    attendanceExtraStats: stats.data,
    month,
    handleMonthChange: setMonth,
    filteredRecords: shownRecords ?? [],
    isMonthLoading: !shownRecords && isBusy(shownMonth),
    selectedRecord: opened?.childId === childId ? opened?.record : undefined,
    handleRecordPress: (record: GuardianAttendanceRecord) => childId && setOpened({ childId, record }),
    handleCloseModal: () => setOpened(undefined),
    handleRefresh: () => loadAgain('reload'),
  };
}
