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
import { type MenuSection, menuRow, menuTile } from './menuItems';

const academicSections: MenuSection[] = [
  {
    titleKey: 'academic.main',
    tiles: [menuTile('AdminExams', ClipboardList, 'academic.exam', ['#F59E0B', '#D97706'])],
  },
  {
    titleKey: 'utilities.attendance',
    rows: [
      menuRow(
        'AdminStudentAttendanceClassList',
        ClipboardList,
        'staff.dashboard.studentAttendance',
        'gold',
        'admin.academic.studentAttendanceSubtitle',
      ),
      menuRow(
        'AdminTeacherAttendance',
        Clock,
        'staff.dashboard.teacherAttendance',
        'ocean',
        'admin.academic.teacherAttendanceSubtitle',
      ),
      menuRow(
        'AdminViewAttendance',
        User,
        'staff.dashboard.staffAttendance',
        'azure',
        'admin.academic.staffAttendanceSubtitle',
      ),
    ],
  },
];

export function AdminOverviewScreen() {
  const { t } = useAppTranslation();
  return <MenuHub header={<AdminTabScreenHeader title={t('common.academic')} />} sections={academicSections} />;
}

const utilitySections: MenuSection[] = [
  {
    titleKey: 'utilities.main',
    tiles: [
      menuTile('AdminSchoolInfo', GraduationCap, 'utilities.schoolInfo', ['#2563EB', '#2563EB']),
      menuTile('AdminRules', ScrollText, 'utilities.rules', ['#4B5563', '#4B5563']),
    ],
  },
  {
    titleKey: 'utilities.more',
    rows: [
      menuRow('AdminStudentLeaveRequests', CalendarCheck, 'utilities.studentLeaveRequests', 'purple'),
      menuRow('AdminTeacherLeaveRequests', CalendarCheck, 'utilities.teacherLeaveRequests', 'amber'),
      menuRow('AdminStaffLeaveRequests', CalendarCheck, 'utilities.staffLeaveRequests', 'sky'),
      menuRow('AdminDailyReport', ChartColumn, 'utilities.dailyReport', 'blue'),
    ],
  },
];

export function AdminUtilitiesScreen() {
  const { t } = useAppTranslation();
  return <MenuHub header={<AdminTabScreenHeader title={t('common.utilities')} />} sections={utilitySections} />;
}
