import { useState } from 'react';
import { extractApiErrorMessage } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { monthKey, monthOf } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { MonthlyAttendanceSummary } from '../attendanceTypes';
import { getOwnMonth, type OwnHistoryPortal, type OwnMonth } from './ownHistoryPortals';

const EMPTY_SUMMARY: MonthlyAttendanceSummary = {
  attendancePercentage: 0,
  totalPresent: 0,
  totalAbsent: 0,
  totalLeave: 0,
  workingDays: 0,
};

export function useOwnHistoryScreen(portal: OwnHistoryPortal) {
  const { t, language } = useAppTranslation();
  const [month, setMonth] = useState(() => monthOf(new Date()));

  const { data, status, hasFailed, refresh } = useKeyedLoad<OwnMonth>(
    `${monthKey(month)} in ${language}`,
    async (last) => {
      const { records, summary } = await getOwnMonth(portal, month);
      return { records, summary: summary ?? (portal.isEmptiedOnFailure ? undefined : last?.summary) };
    },
    { onFailure: (error) => showAlert(t('common.error'), extractApiErrorMessage(error) || portal.failureText) },
  );

  const shown = hasFailed && portal.isEmptiedOnFailure ? undefined : data;
  return {
    month,
    showMonth: setMonth,
    records: shown?.records ?? [],
    summary: shown?.summary ?? EMPTY_SUMMARY,
    status,
    refresh,
  };
}
