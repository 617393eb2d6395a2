import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import LayoutDashboard from 'lucide-react-native/icons/layout-dashboard';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Mail from 'lucide-react-native/icons/mail';
import Megaphone from 'lucide-react-native/icons/megaphone';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import User from 'lucide-react-native/icons/user';
import type { AppRole } from '@/core/session/types';
import { StaffProfileTab } from '@/features/account/profile/ProfileScreen';
import { AnnouncementScreen } from '@/features/announcements/guardian/AnnouncementScreen';
import {
  AdminAnnouncementsScreen,
  StaffAnnouncementTab,
  TeacherAnnouncementScreen,
} from '@/features/announcements/portals/AnnouncementScreen';
import { AdminDashboardScreen } from '@/features/home/admin/AdminDashboardScreen';
import { HomeScreen } from '@/features/home/guardian/HomeScreen';
import { StaffPortalDashboardScreen } from '@/features/home/staff/StaffPortalDashboardScreen';
import { DashboardScreen } from '@/features/home/teacher/DashboardScreen';
import { MessageScreen as GuardianMessageScreen } from '@/features/messaging/guardian/MessageScreen';
import { AdminMessageScreen, MessageScreen } from '@/features/messaging/school/MessageScreen';
import { StaffPayslipsTab } from '@/features/payslips/PayslipsScreen';
import { AdminOverviewScreen, AdminUtilitiesScreen } from '../menus/adminMenus';
import { GuardianUtilitiesScreen } from '../menus/guardianMenus';
import { StaffUtilitiesScreen } from '../menus/staffMenus';
import { TeacherAcademicScreen, TeacherUtilitiesScreen } from '../menus/teacherMenus';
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
    { ...announce, getComponent: () => AnnouncementScreen },
    { ...dashboard, getComponent: () => HomeScreen },
    { ...utilities, getComponent: () => GuardianUtilitiesScreen },
    { ...message, getComponent: () => GuardianMessageScreen },
  ],
  teacher: [
    { ...academic, getComponent: () => TeacherAcademicScreen },
    { ...announce, getComponent: () => TeacherAnnouncementScreen },
    { ...dashboard, getComponent: () => DashboardScreen },
    { ...utilities, getComponent: () => TeacherUtilitiesScreen },
    { ...message, getComponent: () => MessageScreen },
  ],
  admin: [
    { ...academic, getComponent: () => AdminOverviewScreen },
    { ...announce, getComponent: () => AdminAnnouncementsScreen },
    { ...dashboard, getComponent: () => AdminDashboardScreen },
    { ...utilities, getComponent: () => AdminUtilitiesScreen },
    { ...message, getComponent: () => AdminMessageScreen },
  ],
  staff: [
    { ...announce, getComponent: () => StaffAnnouncementTab },
    { ...utilities, getComponent: () => StaffUtilitiesScreen },
    { ...dashboard, getComponent: () => StaffPortalDashboardScreen },
    { ...payslips, getComponent: () => StaffPayslipsTab },
    { ...profile, getComponent: () => StaffProfileTab },
  ],
};
