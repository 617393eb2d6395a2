import { ComingSoonTab } from '@/navigation/comingSoon';

export const GuardianAnnouncements = () => <ComingSoonTab role="guardian" titleKey="common.announcements" />;
export const TeacherAnnouncements = () => <ComingSoonTab role="teacher" titleKey="common.announcements" />;
export const AdminAnnouncements = () => <ComingSoonTab role="admin" titleKey="common.announcements" />;
export const StaffAnnouncements = () => <ComingSoonTab role="staff" titleKey="common.announcements" />;
