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
import { TEACHER_PENDING } from '@/features/leave/review/pendingLists';
import { usePendingList } from '@/features/leave/review/usePendingList';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { MenuHub } from './MenuHub';
import { type MenuSection, menuRow, menuTile } from './menuItems';

const academicSections: MenuSection[] = [
  {
    titleKey: 'academic.main',
    tiles: [
      menuTile('MyClasses', BookOpen, 'academic.myClasses', ['#38BDF8', '#0284C7']),
      {
        ...menuTile('ExamsTests', ClipboardList, 'academic.exam', ['#FBBF24', '#E08600']),
        params: { initialTab: 'upcoming' },
      },
      menuTile('TeacherSubjects', BookMarked, 'academic.subjects', ['#A78BFA', '#7C3AED']),
    ],
  },
  {
    titleKey: 'academic.more',
    rows: [
      menuRow('TeacherAttendanceHistory', Clock, 'academic.myAttendanceHistory', 'sky'),
      menuRow('TakeAttendance', CalendarCheck, 'academic.takeAttendance', 'green'),
      menuRow('AttendanceHistorySelection', History, 'academic.attendanceHistory', 'purple'),
      menuRow('TeacherHomework', BookMarked, 'academic.homework', 'orange'),
      menuRow('AcademicReport', ChartColumn, 'academic.academicReport', 'blue'),
      menuRow('TeacherReportCard', Award, 'academic.reportCard', 'amber'),
    ],
  },
];

export function TeacherAcademicScreen() {
  const { t } = useAppTranslation();
  const header = <TabScreenHeader title={t('common.academic')} userRole="teacher" />;
  return <MenuHub header={header} sections={academicSections} />;
}

const utilitySections = (pendingLeaveCount: number): MenuSection[] => [
  {
    titleKey: 'utilities.main',
    tiles: [
      menuTile('Payslips', ReceiptText, 'utilities.payslips', ['#34D399', '#059669']),
      menuTile('TeacherSchoolInfo', GraduationCap, 'utilities.schoolInfo', ['#60A5FA', '#2563EB']),
      menuTile('TeacherRules', ScrollText, 'utilities.rules', ['#94A3B8', '#4B5563']),
    ],
  },
  {
    titleKey: 'utilities.approvals',
    indicator: 'warning',
    badgeRows: [
      {
        ...menuRow('StudentLeaveRequests', CalendarCheck, 'utilities.studentLeaveRequests', 'purple'),
        badgeCount: pendingLeaveCount,
      },
    ],
  },
  {
    titleKey: 'utilities.more',
    rows: [
      menuRow('MyLeaveRequest', BookOpen, 'utilities.myLeaveRequest', 'orange'),
      menuRow('DailyReport', ChartColumn, 'utilities.dailyReport', 'blue'),
    ],
  },
];

export function TeacherUtilitiesScreen() {
  const { t } = useAppTranslation();
  const header = <TabScreenHeader title={t('common.utilities')} userRole="teacher" />;
  const { load } = usePendingList(TEACHER_PENDING);
  return <MenuHub header={header} sections={utilitySections(load.data?.total ?? 0)} />;
}
