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
import { type MenuSection, menuRow, menuTile } from './menuItems';

const utilitySections: MenuSection[] = [
  {
    titleKey: 'utilities.main',
    tiles: [
      menuTile('StaffAcademic', BookOpen, 'common.academic', ['#7C3AED', '#6D28D9']),
      menuTile('StaffSchoolInfo', GraduationCap, 'utilities.schoolInfo', ['#2563EB', '#2563EB']),
      menuTile('StaffRules', ScrollText, 'utilities.rules', ['#4B5563', '#4B5563']),
    ],
  },
  {
    titleKey: 'utilities.more',
    rows: [
      menuRow('StaffMyLeaveRequest', BookOpen, 'utilities.myLeaveRequest', 'orange'),
      menuRow('StaffDailyReport', ChartColumn, 'utilities.dailyReport', 'blue'),
    ],
  },
];

export function StaffUtilitiesScreen() {
  const { t } = useAppTranslation();
  return <MenuHub header={<StaffPortalTabHeader title={t('common.utilities')} />} sections={utilitySections} />;
}

const academicSections: MenuSection[] = [
  {
    titleKey: 'utilities.attendance',
    tiles: [
      menuTile('StaffTeacherAttendance', BookMarked, 'staff.common.teacher', ['#00D4FF', '#0593D3']),
      menuTile('StaffStudentAttendanceClassList', ClipboardList, 'staff.common.student', ['#FFB800', '#E09400']),
      menuTile('StaffViewAttendance', User, 'staff.common.staff', ['#22C55E', '#16A34A']),
    ],
  },
  {
    titleKey: 'utilities.more',
    rows: [
      menuRow(
        'StaffMyAttendanceHistory',
        Clock,
        'attendance.title',
        'cyan',
        'staff.academic.viewPersonalAttendanceRecords',
      ),
    ],
  },
];

/** Attendance at the school, and one's own. */
export function StaffAcademicScreen() {
  const { t } = useAppTranslation();
  const header = <TabScreenHeader title={t('common.academic')} userRole="staff" showBackButton />;
  return <MenuHub header={header} sections={academicSections} />;
}
