import { View } from 'react-native';
import { SaveButton } from '@/components/SaveButton';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { ATTENDANCE_GREEN } from '../marks';
import { ClassDropdownModal } from './ClassDropdownModal';
import { ClassSelectionSection } from './ClassSelectionSection';
import { QuickActions } from './QuickActions';
import { StatsCard } from './StatsCard';
import { StatusBanner } from './StatusBanner';
import { StudentList } from './StudentList';
import { createStyles } from './TakeAttendanceScreen.styles';
import { useTakeAttendance } from './useTakeAttendance';

/** A teacher marks the students of a lesson. */
export function TakeAttendanceScreen() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const taking = useTakeAttendance();

  const header = (
    <View style={styles.header}>
      <ClassSelectionSection
        selectedClass={taking.selectedClass}
        selectedDate={taking.selectedDate}
        selectedPeriodTime={taking.selectedPeriodTime}
        selectedPeriodNumber={taking.isPeriodCampusMode ? taking.selectedPeriodNumber : null}
        onClassPress={() => taking.setShowClassDropdown(true)}
      />
      <StatsCard stats={taking.stats} hasStartedMarking={taking.hasStartedMarking} />
      {taking.isViewOnly ? (
        <StatusBanner
          status={taking.selectedClassStatus}
          attendanceLocked={taking.attendanceLocked}
          attendanceMode={taking.attendanceMode}
        />
      ) : (
        <QuickActions onMarkAllPresent={taking.markAllPresent} onMarkAllAbsent={taking.markAllAbsent} />
      )}
    </View>
  );

  return (
    <View style={styles.screen}>
      <ScreenHeader title={t('screens.takeAttendance')} backgroundColor={ATTENDANCE_GREEN} />
      {/* What is on its way to the server must not change here. */}
      <View style={[styles.body, taking.savingAttendance && styles.frozen]}>
        <StudentList
          header={header}
          students={taking.students}
          isLoading={taking.loadingClasses || taking.loadingStudents}
          isViewOnly={taking.isViewOnly}
          onUpdateAttendance={taking.updateAttendance}
          refreshing={taking.refreshing}
          onRefresh={taking.onRefresh}
        />
      </View>
      {taking.isViewOnly ? null : (
        <SaveButton
          label={t('screens.submitAttendance')}
          color={ATTENDANCE_GREEN}
          onPress={taking.saveAttendance}
          loading={taking.savingAttendance}
          disabled={!taking.canSubmitAttendance}
        />
      )}
      <ClassDropdownModal
        visible={taking.showClassDropdown}
        onClose={() => taking.setShowClassDropdown(false)}
        onSelect={taking.handleClassSelect}
        selectedPeriodId={taking.selectedPeriodId}
        classes={taking.classes}
        loading={taking.loadingClasses}
      />
    </View>
  );
}
