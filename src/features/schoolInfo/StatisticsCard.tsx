import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing } from '@/theme';
import { InfoCard } from './InfoCard';
import type { SchoolStatistics } from './schoolInfoRecord';

/** The school in numbers. No page shows it yet. */
export function StatisticsCard({ statistics }: { statistics: SchoolStatistics }) {
  const { t } = useAppTranslation();
  const rows = [
    ['schoolInfo.totalStudents', statistics.total_students],
    ['schoolInfo.totalTeachers', statistics.total_teachers],
    ['schoolInfo.totalStaff', statistics.total_staff],
    ['schoolInfo.totalClasses', statistics.total_classes],
    ['schoolInfo.studentTeacherRatio', statistics.student_teacher_ratio || undefined],
    ['schoolInfo.passRate', `${statistics.pass_rate ?? '--'}%`],
    ['attendance.attendanceRate', `${statistics.average_attendance ?? '--'}%`],
  ] as const;
  return (
    <InfoCard glyph="📊" title={t('schoolInfo.statistics')}>
      {rows.map(([label, value = '--']) => (
        <View key={label} style={styles.row} accessible>
          <AppText look="body" style={styles.label}>
            {t(label)}
          </AppText>
          <AppText look="label">{value}</AppText>
        </View>
      ))}
    </InfoCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Spacing.md },
  label: { flex: 1 },
});
