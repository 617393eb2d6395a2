import { StyleSheet } from 'react-native';
import { StatusPill } from '@/components/StatusPill';
import { moderateScale, useTheme } from '@/theme';

const GRADE_COLORS: Record<string, string> = {
  'A+': '#22C55E',
  A: '#22C55E',
  'B+': '#3B82F6',
  B: '#3B82F6',
  'C+': '#F59E0B',
  C: '#F59E0B',
};
const POOR_GRADE_COLOR = '#EF4444';

/** A grade letter in its colour; "-" stands for none yet. */
export function GradeBadge({ grade }: { grade: string }) {
  const { colors } = useTheme();
  const color = grade === '-' ? colors.textMuted : (GRADE_COLORS[grade] ?? POOR_GRADE_COLOR);
  return <StatusPill label={grade} color={color} style={styles.badge} />;
}

const styles = StyleSheet.create({
  badge: { minWidth: moderateScale(40), justifyContent: 'center' },
});
