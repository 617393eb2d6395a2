import UserRound from 'lucide-react-native/icons/user-round';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { EmptyState } from '@/components/EmptyState';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FlatList } from '@/platform/FlatList';
import { RefreshControl } from '@/platform/RefreshControl';
import { moderateScale, Spacing, useTheme } from '@/theme';
import type { StudentMark } from '../attendanceTypes';
import { ATTENDANCE_GREEN } from '../marks';
import { LabelledSpinner } from './LabelledSpinner';
import { StudentRow } from './StudentRow';
import type { AttendanceRosterEntry } from './takingRules';

type StudentListProps = {
  /** Scrolls away with the students. */
  header: ReactElement;
  students: AttendanceRosterEntry[];
  isLoading: boolean;
  isViewOnly: boolean;
  onUpdateAttendance: (studentId: RecordId, mark: StudentMark) => void;
  refreshing: boolean;
  onRefresh: () => void;
};

export function StudentList(props: StudentListProps) {
  const { header, students, isLoading, isViewOnly, onUpdateAttendance, refreshing, onRefresh } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const empty = (
    <EmptyState
      icon={<UserRound size={moderateScale(48)} color={colors.textTertiary} />}
      message={t('classDetail.noStudents')}
      hint={t('screens.selectClassToView')}
    />
  );
  return (
    <FlatList
      data={isLoading ? [] : students}
      keyExtractor={(student) => String(student.id)}
      renderItem={({ item }) => (
        <StudentRow student={item} isViewOnly={isViewOnly} onUpdateAttendance={onUpdateAttendance} />
      )}
      ListHeaderComponent={header}
      ListEmptyComponent={isLoading ? <LabelledSpinner /> : empty}
      contentContainerStyle={styles.content}
      refreshControl={
        <RefreshControl
          refreshing={refreshing}
          onRefresh={onRefresh}
          colors={[ATTENDANCE_GREEN]}
          tintColor={ATTENDANCE_GREEN}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  // The bar with the button lies over the last rows.
  content: { gap: Spacing.sm, padding: Spacing.md, paddingBottom: 116 },
});
