import { DARK, defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { PayslipsScreen, StaffPayslipsScreen } from './PayslipsScreen';

export type PayslipsParams = {
  Payslips: undefined;
  /** Opened by notifications; the staff's own way here is a tab. */
  StaffPayslips: undefined;
};

export const payslipRoutes = defineRoutes<PayslipsParams>({
  Payslips: { getComponent: () => PayslipsScreen, cardColor: LIGHT_BLUE },
  StaffPayslips: { getComponent: () => StaffPayslipsScreen, cardColor: DARK },
});
