import { ComingSoonTab } from '@/navigation/comingSoon';

export const GuardianMessages = () => <ComingSoonTab role="guardian" titleKey="common.messages" />;
export const TeacherMessages = () => <ComingSoonTab role="teacher" titleKey="common.messages" />;
export const AdminMessages = () => <ComingSoonTab role="admin" titleKey="common.messages" />;
