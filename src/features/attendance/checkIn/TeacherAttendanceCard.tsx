import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { TapShield } from '@/components/TapShield';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Radius, styleFactory, useTheme } from '@/theme';
import { CheckInButton } from './CheckInButton';
import { toClockTime } from './checkInTimes';
import type { SelfCheckInState } from './useSelfCheckIn';
import { Whereabouts } from './Whereabouts';

type TeacherAttendanceCardProps = SelfCheckInState & {
  title?: string;
  /** Shown in place of the times with seconds. */
  checkInTimeDisplayOverride?: string | null;
  checkOutTimeDisplayOverride?: string | null;
};

/** Teachers and staff check in and out for the day, with what the phone knows about where they are. */
export function TeacherAttendanceCard(props: TeacherAttendanceCardProps) {
  const { title, checkInTimeDisplayOverride, checkOutTimeDisplayOverride, ...state } = props;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);

  return (
    <Card style={styles.card}>
      <AppText role="heading" look="heading">
        {title ?? t('teacher.dashboardAttendance.cardTitle')}
      </AppText>
      <Whereabouts {...state} />
      <View>
        <CheckInButton {...state} />
        {/* One tap ends the day. It may be meant for "Check In", until the day's record comes, or for what stood here before. */}
        {state.checkInAt ? <TapShield key={state.attendanceLocations.length} /> : null}
      </View>
      {/* Said aloud: nothing else tells those who listen that "Check In" was taken and its button now ends the day. */}
      <View role="status" aria-live="polite" style={styles.times}>
        {[
          { label: 'Check In', time: checkInTimeDisplayOverride ?? toClockTime(state.checkInAt) },
          { label: 'Check Out', time: checkOutTimeDisplayOverride ?? toClockTime(state.checkOutAt) },
        ].map(({ label, time }) => (
          <View key={label} style={styles.timeBox}>
            <AppText look="detail">{label}</AppText>
            <AppText look="heading">{time ?? '--'}</AppText>
          </View>
        ))}
      </View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  // The button has to stand clear of the tab bar on small phones, in Myanmar too.
  card: { gap: 8 },
  times: { flexDirection: 'row', gap: 12 },
  timeBox: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    padding: 12,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
  },
}));
