import { defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { AdminProfileScreen, StaffProfileScreen, TeacherProfileScreen } from './profile/ProfileScreen';
import { SettingsScreen } from './settings/SettingsScreen';

export type AccountParams = {
  Settings: undefined;
  TeacherProfile: undefined;
  StaffProfile: undefined;
  StaffSettings: undefined;
  AdminProfile: undefined;
};

export const accountRoutes = defineRoutes<AccountParams>({
  Settings: { getComponent: () => SettingsScreen, cardColor: LIGHT_BLUE },
  TeacherProfile: { getComponent: () => TeacherProfileScreen, cardColor: '#000000' },
  StaffProfile: { getComponent: () => StaffProfileScreen, cardColor: LIGHT_BLUE },
  // Opened by push messages alone.
  StaffSettings: { getComponent: () => StaffProfileScreen, cardColor: LIGHT_BLUE },
  AdminProfile: { getComponent: () => AdminProfileScreen, cardColor: '#000000' },
});
