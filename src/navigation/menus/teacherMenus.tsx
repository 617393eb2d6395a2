import { CommonActions, useNavigation } from '@react-navigation/native';
import Award from 'lucide-react-native/icons/award';
import BookMarked from 'lucide-react-native/icons/book-marked';
import BookOpen from 'lucide-react-native/icons/book-open';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Clock from 'lucide-react-native/icons/clock';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import History from 'lucide-react-native/icons/history';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import ScrollText from 'lucide-react-native/icons/scroll-text';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { MenuHub } from './MenuHub';
import type { MenuBadgeItem, MenuGridItem, MenuListItem, MenuRoute } from './menuItems';
import { menuRow } from './menuRow';
import { useOpenRoute } from './useOpenRoute';

const academicTiles: MenuGridItem[] = [
  { icon: BookOpen, labelKey: 'academic.myClasses', gradientColors: ['#38BDF8', '#0284C7'], navKey: 'MyClasses' },
  { icon: ClipboardList, labelKey: 'academic.exam', gradientColors: ['#FBBF24', '#E08600'], navKey: 'ExamsTests' },
  {
    icon: BookMarked,
    labelKey: 'academic.subjects',
    gradientColors: ['#A78BFA', '#7C3AED'],
    navKey: 'TeacherSubjects',
  },
];

const academicRows: MenuListItem[] = [
  menuRow('TeacherAttendanceHistory', Clock, 'academic.myAttendanceHistory', 'sky'),
  menuRow('TakeAttendance', CalendarCheck, 'academic.takeAttendance', 'green'),
  menuRow('AttendanceHistorySelection', History, 'academic.attendanceHistory', 'purple'),
  menuRow('TeacherHomework', BookMarked, 'academic.homework', 'orange'),
  menuRow('AcademicReport', ChartColumn, 'academic.academicReport', 'blue'),
  menuRow('TeacherReportCard', Award, 'academic.reportCard', 'amber'),
];

export function useAcademicScreen() {
  const navigation = useNavigation();
  return {
    mainItems: academicTiles,
    moreItems: academicRows,
    handleMenuPress(navKey: MenuRoute) {
      // This tab's own stack holds placeholders under some of these names, so the navigator above it is asked.
      const above = navigation.getParent() ?? navigation;
      above.dispatch(CommonActions.navigate(navKey, navKey === 'ExamsTests' ? { initialTab: 'upcoming' } : undefined));
    },
  };
}

export function AcademicScreen() {
  const { t } = useAppTranslation();
  const { mainItems, moreItems, handleMenuPress } = useAcademicScreen();
  return (
    <MenuHub
      header={<TabScreenHeader title={t('common.academic')} userRole="teacher" />}
      sections={[
        { titleKey: 'academic.main', tiles: mainItems },
        { titleKey: 'academic.more', rows: moreItems },
      ]}
      onItemPress={handleMenuPress}
    />
  );
}

const utilityTiles: MenuGridItem[] = [
  { icon: ReceiptText, labelKey: 'utilities.payslips', gradientColors: ['#34D399', '#059669'], navKey: 'Payslips' },
  {
    icon: GraduationCap,
    labelKey: 'utilities.schoolInfo',
    gradientColors: ['#60A5FA', '#2563EB'],
    navKey: 'TeacherSchoolInfo',
  },
  { icon: ScrollText, labelKey: 'utilities.rules', gradientColors: ['#94A3B8', '#4B5563'], navKey: 'TeacherRules' },
];

const approvalRows: MenuBadgeItem[] = [
  { ...menuRow('StudentLeaveRequests', CalendarCheck, 'utilities.studentLeaveRequests', 'purple'), badgeCount: 0 },
];

const utilityRows: MenuListItem[] = [
  menuRow('MyLeaveRequest', BookOpen, 'utilities.myLeaveRequest', 'orange'),
  menuRow('DailyReport', ChartColumn, 'utilities.dailyReport', 'blue'),
];

export const useUtilitiesScreen = () => ({
  mainItems: utilityTiles,
  approvalItems: approvalRows,
  moreItems: utilityRows,
  handleMenuPress: useOpenRoute(),
});

export function UtilitiesScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { mainItems, approvalItems, moreItems, handleMenuPress } = useUtilitiesScreen();
  return (
    <MenuHub
      header={<TabScreenHeader title={t('common.utilities')} userRole="teacher" />}
      sections={[
        { titleKey: 'utilities.main', tiles: mainItems },
        { titleKey: 'utilities.approvals', indicatorColor: colors.warning, badgeRows: approvalItems },
        { titleKey: 'utilities.more', rows: moreItems },
      ]}
      onItemPress={handleMenuPress}
    />
  );
}
