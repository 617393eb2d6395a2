import BookMarked from 'lucide-react-native/icons/book-marked';
import BookOpen from 'lucide-react-native/icons/book-open';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Clock from 'lucide-react-native/icons/clock';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import ScrollText from 'lucide-react-native/icons/scroll-text';
import User from 'lucide-react-native/icons/user';
import { StaffPortalTabHeader } from '@/components/StaffPortalTabHeader';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { MenuHub } from './MenuHub';
import type { MenuGridItem, MenuListItem } from './menuItems';
import { menuRow } from './menuRow';
import { useOpenRoute } from './useOpenRoute';

const utilityTiles: MenuGridItem[] = [
  { icon: BookOpen, labelKey: 'common.academic', gradientColors: ['#7C3AED', '#6D28D9'], navKey: 'StaffAcademic' },
  {
    icon: GraduationCap,
    labelKey: 'utilities.schoolInfo',
    gradientColors: ['#2563EB', '#2563EB'],
    navKey: 'StaffSchoolInfo',
  },
  { icon: ScrollText, labelKey: 'utilities.rules', gradientColors: ['#4B5563', '#4B5563'], navKey: 'StaffRules' },
];

const utilityRows: MenuListItem[] = [
  menuRow('StaffMyLeaveRequest', BookOpen, 'utilities.myLeaveRequest', 'orange'),
  menuRow('StaffDailyReport', ChartColumn, 'utilities.dailyReport', 'blue'),
];

export const useUtilitiesScreen = () => ({
  mainItems: utilityTiles,
  moreItems: utilityRows,
  handleMenuPress: useOpenRoute(),
});

export function StaffUtilitiesScreen() {
  const { t } = useAppTranslation();
  const { mainItems, moreItems, handleMenuPress } = useUtilitiesScreen();
  return (
    <MenuHub
      header={<StaffPortalTabHeader title={t('common.utilities')} />}
      sections={[
        { titleKey: 'utilities.main', tiles: mainItems },
        { titleKey: 'utilities.more', rows: moreItems },
      ]}
      onItemPress={handleMenuPress}
    />
  );
}

const attendanceTiles: MenuGridItem[] = [
  {
    icon: BookMarked,
    labelKey: 'staff.common.teacher',
    gradientColors: ['#00D4FF', '#0593D3'],
    navKey: 'StaffTeacherAttendance',
  },
  {
    icon: ClipboardList,
    labelKey: 'staff.common.student',
    gradientColors: ['#FFB800', '#E09400'],
    navKey: 'StaffStudentAttendanceClassList',
  },
  { icon: User, labelKey: 'staff.common.staff', gradientColors: ['#22C55E', '#16A34A'], navKey: 'StaffViewAttendance' },
];

const academicRows: MenuListItem[] = [
  {
    ...menuRow('StaffMyAttendanceHistory', Clock, 'attendance.title', 'sky'),
    subtitleKey: 'staff.academic.viewPersonalAttendanceRecords',
  },
];

export function StaffAcademicScreen() {
  const { t } = useAppTranslation();
  const openRoute = useOpenRoute();
  return (
    <MenuHub
      header={<TabScreenHeader title={t('common.academic')} userRole="staff" />}
      sections={[
        { titleKey: 'utilities.attendance', tiles: attendanceTiles },
        { titleKey: 'utilities.more', rows: academicRows },
      ]}
      onItemPress={openRoute}
    />
  );
}
