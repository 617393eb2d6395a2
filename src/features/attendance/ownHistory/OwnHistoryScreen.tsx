import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { EmptyState } from '@/components/EmptyState';
import { LoadingView } from '@/components/LoadingView';
import { MonthStepper } from '@/components/MonthStepper';
import { ScreenHeader } from '@/components/ScreenHeader';
import { ENGLISH_MONTHS } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FlatList } from '@/platform/FlatList';
import { RefreshControl } from '@/platform/RefreshControl';
import { useTheme } from '@/theme';
import type { DailyAttendanceRecord } from '../attendanceTypes';
import { AttendanceRecordCard } from './AttendanceRecordCard';
import { AttendanceStatsCard } from './AttendanceStatsCard';
import { createStyles } from './OwnHistoryScreen.styles';
import { OWN_HISTORY_PORTALS, type OwnHistoryPortal } from './ownHistoryPortals';
import { useOwnHistoryScreen } from './useOwnHistoryScreen';

const renderRecord = ({ item }: { item: DailyAttendanceRecord }) => <AttendanceRecordCard record={item} />;

function OwnHistoryScreen({ portal }: { portal: OwnHistoryPortal }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { month, showMonth, records, summary, status, refresh } = useOwnHistoryScreen(portal);

  return (
    <View style={styles.screen}>
      <ScreenHeader title={t('academic.myAttendanceHistory')} backgroundColor={colors.listIconTeal} />
      <View style={styles.month}>
        <MonthStepper
          month={month}
          title={`${ENGLISH_MONTHS[month.month - 1]?.slice(0, 3)} ${month.year}`}
          iconColor={colors.listIconTeal}
          onMonthChange={showMonth}
        />
      </View>
      {status === 'loading' ? (
        <LoadingView color={colors.listIconTeal} />
      ) : (
        <FlatList
          data={records}
          keyExtractor={(record, index) => String(record.id || index)}
          renderItem={renderRecord}
          contentContainerStyle={styles.list}
          ListHeaderComponent={
            <>
              <AttendanceStatsCard summary={summary} />
              {records.length > 0 ? (
                <AppText role="heading" style={styles.heading}>
                  {t('attendance.history')}
                </AppText>
              ) : null}
            </>
          }
          ListEmptyComponent={<EmptyState message={t('screens.noRecordsFound')} />}
          refreshControl={
            <RefreshControl
              refreshing={status === 'refreshing'}
              onRefresh={refresh}
              colors={[colors.listIconTeal]}
              tintColor={colors.listIconTeal}
            />
          }
        />
      )}
    </View>
  );
}

export const TeacherAttendanceHistoryScreen = () => <OwnHistoryScreen portal={OWN_HISTORY_PORTALS.teacher} />;
export const StaffMyAttendanceHistoryScreen = () => <OwnHistoryScreen portal={OWN_HISTORY_PORTALS.staff} />;
