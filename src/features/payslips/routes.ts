import { comingSoon } from '@/navigation/comingSoon';
import { DARK, defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';

export type PayslipsParams = {
  Payslips: undefined;
  StaffPayslips: undefined;
};

export const payslipRoutes = defineRoutes<PayslipsParams>({
  Payslips: comingSoon('utilities.payslips', LIGHT_BLUE),
  StaffPayslips: comingSoon('utilities.payslips', DARK),
});
