import { useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { resolveAttendanceHistoryRecordId } from '../attendanceService';
import type { AttendanceHistoryRecord } from '../attendanceTypes';
import type { RecordDetail } from './historyRules';

/** The record that is open in the drawer, with its students. */
export function useRecordDetail(getDetail: (record: AttendanceHistoryRecord) => Promise<RecordDetail>) {
  const [tapped, openRecord] = useState<AttendanceHistoryRecord>();
  const load = useKeyedLoad(
    tapped ? resolveAttendanceHistoryRecordId(tapped) : null,
    async () => tapped && getDetail(tapped),
    { onFailure: (error) => showFailure(error, 'screens.errorLoadingStudents') },
  );
  return {
    load,
    record: tapped && (load.data?.record ?? tapped),
    students: load.data?.students,
    openRecord,
    closeRecord: () => openRecord(undefined),
  };
}
