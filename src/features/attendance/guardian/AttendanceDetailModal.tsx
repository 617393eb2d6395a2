import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { MarkCard } from '@/components/MarkCard';
import { listOf } from '@/core/http/replies';
import { formatTime, weekdayKey } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { GuardianAttendanceRecord } from '../attendanceTypes';
import { MarkPill } from '../MarkPill';
import { DayBadge } from './DayBadge';

type AttendanceDetailModalProps = { attendance?: GuardianAttendanceRecord; onClose: () => void };

/** One day, lesson by lesson. */
export const AttendanceDetailModal = ({ attendance, onClose }: AttendanceDetailModalProps) => (
  <BottomSheet visible={!!attendance} onClose={onClose}>
    {attendance ? <DayDetail attendance={attendance} /> : null}
  </BottomSheet>
);

function DayDetail({ attendance }: { attendance: GuardianAttendanceRecord }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useSheetClearance();
  const { date, status, check_in_time: checkIn, check_out_time: checkOut, remarks } = attendance;
  const periods = listOf(attendance.periods);
  const weekday = weekdayKey(date);

  const renderBox = (labelKey: string, text: string) => (
    <View style={styles.box} accessible>
      <AppText look="detail">{`${t(labelKey)}:`}</AppText>
      <AppText look="label">{text}</AppText>
    </View>
  );
  return (
    <>
      <View style={styles.header}>
        <DayBadge status={status} size={48} />
        <View style={styles.texts}>
          {weekday ? (
            <AppText role="heading" look="heading">
              {t(weekday)}
            </AppText>
          ) : null}
          <AppText look="body">{date}</AppText>
        </View>
      </View>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]} bounces={false}>
        {remarks ? renderBox('attendance.reason', remarks) : null}
        <AppText look="heading">{periods.length > 0 ? t('attendance.periods') : 'No Periods Data'}</AppText>
        {periods.map(({ id, label, start_time: start, end_time: end, status: mark }, index) => (
          <MarkCard key={id || index} title={label ?? ''} detail={start && end && `${start} - ${end}`}>
            {/* A lesson that is still to come has no mark. */}
            {mark ? <MarkPill status={mark} /> : null}
          </MarkCard>
        ))}
        {periods.length === 0 && checkIn ? renderBox('attendance.checkIn', formatTime(checkIn)) : null}
        {periods.length === 0 && checkIn && checkOut ? renderBox('attendance.checkOut', formatTime(checkOut)) : null}
      </ScrollView>
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: Spacing.md },
  texts: { flex: 1, gap: 2 },
  content: { gap: Spacing.sm, paddingHorizontal: Spacing.md },
  box: { gap: 2, padding: Spacing.md, borderRadius: Radius.md, backgroundColor: colors.backgroundSecondary },
}));
