import { AdminTabScreenHeader } from '@/components/AdminTabScreenHeader';
import { StaffPortalTabHeader } from '@/components/StaffPortalTabHeader';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import type { AppRole } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ComingSoonScreen } from '../ComingSoonScreen';

/** Stands in for a tab that is still to be built, under the header of its role. */
function ComingSoonTab({ role, titleKey }: { role: AppRole; titleKey: string }) {
  const title = useAppTranslation().t(titleKey);
  if (role === 'staff') return <ComingSoonScreen header={<StaffPortalTabHeader title={title} />} />;
  if (role === 'admin') return <ComingSoonScreen header={<AdminTabScreenHeader title={title} />} />;
  return <ComingSoonScreen header={<TabScreenHeader title={title} userRole={role} />} />;
}

export const GuardianAnnouncements = () => <ComingSoonTab role="guardian" titleKey="common.announcements" />;
export const GuardianMessages = () => <ComingSoonTab role="guardian" titleKey="common.messages" />;
export const TeacherAnnouncements = () => <ComingSoonTab role="teacher" titleKey="common.announcements" />;
export const TeacherMessages = () => <ComingSoonTab role="teacher" titleKey="common.messages" />;
export const AdminAnnouncements = () => <ComingSoonTab role="admin" titleKey="common.announcements" />;
export const AdminDashboard = () => <ComingSoonTab role="admin" titleKey="common.dashboard" />;
export const AdminMessages = () => <ComingSoonTab role="admin" titleKey="common.messages" />;
export const StaffAnnouncements = () => <ComingSoonTab role="staff" titleKey="common.announcements" />;
export const StaffPayslips = () => <ComingSoonTab role="staff" titleKey="utilities.payslips" />;
export const StaffProfile = () => <ComingSoonTab role="staff" titleKey="common.profile" />;
