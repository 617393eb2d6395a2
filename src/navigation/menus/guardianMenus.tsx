import Award from 'lucide-react-native/icons/award';
import BookOpen from 'lucide-react-native/icons/book-open';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import CreditCard from 'lucide-react-native/icons/credit-card';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import ScrollText from 'lucide-react-native/icons/scroll-text';
import User from 'lucide-react-native/icons/user';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { MenuHub } from './MenuHub';
import type { MenuGridItem, MenuListItem } from './menuItems';
import { menuRow } from './menuRow';
import { useOpenRoute } from './useOpenRoute';

const academicTiles: MenuGridItem[] = [
  { icon: BookOpen, labelKey: 'academic.class', gradientColors: ['#38BDF8', '#0284C7'], navKey: 'ClassInfo' },
  { icon: ClipboardList, labelKey: 'academic.exams', gradientColors: ['#FBBF24', '#E08600'], navKey: 'Exams' },
  { icon: CalendarClock, labelKey: 'academic.timetable', gradientColors: ['#A78BFA', '#7C3AED'], navKey: 'Timetable' },
];

const academicRows: MenuListItem[] = [
  menuRow('Attendance', CalendarCheck, 'academic.attendance', 'green'),
  menuRow('GuardianHomework', BookOpen, 'academic.homework', 'orange'),
  menuRow('GuardianAcademicReport', ChartColumn, 'academic.academicReport', 'blue'),
  menuRow('GuardianReportCard', Award, 'academic.reportCard', 'purple'),
  { ...menuRow('Profile', User, 'profile.title', 'sky'), subtitleKey: 'profile.viewFullProfile' },
];

export const useAcademicScreen = () => ({
  mainItems: academicTiles,
  moreItems: academicRows,
  handleMenuPress: useOpenRoute(),
});

/** The guardian's way to everything about the child's learning. */
export function AcademicScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { mainItems, moreItems, handleMenuPress } = useAcademicScreen();
  return (
    <MenuHub
      header={<TabScreenHeader title={t('academic.title')} backgroundColor={colors.primary} />}
      sections={[
        { titleKey: 'academic.mainSection', tiles: mainItems },
        { titleKey: 'academic.moreSection', rows: moreItems },
      ]}
      onItemPress={handleMenuPress}
    />
  );
}

const utilityTiles: MenuGridItem[] = [
  {
    icon: GraduationCap,
    labelKey: 'utilities.schoolInfo',
    gradientColors: ['#60A5FA', '#2563EB'],
    navKey: 'SchoolInfo',
  },
  { icon: ScrollText, labelKey: 'utilities.rules', gradientColors: ['#94A3B8', '#4B5563'], navKey: 'Rules' },
  { icon: CreditCard, labelKey: 'utilities.schoolFees', gradientColors: ['#34D399', '#059669'], navKey: 'SchoolFees' },
];

export const useUtilitiesScreen = () => ({
  mainItems: utilityTiles,
  moreItems: [menuRow('LeaveRequest', CalendarCheck, 'academic.leaveRequest', 'orange')],
  handleMenuPress: useOpenRoute(),
});

export function UtilitiesScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { mainItems, moreItems, handleMenuPress } = useUtilitiesScreen();
  return (
    <MenuHub
      header={<TabScreenHeader title={t('utilities.title')} backgroundColor={colors.primary} />}
      sections={[
        { titleKey: 'utilities.mainSection', tiles: mainItems },
        { titleKey: 'utilities.moreSection', rows: moreItems },
      ]}
      onItemPress={handleMenuPress}
    />
  );
}
