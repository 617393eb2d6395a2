import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CalendarView } from '@/components/CalendarView';
import { EmptyState } from '@/components/EmptyState';
import { LoadingView } from '@/components/LoadingView';
import { ScreenHeader } from '@/components/ScreenHeader';
import type { LoadStatus } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FlatList } from '@/platform/FlatList';
import { RefreshControl } from '@/platform/RefreshControl';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { AttendanceHistoryRecord } from '../attendanceTypes';
import { AttendanceCard } from './AttendanceCard';
import { DetailDrawer } from './DetailDrawer';
import { FilterTabs } from './FilterTabs';
import { dotsOf } from './historyRules';
import type { DayFilter } from './useDayFilter';
import type { useRecordDetail } from './useRecordDetail';

type HistoryViewProps = {
  title: string;
  /** Of the header, the spinners and the dots on the calendar. */
  color: string;
  heading?: string;
  className?: string;
  history: {
    filter: DayFilter;
    detail: ReturnType<typeof useRecordDetail>;
    /** The lessons of the day that is shown. */
    records: AttendanceHistoryRecord[];
    /** Lessons whose days have a dot on the calendar. */
    datedRecords: AttendanceHistoryRecord[];
    status: LoadStatus;
    refresh: () => Promise<unknown>;
  };
};

/** The lessons of a day, today's first, and the students of each. */
export function HistoryView({ title, color, heading, className, history }: HistoryViewProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { filter, detail, records, datedRecords, status, refresh } = history;
  const isDayMissing = filter.activeFilter === 'custom' && !filter.selectedDate;

  const renderNothing = () => {
    if (isDayMissing) return null;
    if (status === 'loading') return <LoadingView color={color} />;
    const icon = <CalendarCheck size={48} color={colors.textTertiary} />;
    return <EmptyState icon={icon} message={t('screens.noRecordsFound')} />;
  };
  return (
    <View style={styles.screen}>
      <ScreenHeader title={title} backgroundColor={color} />
      <FilterTabs activeFilter={filter.activeFilter} onFilterPress={filter.handleFilterPress} />
      <FlatList
        data={records}
        keyExtractor={(record, index) => record.id || String(index)}
        renderItem={({ item }) => (
          <AttendanceCard record={item} className={className} onPress={detail.handleCardPress} />
        )}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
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
            {heading && records.length > 0 ? (
              <AppText role="heading" style={styles.heading}>
                {heading}
              </AppText>
            ) : null}
          </>
        }
        ListHeaderComponentStyle={styles.top}
        ListEmptyComponent={renderNothing()}
        refreshControl={
          <RefreshControl refreshing={status === 'refreshing'} onRefresh={refresh} colors={[color]} tintColor={color} />
        }
      />
      <DetailDrawer
        record={detail.selectedRecord}
        students={detail.detailStudents}
        loading={detail.detailLoading}
        onClose={detail.closeDetailDrawer}
      />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  list: { flexGrow: 1, gap: 12, padding: Spacing.md, paddingTop: Spacing.sm },
  top: { gap: Spacing.md },
  heading: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md) },
}));
