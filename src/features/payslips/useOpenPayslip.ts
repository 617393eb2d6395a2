import { useState } from 'react';
import { dataOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { PayslipPortal } from './payslipPortals';
import { givenText } from './payslipRules';
import type { Payslip } from './payslipTypes';

/** The payslip in the drawer, with all that it is made of. */
export function useOpenPayslip(portal: PayslipPortal) {
  const [payslip, openPayslip] = useState<Payslip>();
  const id = givenText(payslip?.id);
  const detail = useKeyedLoad(id || null, () => dataOf(portal.getDetail(id)), {
    onFailure: portal.tellOfFailedDetail,
  });
  return { payslip, openPayslip, closePayslip: () => openPayslip(undefined), detail };
}
