import { ComingSoonTab } from '@/navigation/comingSoon';

export const StaffProfile = () => <ComingSoonTab role="staff" titleKey="common.profile" />;
