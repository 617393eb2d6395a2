import { useNavigation } from '@react-navigation/native';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { LinkCard } from './LinkCard';

const ROUTES = {
  admin: {
    student: 'AdminStudentAttendanceClassList',
    teacher: 'AdminTeacherAttendance',
    staff: 'AdminViewAttendance',
  },
  staff: {
    student: 'StaffStudentAttendanceClassList',
    teacher: 'StaffTeacherAttendance',
    staff: 'StaffViewAttendance',
  },
} as const;

/** The ways to everybody's attendance. */
export function AttendanceCards({ role }: { role: keyof typeof ROUTES }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { navigate } = useNavigation();
  return (['student', 'teacher', 'staff'] as const).map((group) => (
    <LinkCard
      key={group}
      Icon={CalendarDays}
      iconColor={colors.primary}
      title={t(`staff.dashboard.${group}Attendance`)}
      onPress={() => navigate(ROUTES[role][group])}
    />
  ));
}
