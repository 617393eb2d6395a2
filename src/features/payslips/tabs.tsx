import { ComingSoonTab } from '@/navigation/comingSoon';

export const StaffPayslips = () => <ComingSoonTab role="staff" titleKey="utilities.payslips" />;
