import { AppText } from '@/components/AppText';
import { LoadedList } from '@/components/LoadedList';
import { MonthStepper } from '@/components/MonthStepper';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { ENGLISH_MONTHS } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import type { DailyAttendanceRecord } from '../attendanceTypes';
import { AttendanceRecordCard } from './AttendanceRecordCard';
import { AttendanceStatsCard } from './AttendanceStatsCard';
import { OWN_HISTORY_PORTALS, type OwnHistoryPortal } from './ownHistoryPortals';
import { useOwnHistoryScreen } from './useOwnHistoryScreen';

const renderRecord = ({ item }: { item: DailyAttendanceRecord }) => <AttendanceRecordCard record={item} />;

/** When a person came and went, month by month. */
function OwnHistoryScreen({ portal }: { portal: OwnHistoryPortal }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { month, showMonth, load } = useOwnHistoryScreen(portal);
  const { records = [], summary } = load.data ?? {};

  return (
    <Screen>
      <ScreenHeader title={t('academic.myAttendanceHistory')} backgroundColor={colors.listIconTeal} />
      <LoadedList
        load={load}
        data={records}
        renderItem={renderRecord}
        ListHeaderComponent={
          <>
            <MonthStepper
              month={month}
              title={`${ENGLISH_MONTHS[month.month - 1]?.slice(0, 3)} ${month.year}`}
              iconColor={colors.listIconTeal}
              onMonthChange={showMonth}
            />
            {summary ? <AttendanceStatsCard summary={summary} /> : null}
            {records.length > 0 ? (
              <AppText role="heading" look="heading">
                {t('attendance.history')}
              </AppText>
            ) : null}
          </>
        }
        ListHeaderComponentStyle={styles.top}
        emptyText={t('screens.noRecordsFound')}
        color={colors.listIconTeal}
      />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  top: { gap: Spacing.md },
}));

export const TeacherAttendanceHistoryScreen = () => <OwnHistoryScreen portal={OWN_HISTORY_PORTALS.teacher} />;
export const StaffMyAttendanceHistoryScreen = () => <OwnHistoryScreen portal={OWN_HISTORY_PORTALS.staff} />;
