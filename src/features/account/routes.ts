import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';

export type AccountParams = {
  Settings: undefined;
  TeacherProfile: undefined;
  StaffProfile: undefined;
  StaffSettings: undefined;
  AdminProfile: undefined;
};

export const accountRoutes = defineRoutes<AccountParams>({
  Settings: comingSoon('settings.title', LIGHT_BLUE),
  TeacherProfile: comingSoon('common.profile', '#000000'),
  StaffProfile: comingSoon('common.profile', LIGHT_BLUE),
  StaffSettings: comingSoon('settings.title', LIGHT_BLUE),
  AdminProfile: comingSoon('common.profile', '#000000'),
});
