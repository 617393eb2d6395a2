import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { currentMonth } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { PayslipPortal } from './payslipPortals';
import { isOfMonth, isPaid } from './payslipRules';
import { payslipService } from './payslipService';
import type { Payslip } from './payslipTypes';

export function usePayslipsScreen(portal: PayslipPortal) {
  const { language } = useAppTranslation();
  const [month, showMonth] = useState(currentMonth);
  const [visit, setVisit] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the school may write its texts in the language of the app.
  useFocusEffect(useCallback(() => setVisit((last) => last + 1), [language]));

  const year = portal.loadsYearByYear ? month.year : undefined;
  const key = String(year ?? 'all years');
  const load = useKeyedLoad(key, () => payslipService.getPayslips(portal.role, year), {
    onFailure: portal.tellOfFailedList,
    visit: portal.loadsYearByYear ? visit : 1,
  });
  // Whoever looks back at a year without a connection still finds what was there before.
  const loadedLists = useRef(new Map<string, Payslip[]>());
  if (load.data) loadedLists.current.set(key, load.data);

  const payslips = (loadedLists.current.get(key) ?? []).filter(
    (payslip) => isOfMonth(payslip, month) && (portal.showsPending || isPaid(payslip)),
  );
  // Only a load that has worked can tell that nothing was paid.
  const isCertain = payslips.length > 0 || (load.status !== 'loading' && !load.hasFailed);
  return { month, showMonth, load: { ...load, data: isCertain ? payslips : undefined } };
}
