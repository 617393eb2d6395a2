import { StyleSheet } from 'react-native';
import { StatusPill } from '@/components/StatusPill';
import { moderateScale, useTheme } from '@/theme';

type GradeBadgeProps = {
  /** "-" stands for none yet. */
  grade: string;
  /** Neutral without one. */
  color?: string;
};

/** A grade letter in its colour. */
export function GradeBadge({ grade, color }: GradeBadgeProps) {
  const { colors } = useTheme();
  return <StatusPill label={grade} color={color ?? colors.textMuted} style={styles.badge} />;
}

const styles = StyleSheet.create({
  badge: { minWidth: moderateScale(40), justifyContent: 'center' },
});
