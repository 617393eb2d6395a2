import { extractApiErrorMessage } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useToday } from '@/dates/useToday';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { attendanceService, resolveAttendanceHistoryRecordId } from '../attendanceService';
import type { AttendanceHistoryRecord } from '../attendanceTypes';
import type { RecordDetail } from './historyRules';
import { useDayFilter } from './useDayFilter';
import { useRecordDetail } from './useRecordDetail';

async function getHistory(): Promise<AttendanceHistoryRecord[]> {
  const { success, data } = await attendanceService.getAttendanceHistory();
  return (success && data?.records) || [];
}

async function getDetail(record: AttendanceHistoryRecord): Promise<RecordDetail> {
  const { success, data } = await attendanceService.getAttendanceHistoryDetail(
    resolveAttendanceHistoryRecordId(record),
  );
  return { record, students: success ? data?.students : [] };
}

/** The lessons of a teacher's subjects. They come all at once, so a day is only picked out of them. */
export function useAttendanceHistory() {
  const { t, language } = useAppTranslation();
  const today = useToday();
  const filter = useDayFilter();
  const explainFailure = (error: unknown) => extractApiErrorMessage(error) || t('screens.errorLoadingClasses');
  const { data, status, refresh } = useKeyedLoad(`${today} in ${language}`, getHistory, {
    onFailure: (error) => showAlert(t('common.error'), explainFailure(error)),
  });
  const shownDate = filter.activeFilter === 'today' ? today : filter.selectedDate;

  return {
    filter,
    detail: useRecordDetail(getDetail, explainFailure),
    records: (data ?? []).filter(({ date }) => date === shownDate),
    datedRecords: data ?? [],
    status,
    refresh,
  };
}
