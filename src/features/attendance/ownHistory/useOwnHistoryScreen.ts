import { useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { currentMonth, monthKey } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { getOwnMonth, type OwnHistoryPortal } from './ownHistoryPortals';

export function useOwnHistoryScreen(portal: OwnHistoryPortal) {
  const { language } = useAppTranslation();
  const [month, showMonth] = useState(currentMonth);
  const load = useKeyedLoad(`${monthKey(month)} in ${language}`, () => getOwnMonth(portal, month), {
    ...useLoadAfterSending('own attendance'),
    onFailure: (error) => showFailure(error, 'common.loadFailed'),
  });
  return { month, showMonth, load };
}
