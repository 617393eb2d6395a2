import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Clock from 'lucide-react-native/icons/clock';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import ScrollText from 'lucide-react-native/icons/scroll-text';
import User from 'lucide-react-native/icons/user';
import { AdminTabScreenHeader } from '@/components/AdminTabScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { MenuHub } from './MenuHub';
import type { MenuGridItem, MenuListItem } from './menuItems';
import { menuRow } from './menuRow';
import { useOpenRoute } from './useOpenRoute';

const academicTiles: MenuGridItem[] = [
  { icon: ClipboardList, labelKey: 'academic.exam', gradientColors: ['#F59E0B', '#D97706'], navKey: 'AdminExams' },
];

const attendanceRows: MenuListItem[] = [
  {
    ...menuRow('AdminStudentAttendanceClassList', ClipboardList, 'staff.dashboard.studentAttendance', 'gold'),
    subtitleKey: 'admin.academic.studentAttendanceSubtitle',
  },
  {
    ...menuRow('AdminTeacherAttendance', Clock, 'staff.dashboard.teacherAttendance', 'ocean'),
    subtitleKey: 'admin.academic.teacherAttendanceSubtitle',
  },
  {
    ...menuRow('AdminViewAttendance', User, 'staff.dashboard.staffAttendance', 'azure'),
    subtitleKey: 'admin.academic.staffAttendanceSubtitle',
  },
];

export const useAdminAcademicScreen = () => ({
  mainItems: academicTiles,
  attendanceItems: attendanceRows,
  handleMenuPress: useOpenRoute(),
});

export function AdminOverviewScreen() {
  const { t } = useAppTranslation();
  const { mainItems, attendanceItems, handleMenuPress } = useAdminAcademicScreen();
  return (
    <MenuHub
      header={<AdminTabScreenHeader title={t('common.academic')} />}
      sections={[
        { titleKey: 'academic.main', tiles: mainItems },
        { titleKey: 'utilities.attendance', rows: attendanceItems },
      ]}
      onItemPress={handleMenuPress}
    />
  );
}

const utilityTiles: MenuGridItem[] = [
  {
    icon: GraduationCap,
    labelKey: 'utilities.schoolInfo',
    gradientColors: ['#2563EB', '#2563EB'],
    navKey: 'AdminSchoolInfo',
  },
  { icon: ScrollText, labelKey: 'utilities.rules', gradientColors: ['#4B5563', '#4B5563'], navKey: 'AdminRules' },
];

const utilityRows: MenuListItem[] = [
  menuRow('AdminStudentLeaveRequests', CalendarCheck, 'utilities.studentLeaveRequests', 'purple'),
  menuRow('AdminTeacherLeaveRequests', CalendarCheck, 'utilities.teacherLeaveRequests', 'amber'),
  menuRow('AdminStaffLeaveRequests', CalendarCheck, 'utilities.staffLeaveRequests', 'sky'),
  menuRow('AdminDailyReport', ChartColumn, 'utilities.dailyReport', 'blue'),
];

export const useAdminUtilitiesScreen = () => ({
  mainItems: utilityTiles,
  moreItems: utilityRows,
  handleMenuPress: useOpenRoute(),
});

export function AdminUtilitiesScreen() {
  const { t } = useAppTranslation();
  const { mainItems, moreItems, handleMenuPress } = useAdminUtilitiesScreen();
  return (
    <MenuHub
      header={<AdminTabScreenHeader title={t('common.utilities')} />}
      sections={[
        { titleKey: 'utilities.main', tiles: mainItems },
        { titleKey: 'utilities.more', rows: moreItems },
      ]}
      onItemPress={handleMenuPress}
    />
  );
}
