import type { ReactElement } from 'react';
import { type RefreshControlProps, ScrollView, StyleSheet } from 'react-native';
import { Spacing } from '@/theme';
import { AbsentAlert } from './AbsentAlert';
import { AttendanceOverview } from './AttendanceOverview';
import { TodayStatus } from './TodayStatus';
import type { useAttendanceScreen } from './useAttendanceScreen';

type OverviewTabProps = {
  attendance: ReturnType<typeof useAttendanceScreen>;
  refreshControl: ReactElement<RefreshControlProps>;
};

export function OverviewTab({ attendance, refreshControl }: OverviewTabProps) {
  const { todayStatus, latestAbsence, attendanceStats, attendanceExtraStats } = attendance;
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      refreshControl={refreshControl}
    >
      {todayStatus ? <TodayStatus {...todayStatus} /> : null}
      {latestAbsence ? (
        <AbsentAlert
          date={latestAbsence.date}
          onDismiss={attendance.handleDismissAlert}
          onContactSchool={attendance.handleContactSchool}
        />
      ) : null}
      <AttendanceOverview summary={attendanceStats} extraStats={attendanceExtraStats} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: Spacing.md, padding: Spacing.md, paddingTop: 0 },
});
