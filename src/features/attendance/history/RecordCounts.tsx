import { StyleSheet, View } from 'react-native';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, useTheme } from '@/theme';
import type { AttendanceHistoryRecord } from '../attendanceTypes';
import { STUDENT_MARKS } from '../marks';

/** How many students were there, away and on leave. */
export function RecordCounts({ record }: { record: AttendanceHistoryRecord }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      {STUDENT_MARKS.map(({ name, labelKey, color }) => (
        <StatusPill
          key={name}
          label={`${record[name] ?? 0} ${t(labelKey)}`}
          color={colors[color]}
          style={styles.count}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Spacing.sm },
  count: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 6 },
});
