import { useNavigation } from '@react-navigation/native';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { LoadingView } from '@/components/LoadingView';
import { isAwaited } from '@/core/http/isAwaited';
import { TeacherAttendanceCard } from '@/features/attendance/checkIn/TeacherAttendanceCard';
import { PendingLeaveRequests } from '@/features/leave/review/PendingLeaveRequests';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { DashboardPage } from '../DashboardPage';
import { LinkCard } from '../LinkCard';
import { SchoolBar } from '../SchoolHeader';
import { TodayClassesCard } from './TodayClassesCard';
import { useDashboardScreen } from './useDashboardScreen';
import { WelcomeCard } from './WelcomeCard';

/** The teacher's home. */
export function DashboardScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { navigate } = useNavigation();
  const { user, school, canCheckIn, attendanceState, classes, pendingLeave, pull } = useDashboardScreen();

  // Each of the school's places takes a line of the card.
  const isPushedDown = isAwaited(classes) || (canCheckIn && attendanceState.schoolConfigLoading);
  return (
    <DashboardPage header={<SchoolBar role="teacher" profile={user} school={school} />} {...pull}>
      {canCheckIn === undefined ? (
        <LoadingView />
      ) : (
        <>
          <WelcomeCard user={user} />
          {canCheckIn ? <TeacherAttendanceCard {...attendanceState} /> : null}
          <TodayClassesCard load={classes} />
          {isPushedDown ? null : <PendingLeaveRequests lists={[pendingLeave]} />}
          {isPushedDown || isAwaited(pendingLeave.load) ? null : (
            <LinkCard
              Icon={CalendarDays}
              iconColor={colors.primary}
              title={t('teacher.myTeachingSchedule')}
              action={t('teacher.fullView')}
              onPress={() => navigate('FullTimetable')}
            />
          )}
        </>
      )}
    </DashboardPage>
  );
}
