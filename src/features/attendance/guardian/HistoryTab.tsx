import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useState } from 'react';
import { LoadedList } from '@/components/LoadedList';
import { MonthStepper } from '@/components/MonthStepper';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import type { GuardianAttendanceRecord } from '../attendanceTypes';
import { AttendanceDetailModal } from './AttendanceDetailModal';
import { AttendanceRecord } from './AttendanceRecord';
import type { ChildAttendance } from './useChildAttendance';

/** The days of a month. */
export function HistoryTab({ attendance }: { attendance: ChildAttendance }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { month, showMonth, shown } = attendance;
  const [openDay, setOpenDay] = useState<GuardianAttendanceRecord>();
  return (
    <>
      <LoadedList
        load={shown}
        data={shown.data?.days}
        keyExtractor={({ id, date }, index) => String(id || date || index)}
        renderItem={({ item }) => <AttendanceRecord record={item} onPress={setOpenDay} />}
        ListHeaderComponent={<MonthStepper month={month} onMonthChange={showMonth} iconColor={colors.primary} />}
        emptyIcon={<CalendarDays size={moderateScale(48)} color={colors.textMuted} />}
        emptyText={t('attendance.noRecords')}
      />
      <AttendanceDetailModal attendance={openDay} onClose={() => setOpenDay(undefined)} />
    </>
  );
}
