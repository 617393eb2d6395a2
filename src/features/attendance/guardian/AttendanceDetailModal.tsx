import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { MarkCard } from '@/components/MarkCard';
import { SheetHeader } from '@/components/SheetHeader';
import { formatDateLong, formatTime, weekdayKey } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { GuardianAttendanceRecord } from '../attendanceTypes';
import { MarkPill } from '../MarkPill';
import { DayBadge } from './DayBadge';

type AttendanceDetailModalProps = { attendance?: GuardianAttendanceRecord; onClose: () => void };

/** One day, lesson by lesson. */
export const AttendanceDetailModal = ({ attendance, onClose }: AttendanceDetailModalProps) => (
  <BottomSheet visible={!!attendance} hasCloseButton onClose={onClose}>
    {attendance ? <DayDetail attendance={attendance} onClose={onClose} /> : null}
  </BottomSheet>
);

type DayDetailProps = { attendance: GuardianAttendanceRecord; onClose: () => void };

function DayDetail({ attendance, onClose }: DayDetailProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useSheetClearance();
  const { date, status, check_in_time: checkIn, check_out_time: checkOut, remarks, periods } = attendance;
  const weekday = weekdayKey(date);

  const renderBox = (labelKey: string, text: string) => (
    <View style={styles.box} accessible>
      <AppText look="detail">{`${t(labelKey)}:`}</AppText>
      <AppText look="label">{text}</AppText>
    </View>
  );
  return (
    <>
      <SheetHeader
        mark={<DayBadge status={status} size={48} />}
        title={weekday ? t(weekday) : formatDateLong(date)}
        onClose={onClose}
      >
        {weekday ? <AppText look="body">{formatDateLong(date)}</AppText> : null}
      </SheetHeader>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]} bounces={false}>
        {remarks ? renderBox('attendance.reason', remarks) : null}
        <AppText look="heading">{periods.length > 0 ? t('attendance.periods') : 'No Periods Data'}</AppText>
        {periods.map(({ id, label, start_time: start, end_time: end, status: mark }, index) => (
          <MarkCard key={id || index} title={label} detail={start && end && `${start} - ${end}`}>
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
  content: { gap: Spacing.sm, padding: Spacing.md },
  box: { gap: 2, padding: Spacing.md, borderRadius: Radius.md, backgroundColor: colors.backgroundSecondary },
}));
