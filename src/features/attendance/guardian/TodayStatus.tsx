import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import type { TodayAttendance } from './childAttendance';
import { DayBadge } from './DayBadge';

const LABEL_KEYS = {
  present: 'attendance.todayPresent',
  absent: 'attendance.todayAbsent',
  leave: 'attendance.todayLeave',
  late: 'attendance.todayLate',
  unknown: 'common.unknown',
};

/** Whether the child is at school today. */
export function TodayStatus({ status, checkIn, checkOut, currentPeriod }: TodayAttendance) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const period = currentPeriod && status !== 'unknown' ? ` (${currentPeriod})` : '';
  const times = [
    checkIn && `${t('attendance.checkIn')}: ${checkIn}`,
    checkOut && `${t('attendance.checkOut')}: ${checkOut}`,
  ].filter(Boolean);
  return (
    <Card style={styles.card} accessible>
      <DayBadge status={status} size={52} />
      <View style={styles.texts}>
        <AppText look="heading">{t(LABEL_KEYS[status]) + period}</AppText>
        {times.length > 0 ? <AppText look="detail">{times.join(' • ')}</AppText> : null}
      </View>
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: Spacing.md },
  texts: { flex: 1, gap: 4 },
}));
