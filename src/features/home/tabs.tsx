import { ComingSoonTab } from '@/navigation/comingSoon';

export const AdminDashboard = () => <ComingSoonTab role="admin" titleKey="common.dashboard" />;
