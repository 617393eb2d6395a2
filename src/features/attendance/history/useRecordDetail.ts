import { useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { resolveAttendanceHistoryRecordId } from '../attendanceService';
import type { AttendanceHistoryRecord } from '../attendanceTypes';
import type { RecordDetail } from './historyRules';

/** The record that is open in the drawer, with its students. */
export function useRecordDetail(
  getDetail: (record: AttendanceHistoryRecord) => Promise<RecordDetail>,
  explainFailure: (error: unknown) => string,
) {
  const { t } = useAppTranslation();
  const [selectedRecord, setSelectedRecord] = useState<AttendanceHistoryRecord>();
  const { data, status } = useKeyedLoad(
    selectedRecord ? resolveAttendanceHistoryRecordId(selectedRecord) : null,
    async () => selectedRecord && getDetail(selectedRecord),
    { onFailure: (error) => showAlert(t('common.error'), explainFailure(error)) },
  );

  return {
    selectedRecord: selectedRecord && (data?.record ?? selectedRecord),
    detailStudents: data ? data.students : [],
    detailLoading: !data && status === 'loading',
    handleCardPress: setSelectedRecord,
    closeDetailDrawer: () => setSelectedRecord(undefined),
  };
}
