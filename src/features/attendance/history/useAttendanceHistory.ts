import { showFailure } from '@/components/showFailure';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { useToday } from '@/dates/useToday';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { attendanceService, resolveAttendanceHistoryRecordId } from '../attendanceService';
import type { AttendanceHistoryRecord } from '../attendanceTypes';
import type { RecordDetail } from './historyRules';
import { useDayFilter } from './useDayFilter';
import { useRecordDetail } from './useRecordDetail';

const getHistory = async () => (await attendanceService.getAttendanceHistory()).records;

async function getDetail(record: AttendanceHistoryRecord): Promise<RecordDetail> {
  const recordId = resolveAttendanceHistoryRecordId(record);
  const { students } = await attendanceService.getAttendanceHistoryDetail(recordId);
  return { record, students };
}

/** The lessons of a teacher's subjects. They come all at once, so a day is only picked out of them. */
export function useAttendanceHistory() {
  const { language } = useAppTranslation();
  const today = useToday();
  const filter = useDayFilter();
  const load = useKeyedLoad(`${today} in ${language}`, getHistory, {
    ...useLoadAfterSending('lesson marks'),
    onFailure: (error) => showFailure(error, 'screens.errorLoadingClasses'),
  });
  const datedRecords = load.data ?? [];
  const shownDate = filter.activeFilter === 'today' ? today : filter.selectedDate;
  const records = datedRecords.filter(({ date }) => date === shownDate);
  return { filter, detail: useRecordDetail(getDetail), load, records, datedRecords };
}
