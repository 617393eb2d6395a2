import type { ComponentType } from 'react';
import type { AppRole } from '@/core/types';
import { AdminUtilitiesScreen } from '../menus/adminMenus';
import { UtilitiesScreen as GuardianUtilitiesScreen } from '../menus/guardianMenus';
import { UtilitiesScreen as TeacherUtilitiesScreen } from '../menus/teacherMenus';
import { RouteStack } from '../RouteStack';

const HOME_SCREENS: Record<Exclude<AppRole, 'staff'>, () => ComponentType> = {
  guardian: () => GuardianUtilitiesScreen,
  teacher: () => TeacherUtilitiesScreen,
  admin: () => AdminUtilitiesScreen,
};

/** Holds the menu alone: whatever it opens lies above the tabs. */
export const UtilitiesNavigator = ({ userRole }: { userRole: Exclude<AppRole, 'staff'> }) => (
  <RouteStack
    routes={{ UtilitiesHome: { getComponent: HOME_SCREENS[userRole], cardColor: '#E8F4F8' } }}
    initialRouteName="UtilitiesHome"
  />
);
