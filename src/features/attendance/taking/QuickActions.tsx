import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import type { StudentMark } from '../attendanceTypes';
import { ATTENDANCE_GREEN, STUDENT_MARKS } from '../marks';

const ACTIONS = [
  { mark: 'present', labelKey: 'screens.selectAll' },
  { mark: 'absent', labelKey: 'screens.deselectAll' },
] as const;

/** Marks the whole class at once. */
export function QuickActions({ onMarkAll }: { onMarkAll: (mark: StudentMark) => void }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      {ACTIONS.map(({ mark, labelKey }) => (
        <Button
          key={mark}
          label={t(labelKey)}
          variant="outlined"
          color={mark === 'present' ? ATTENDANCE_GREEN : colors.absent}
          Icon={STUDENT_MARKS.find(({ name }) => name === mark)?.Icon}
          onPress={() => onMarkAll(mark)}
          style={styles.button}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
