import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import { AppText } from '@/components/AppText';
import { CalendarView } from '@/components/CalendarView';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import { PillTabs } from '@/components/PillTabs';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { AttendanceHistoryRecord } from '../attendanceTypes';
import { AttendanceCard } from './AttendanceCard';
import { DetailDrawer } from './DetailDrawer';
import { dotsOf } from './historyRules';
import type { DayFilter } from './useDayFilter';
import type { useRecordDetail } from './useRecordDetail';

type HistoryViewProps = {
  title: string;
  /** Colour of the header, the spinners and the dots on the calendar. */
  color: string;
  heading?: string;
  /** Whose lessons these are, when they are those of one class. */
  className?: string;
  /** In place of "No attendance records found". */
  emptyText?: string;
  history: {
    filter: DayFilter;
    detail: ReturnType<typeof useRecordDetail>;
    load: ListLoad;
    /** The lessons of the day that is shown. */
    records: AttendanceHistoryRecord[];
    /** Lessons whose days have a dot on the calendar. */
    datedRecords: AttendanceHistoryRecord[];
  };
};

/** The lessons of a day, today's first, and the students of each. */
export function HistoryView({ title, color, heading, className, emptyText, history }: HistoryViewProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { filter, detail, load, records, datedRecords } = history;
  const isDayMissing = filter.activeFilter === 'custom' && !filter.selectedDate;
  const hasHeading = !!heading && records.length > 0;

  return (
    <Screen>
      <ScreenHeader title={title} backgroundColor={color} />
      <PillTabs
        tabs={[
          { id: 'today', label: t('attendance.today') },
          { id: 'custom', label: t('attendance.custom') },
        ]}
        activeTab={filter.activeFilter}
        onTabPress={filter.handleFilterPress}
        activeColor={colors.listIconTeal}
      />
      <LoadedList
        load={load}
        data={records}
        renderItem={({ item }) => <AttendanceCard record={item} className={className} onPress={detail.openRecord} />}
        ListHeaderComponent={
          filter.isCalendarVisible || hasHeading ? (
            <>
              {filter.isCalendarVisible ? (
                <CalendarView
                  selectedDate={filter.selectedDateDay}
                  eventIndicators={dotsOf(datedRecords, filter.month, color)}
                  onDateSelect={filter.handleDaySelect}
                  onMonthChange={filter.handleMonthChange}
                  initialMonth={filter.month.month}
                  initialYear={filter.month.year}
                />
              ) : null}
              {hasHeading ? (
                <AppText role="heading" look="heading">
                  {heading}
                </AppText>
              ) : null}
            </>
          ) : null
        }
        ListHeaderComponentStyle={styles.top}
        emptyIcon={<CalendarCheck size={moderateScale(48)} color={colors.textMuted} />}
        emptyText={emptyText ?? (isDayMissing ? undefined : t('screens.noRecordsFound'))}
        color={color}
      />
      <DetailDrawer {...detail} onClose={detail.closeRecord} />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  top: { gap: Spacing.md },
}));
