import { View } from 'react-native';
import { LoadingView } from '@/components/LoadingView';
import { PillTabs } from '@/components/PillTabs';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { RefreshControl } from '@/platform/RefreshControl';
import { GuardianColors, styleFactory, useTheme } from '@/theme';
import { AttendanceDetailModal } from './AttendanceDetailModal';
import { HistoryTab } from './HistoryTab';
import { OverviewTab } from './OverviewTab';
import { type AttendanceTab, useAttendanceScreen } from './useAttendanceScreen';

/** A guardian follows a child's attendance: this month at a glance, and day by day. */
export function AttendanceScreen() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const attendance = useAttendanceScreen();
  const header = <ScreenHeader title={t('attendance.title')} />;

  if (attendance.isLoading) {
    return (
      <View style={styles.screen}>
        {header}
        <LoadingView color={GuardianColors.primary} />
      </View>
    );
  }
  // While it refreshes, the whole screen gives way to the spinner above.
  const refreshControl = (
    <RefreshControl
      refreshing={false}
      onRefresh={attendance.handleRefresh}
      colors={[GuardianColors.primary]}
      tintColor={GuardianColors.primary}
    />
  );
  return (
    <View style={styles.screen}>
      {header}
      <PillTabs<AttendanceTab>
        tabs={[
          { id: 'Overview', label: t('attendance.overview') },
          { id: 'History', label: t('attendance.history') },
        ]}
        activeTab={attendance.activeTab}
        onTabPress={attendance.handleTabPress}
      />
      {attendance.activeTab === 'Overview' ? (
        <OverviewTab attendance={attendance} refreshControl={refreshControl} />
      ) : (
        <HistoryTab attendance={attendance} refreshControl={refreshControl} />
      )}
      <AttendanceDetailModal attendance={attendance.selectedRecord} onClose={attendance.handleCloseModal} />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
}));
