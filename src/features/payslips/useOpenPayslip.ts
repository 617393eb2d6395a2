import { useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { PayslipPortal } from './payslipPortals';
import { payslipService } from './payslipService';
import type { Payslip } from './payslipTypes';

/** The payslip in the drawer, with all that it is made of. */
export function useOpenPayslip(portal: PayslipPortal) {
  const [payslip, openPayslip] = useState<Payslip>();
  const id = String(payslip?.id ?? '');
  const detail = useKeyedLoad(id || null, () => payslipService.getPayslipDetail(portal.role, id), {
    onFailure: portal.tellOfFailedDetail,
  });
  return { payslip, openPayslip, closePayslip: () => openPayslip(undefined), detail };
}
