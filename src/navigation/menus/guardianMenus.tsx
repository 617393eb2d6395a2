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
import { MenuHub } from './MenuHub';
import { type MenuSection, menuRow, menuTile } from './menuItems';

const academicSections: MenuSection[] = [
  {
    titleKey: 'academic.mainSection',
    tiles: [
      menuTile('ClassInfo', BookOpen, 'academic.class', ['#38BDF8', '#0284C7']),
      menuTile('Exams', ClipboardList, 'academic.exams', ['#FBBF24', '#E08600']),
      menuTile('Timetable', CalendarClock, 'academic.timetable', ['#A78BFA', '#7C3AED']),
    ],
  },
  {
    titleKey: 'academic.moreSection',
    rows: [
      menuRow('Attendance', CalendarCheck, 'academic.attendance', 'green'),
      menuRow('GuardianHomework', BookOpen, 'academic.homework', 'orange'),
      menuRow('GuardianAcademicReport', ChartColumn, 'academic.academicReport', 'blue'),
      menuRow('GuardianReportCard', Award, 'academic.reportCard', 'purple'),
      menuRow('Profile', User, 'profile.title', 'sky', 'profile.viewFullProfile'),
    ],
  },
];

/** The guardian's way to everything about the child's learning. */
export function GuardianAcademicScreen() {
  const { t } = useAppTranslation();
  return <MenuHub header={<TabScreenHeader title={t('academic.title')} />} sections={academicSections} />;
}

const utilitySections: MenuSection[] = [
  {
    titleKey: 'utilities.mainSection',
    tiles: [
      menuTile('SchoolInfo', GraduationCap, 'utilities.schoolInfo', ['#60A5FA', '#2563EB']),
      menuTile('Rules', ScrollText, 'utilities.rules', ['#94A3B8', '#4B5563']),
      menuTile('SchoolFees', CreditCard, 'utilities.schoolFees', ['#34D399', '#059669']),
    ],
  },
  {
    titleKey: 'utilities.moreSection',
    rows: [menuRow('LeaveRequest', CalendarCheck, 'academic.leaveRequest', 'orange')],
  },
];

export function GuardianUtilitiesScreen() {
  const { t } = useAppTranslation();
  return <MenuHub header={<TabScreenHeader title={t('utilities.title')} />} sections={utilitySections} />;
}
