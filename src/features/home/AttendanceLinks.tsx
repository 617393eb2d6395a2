import { useNavigation } from '@react-navigation/native';
import BookMarked from 'lucide-react-native/icons/book-marked';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import User from 'lucide-react-native/icons/user';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { LinkCard } from './LinkCard';

const LINKS = [
  {
    titleKey: 'staff.dashboard.studentAttendance',
    subtitleKey: 'staff.dashboard.studentAttendanceCollectSubtitle',
    look: { Icon: ClipboardList, iconColor: '#E09400' },
    routes: { admin: 'AdminStudentAttendanceClassList', staff: 'StaffStudentAttendanceClassList' },
  },
  {
    titleKey: 'staff.dashboard.teacherAttendance',
    subtitleKey: 'staff.common.viewOnly',
    look: { Icon: BookMarked, iconColor: '#0593D3' },
    routes: { admin: 'AdminTeacherAttendance', staff: 'StaffTeacherAttendance' },
  },
  {
    titleKey: 'staff.dashboard.staffAttendance',
    subtitleKey: 'staff.attendance.staffAttendanceViewOnly',
    look: { Icon: User, iconColor: '#22C55E' },
    routes: { admin: 'AdminViewAttendance', staff: 'StaffViewAttendance' },
  },
] as const;

type AttendanceLinksProps = {
  role: 'admin' | 'staff';
  /** Says what can be done there, and gives each link a look of its own. */
  isDetailed?: boolean;
};

/** The ways from a home to everybody's attendance. */
export function AttendanceLinks({ role, isDetailed = false }: AttendanceLinksProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { navigate } = useNavigation();
  return LINKS.map(({ titleKey, subtitleKey, look, routes }) => (
    <LinkCard
      key={titleKey}
      {...(isDetailed ? look : { Icon: CalendarDays, iconColor: colors.primary })}
      title={t(titleKey)}
      subtitle={isDetailed ? t(subtitleKey) : undefined}
      onPress={() => navigate(routes[role])}
    />
  ));
}
