import { useNavigation } from '@react-navigation/native';
import BookMarked from 'lucide-react-native/icons/book-marked';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import User from 'lucide-react-native/icons/user';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { LinkCard } from '../LinkCard';

const ATTENDANCE_LINKS = [
  {
    route: 'StaffStudentAttendanceClassList',
    Icon: ClipboardList,
    iconColor: '#E09400',
    titleKey: 'staff.dashboard.studentAttendance',
    subtitleKey: 'staff.dashboard.studentAttendanceCollectSubtitle',
  },
  {
    route: 'StaffTeacherAttendance',
    Icon: BookMarked,
    iconColor: '#0593D3',
    titleKey: 'staff.dashboard.teacherAttendance',
    subtitleKey: 'staff.common.viewOnly',
  },
  {
    route: 'StaffViewAttendance',
    Icon: User,
    iconColor: '#22C55E',
    titleKey: 'staff.dashboard.staffAttendance',
    subtitleKey: 'staff.attendance.staffAttendanceViewOnly',
  },
] as const;

/** The ways from the staff's home into the attendance of everybody at the school. */
export function AttendanceLinks() {
  const { t } = useAppTranslation();
  const { navigate } = useNavigation();
  return ATTENDANCE_LINKS.map(({ route, titleKey, subtitleKey, ...look }) => (
    <LinkCard key={route} {...look} title={t(titleKey)} subtitle={t(subtitleKey)} onPress={() => navigate(route)} />
  ));
}
