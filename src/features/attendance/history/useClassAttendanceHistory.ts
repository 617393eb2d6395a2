import { useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { monthKey } from '@/dates/calendar';
import { useToday } from '@/dates/useToday';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { attendanceService, resolveAttendanceHistoryRecordId } from '../attendanceService';
import type { AttendanceHistoryRecord } from '../attendanceTypes';
import { type RecordDetail, readClassDetail } from './historyRules';
import { findOwnClassId } from './useAttendanceHistorySelection';
import { useDayFilter } from './useDayFilter';
import { useRecordDetail } from './useRecordDetail';

/** The lessons of a class. They come by day or by month. */
export function useClassAttendanceHistory(namedClassId?: RecordId) {
  // A push message may open the screen without naming a class.
  const ownClass = useKeyedLoad(namedClassId ? null : 'own class', findOwnClassId);
  const classId = namedClassId || ownClass.data || '';
  const { language } = useAppTranslation();
  const today = useToday();
  const filter = useDayFilter();
  const [className, setClassName] = useState('');
  const keyOf = (...parts: (string | undefined)[]) =>
    classId && parts.every(Boolean) ? [classId, ...parts, language].join() : null;
  const getRecords = async (dateFilter: string) => {
    const { records, class_info: name } = await attendanceService.getClassAttendanceHistory(classId, dateFilter);
    if (name) setClassName(name);
    return records;
  };

  const isToday = filter.activeFilter === 'today';
  const shownDate = isToday ? today : filter.selectedDate;
  const day = useKeyedLoad(
    keyOf(filter.activeFilter, shownDate),
    async () => (await getRecords(isToday ? 'thisMonth' : (shownDate ?? ''))).filter(({ date }) => date === shownDate),
    { onFailure: (error) => showFailure(error, 'screens.errorLoadingClasses') },
  );
  // Dots are no reason for an alert: when they cannot be had, those that are there stay.
  const shownMonth = monthKey(filter.month);
  const month = useKeyedLoad(keyOf(isToday ? undefined : shownMonth), () => getRecords(shownMonth));

  const getDetail = async (record: AttendanceHistoryRecord): Promise<RecordDetail> => {
    const recordId = resolveAttendanceHistoryRecordId(record);
    return readClassDetail(record, await attendanceService.getClassAttendanceHistoryDetail(classId, recordId));
  };
  const refresh = async () => {
    await Promise.all([day.refresh(), month.refresh()]);
  };
  return {
    filter,
    detail: useRecordDetail(getDetail),
    className,
    hasNoClass: ownClass.data === null,
    load: classId ? { ...(shownDate ? day : month), refresh } : ownClass,
    records: day.data ?? [],
    datedRecords: month.data ?? [],
  };
}
