import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import LayoutDashboard from 'lucide-react-native/icons/layout-dashboard';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Mail from 'lucide-react-native/icons/mail';
import Megaphone from 'lucide-react-native/icons/megaphone';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import User from 'lucide-react-native/icons/user';
import type { ComponentType } from 'react';
import type { AppRole } from '@/core/types';
import { HomeScreen } from '@/features/home/HomeScreen';
import { StaffPortalDashboardScreen } from '@/features/home/StaffPortalDashboardScreen';
import { AdminOverviewScreen } from '../menus/adminMenus';
import { StaffUtilitiesScreen } from '../menus/staffMenus';
import * as ComingSoon from './ComingSoonTabs';
import type { RoleTab } from './RoleTabs';
import { TeacherAcademicTab, TeacherDashboardTab } from './TeacherNavigator';
import { UtilitiesNavigator } from './UtilitiesNavigator';

const GuardianUtilitiesTab = () => <UtilitiesNavigator userRole="guardian" />;
const TeacherUtilitiesTab = () => <UtilitiesNavigator userRole="teacher" />;
const AdminUtilitiesTab = () => <UtilitiesNavigator userRole="admin" />;

type MainTabName = 'Academic' | 'Announce' | 'Dashboard' | 'Utilities' | 'Message';

const mainTabs = (screens: Record<MainTabName, () => ComponentType>): RoleTab[] => [
  { name: 'Academic', labelKey: 'common.academic', icon: GraduationCap, getComponent: screens.Academic },
  { name: 'Announce', labelKey: 'common.announcements', icon: Megaphone, getComponent: screens.Announce },
  { name: 'Dashboard', icon: LayoutDashboard, getComponent: screens.Dashboard },
  { name: 'Utilities', labelKey: 'common.utilities', icon: LayoutGrid, getComponent: screens.Utilities },
  { name: 'Message', labelKey: 'common.messages', icon: Mail, getComponent: screens.Message },
];

/** The tabs of each role; the guardian's Academic tab is given by whoever watches its stack. */
export const tabsOfRoles = {
  guardian: (AcademicTab: ComponentType) =>
    mainTabs({
      Academic: () => AcademicTab,
      Announce: () => ComingSoon.GuardianAnnouncements,
      Dashboard: () => HomeScreen,
      Utilities: () => GuardianUtilitiesTab,
      Message: () => ComingSoon.GuardianMessages,
    }),
  teacher: () =>
    mainTabs({
      Academic: () => TeacherAcademicTab,
      Announce: () => ComingSoon.TeacherAnnouncements,
      Dashboard: () => TeacherDashboardTab,
      Utilities: () => TeacherUtilitiesTab,
      Message: () => ComingSoon.TeacherMessages,
    }),
  admin: () =>
    mainTabs({
      Academic: () => AdminOverviewScreen,
      Announce: () => ComingSoon.AdminAnnouncements,
      Dashboard: () => ComingSoon.AdminDashboard,
      Utilities: () => AdminUtilitiesTab,
      Message: () => ComingSoon.AdminMessages,
    }),
  staff: (): RoleTab[] => [
    {
      name: 'Announce',
      labelKey: 'common.announcements',
      icon: Megaphone,
      getComponent: () => ComingSoon.StaffAnnouncements,
    },
    { name: 'Utilities', labelKey: 'common.utilities', icon: LayoutGrid, getComponent: () => StaffUtilitiesScreen },
    { name: 'Dashboard', icon: LayoutDashboard, getComponent: () => StaffPortalDashboardScreen },
    {
      name: 'Payslips',
      labelKey: 'utilities.payslips',
      icon: ReceiptText,
      getComponent: () => ComingSoon.StaffPayslips,
    },
    { name: 'Profile', labelKey: 'common.profile', icon: User, getComponent: () => ComingSoon.StaffProfile },
  ],
} satisfies Record<AppRole, unknown>;
