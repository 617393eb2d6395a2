import { useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { monthKey } from '@/dates/calendar';
import { useToday } from '@/dates/useToday';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { attendanceService, resolveAttendanceHistoryRecordId } from '../attendanceService';
import type { AttendanceHistoryRecord } from '../attendanceTypes';
import { type RecordDetail, readClassDetail } from './historyRules';
import { useDayFilter } from './useDayFilter';
import { useRecordDetail } from './useRecordDetail';

type Records = AttendanceHistoryRecord[];

/** The lessons of a class. They come by day or by month. */
export function useClassAttendanceHistory(classId: RecordId = '') {
  const { t, language } = useAppTranslation();
  const today = useToday();
  const filter = useDayFilter();
  const [className, setClassName] = useState('');
  const keyOf = (...parts: (string | undefined)[]) =>
    classId && parts.every(Boolean) ? [classId, ...parts, language].join() : null;

  const isToday = filter.activeFilter === 'today';
  const shownDate = isToday ? today : filter.selectedDate;
  const day = useKeyedLoad(
    keyOf(filter.activeFilter, shownDate),
    async (last: Records | undefined) => {
      const reply = await attendanceService.getClassAttendanceHistory(classId, isToday ? 'thisMonth' : shownDate);
      if (!reply.success || !reply.data) return last ?? [];
      const { records, class_info: classInfo } = reply.data;
      if (classInfo?.name) setClassName(classInfo.name);
      return (records ?? []).filter(({ date }) => date === shownDate);
    },
    { onFailure: () => showAlert(t('common.error'), t('screens.errorLoadingClasses')) },
  );

  const shownMonth = monthKey(filter.month);
  // Dots are no reason for an alert: when they cannot be had, those that are there stay.
  const month = useKeyedLoad(keyOf(isToday ? undefined : shownMonth), async () => {
    const { success, data } = await attendanceService.getClassAttendanceHistory(classId, shownMonth);
    if (!success || !data) throw new Error('No data came');
    return data.records ?? [];
  });

  const getDetail = async (record: AttendanceHistoryRecord): Promise<RecordDetail> => {
    const recordId = resolveAttendanceHistoryRecordId(record);
    const { success, data } = await attendanceService.getClassAttendanceHistoryDetail(classId, recordId);
    return success && data ? readClassDetail(record, data) : { record, students: [] };
  };

  const isRefreshing = day.status === 'refreshing' || month.status === 'refreshing';
  return {
    filter,
    detail: useRecordDetail(getDetail, () => t('screens.errorLoadingStudents')),
    className,
    records: day.data ?? [],
    datedRecords: month.data ?? [],
    status: isRefreshing ? 'refreshing' : day.status,
    refresh: () => Promise.all([day.refresh(), month.refresh()]),
  } as const;
}
