import { useNavigation } from '@react-navigation/native';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import { useSelfCheckIn } from '@/features/attendance/checkIn/useSelfCheckIn';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { AttendanceLinks } from '../AttendanceLinks';
import { DashboardPage } from '../DashboardPage';
import { LinkCard } from '../LinkCard';
import { SchoolHeader } from '../SchoolHeader';
import { usePull } from '../usePull';
import { MyAttendanceCard } from './MyAttendanceCard';

/** The home of the school's staff. */
export function StaffPortalDashboardScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { navigate } = useNavigation();
  const { card, onRefresh } = useSelfCheckIn('staff');
  const pull = usePull([onRefresh]);
  return (
    <DashboardPage header={<SchoolHeader role="staff" hasAvatar={false} />} {...pull}>
      <MyAttendanceCard {...card} />
      {/* Each of the school's places takes a line above them. */}
      {card.schoolConfigLoading ? null : (
        <>
          <LinkCard
            Icon={CalendarClock}
            iconColor={colors.primary}
            title={t('academic.myAttendanceHistory')}
            subtitle={t('academic.myAttendanceHistoryDesc')}
            onPress={() => navigate('StaffMyAttendanceHistory')}
          />
          <AttendanceLinks role="staff" isDetailed />
        </>
      )}
    </DashboardPage>
  );
}
