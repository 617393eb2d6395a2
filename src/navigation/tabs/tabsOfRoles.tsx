import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import LayoutDashboard from 'lucide-react-native/icons/layout-dashboard';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Mail from 'lucide-react-native/icons/mail';
import Megaphone from 'lucide-react-native/icons/megaphone';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import User from 'lucide-react-native/icons/user';
import type { AppRole } from '@/core/session/types';
import { DashboardScreen } from '@/features/home/DashboardScreen';
import { HomeScreen } from '@/features/home/HomeScreen';
import { StaffPortalDashboardScreen } from '@/features/home/StaffPortalDashboardScreen';
import * as adminMenus from '../menus/adminMenus';
import * as guardianMenus from '../menus/guardianMenus';
import * as staffMenus from '../menus/staffMenus';
import * as teacherMenus from '../menus/teacherMenus';
import * as ComingSoon from './ComingSoonTabs';
import { GuardianNavigator } from './GuardianNavigator';
import type { RoleTab } from './RoleTabs';

const academic = { name: 'Academic', labelKey: 'common.academic', icon: GraduationCap };
const announce = { name: 'Announce', labelKey: 'common.announcements', icon: Megaphone };
const dashboard = { name: 'Dashboard', icon: LayoutDashboard };
const utilities = { name: 'Utilities', labelKey: 'common.utilities', icon: LayoutGrid };
const message = { name: 'Message', labelKey: 'common.messages', icon: Mail };
const payslips = { name: 'Payslips', labelKey: 'utilities.payslips', icon: ReceiptText };
const profile = { name: 'Profile', labelKey: 'common.profile', icon: User };

/** The tabs of each role from left to right. */
export const tabsOfRoles: Record<AppRole, RoleTab[]> = {
  guardian: [
    { ...academic, getComponent: () => GuardianNavigator },
    { ...announce, getComponent: () => ComingSoon.GuardianAnnouncements },
    { ...dashboard, getComponent: () => HomeScreen },
    { ...utilities, getComponent: () => guardianMenus.UtilitiesScreen },
    { ...message, getComponent: () => ComingSoon.GuardianMessages },
  ],
  teacher: [
    { ...academic, getComponent: () => teacherMenus.AcademicScreen },
    { ...announce, getComponent: () => ComingSoon.TeacherAnnouncements },
    { ...dashboard, getComponent: () => DashboardScreen },
    { ...utilities, getComponent: () => teacherMenus.UtilitiesScreen },
    { ...message, getComponent: () => ComingSoon.TeacherMessages },
  ],
  admin: [
    { ...academic, getComponent: () => adminMenus.AdminOverviewScreen },
    { ...announce, getComponent: () => ComingSoon.AdminAnnouncements },
    { ...dashboard, getComponent: () => ComingSoon.AdminDashboard },
    { ...utilities, getComponent: () => adminMenus.AdminUtilitiesScreen },
    { ...message, getComponent: () => ComingSoon.AdminMessages },
  ],
  staff: [
    { ...announce, getComponent: () => ComingSoon.StaffAnnouncements },
    { ...utilities, getComponent: () => staffMenus.StaffUtilitiesScreen },
    { ...dashboard, getComponent: () => StaffPortalDashboardScreen },
    { ...payslips, getComponent: () => ComingSoon.StaffPayslips },
    { ...profile, getComponent: () => ComingSoon.StaffProfile },
  ],
};
