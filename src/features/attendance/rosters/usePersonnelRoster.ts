import { useState } from 'react';
import { extractApiErrorMessage } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { todayKey } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { getPersonnelDay, type PersonnelRoster } from './personnelRosters';

const NOBODY = { people: [], counts: { present: 0, absent: 0, late: 0 } };

export function usePersonnelRoster(roster: PersonnelRoster) {
  const { t, language } = useAppTranslation();
  const [today] = useState(todayKey);
  const { data, status, hasFailed, refresh } = useKeyedLoad(
    `${today} in ${language}`,
    () => getPersonnelDay(roster, today),
    { onFailure: (error) => showAlert(t('common.error'), extractApiErrorMessage(error) || t(roster.failureKey)) },
  );
  const { people, counts } = (!hasFailed && data) || NOBODY;
  return { date: data?.date ?? today, isViewOnly: data?.isViewOnly ?? true, people, counts, status, refresh };
}
