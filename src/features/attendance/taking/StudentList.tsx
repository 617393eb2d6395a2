import UserRound from 'lucide-react-native/icons/user-round';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { EmptyState } from '@/components/EmptyState';
import type { RecordId } from '@/core/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FlatList } from '@/platform/FlatList';
import { RefreshControl } from '@/platform/RefreshControl';
import { FontFamily, FontSize, moderateScale, Spacing, useTheme } from '@/theme';
import type { StudentMark } from '../attendanceTypes';
import { ATTENDANCE_GREEN } from '../marks';
import { LabelledSpinner } from './LabelledSpinner';
import { StudentRow } from './StudentRow';
import type { AttendanceRosterEntry } from './takingTypes';
import { useSchoolUrl } from './useSchoolUrl';

type StudentListProps = {
  students: AttendanceRosterEntry[];
  isLoading: boolean;
  isViewOnly: boolean;
  onUpdateAttendance: (studentId: RecordId, mark: StudentMark) => void;
  refreshing: boolean;
  onRefresh: () => void;
  /** Scrolls away with the students. */
  header: ReactElement;
};

export function StudentList({ students, isLoading, isViewOnly, onUpdateAttendance, ...list }: StudentListProps) {
  const toUrl = useSchoolUrl();
  return (
    <FlatList
      data={isLoading ? [] : students}
      keyExtractor={(student) => String(student.id)}
      renderItem={({ item }) => (
        <StudentRow
          student={item}
          pictureUrl={toUrl(item.avatarUrl)}
          isViewOnly={isViewOnly}
          onUpdateAttendance={onUpdateAttendance}
        />
      )}
      ListHeaderComponent={list.header}
      ListEmptyComponent={isLoading ? <LabelledSpinner /> : <NoStudents />}
      contentContainerStyle={styles.content}
      refreshControl={
        <RefreshControl
          refreshing={list.refreshing}
          onRefresh={list.onRefresh}
          colors={[ATTENDANCE_GREEN]}
          tintColor={ATTENDANCE_GREEN}
        />
      }
    />
  );
}

function NoStudents() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  return (
    <View>
      <EmptyState
        icon={<UserRound size={moderateScale(48)} color={colors.textTertiary} />}
        message={t('classDetail.noStudents')}
      />
      <AppText style={[styles.hint, { color: colors.textTertiary }]}>{t('screens.selectClassToView')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  // The bar with the button lies over the last rows.
  content: { gap: Spacing.sm, padding: Spacing.md, paddingBottom: 116 },
  hint: {
    marginTop: -Spacing.lg,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.sm),
    textAlign: 'center',
  },
});
