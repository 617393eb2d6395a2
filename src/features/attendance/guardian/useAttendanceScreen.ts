import { useState } from 'react';
import { monthOf, todayKey } from '@/components/dates';
import { useStudentContext } from '@/core/StudentContext';
import type { ApiResponse } from '@/core/types';
import { type LoadStatus, useKeyedLoad } from '@/core/useKeyedLoad';
import { readBuildSettings } from '@/platform/buildSettings';
import { openContact } from '@/platform/openUrl';
import type { GuardianAttendanceRecord } from '../attendanceTypes';
import { attendanceAPI } from '../guardianAttendanceAPI';
import { getRecentAbsence, getTodayStatus } from './childAttendance';

export type AttendanceTab = 'Overview' | 'History';

async function dataOf<Data>(reply: Promise<ApiResponse<Data>>): Promise<Data> {
  const { success, data } = await reply;
  if (!success || !data) throw new Error('No data came');
  return data;
}

const isBusy = ({ status }: { status: LoadStatus }) => status !== 'ready';

/** The attendance of the child that the guardian has chosen. Failures are not reported: the last data stay. */
export function useAttendanceScreen() {
  const { selectedStudent, isLoading: isChildAwaited } = useStudentContext();
  const [activeTab, setActiveTab] = useState<AttendanceTab>('Overview');
  const [month, setMonth] = useState(() => monthOf(new Date()));
  const [opened, setOpened] = useState<{ childId: string; record: GuardianAttendanceRecord }>();
  const [dismissedAbsence, setDismissedAbsence] = useState<GuardianAttendanceRecord>();

  const childId = selectedStudent && String(selectedStudent.id);
  const getMonth = ({ year, month: number } = monthOf(new Date())) =>
    dataOf(attendanceAPI.getAttendance(childId ?? '', number, year));
  const currentMonth = useKeyedLoad(childId, () => getMonth());
  const summary = useKeyedLoad(childId, () => dataOf(attendanceAPI.getAttendanceSummary(childId ?? '')));
  const stats = useKeyedLoad(childId, () => dataOf(attendanceAPI.getAttendanceStats(childId ?? '')));
  const shownMonth = useKeyedLoad(childId && [childId, month.year, month.month].join(), () => getMonth(month));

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
    filteredRecords: shownMonth.data ?? [],
    isMonthLoading: !shownMonth.data && isBusy(shownMonth),
    selectedRecord: opened?.childId === childId ? opened?.record : undefined,
    handleRecordPress: (record: GuardianAttendanceRecord) => childId && setOpened({ childId, record }),
    handleCloseModal: () => setOpened(undefined),
    handleRefresh: () => Promise.all([currentMonth, summary, stats, shownMonth].map(({ refresh }) => refresh())),
  };
}
