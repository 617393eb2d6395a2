import { StyleSheet, View } from 'react-native';
import { AuthColors, moderateScale } from '@/theme';

/** Which of the two steps of password recovery is on screen. */
export const StepIndicator = ({ step }: { step: 1 | 2 }) => (
  <View style={styles.row}>
    <View style={[styles.dot, step === 1 ? styles.active : styles.completed]} />
    <View style={[styles.line, step === 2 && styles.completed]} />
    <View style={[styles.dot, step === 2 && styles.active]} />
  </View>
);

const DOT = moderateScale(8);
const ACTIVE_DOT = moderateScale(12);

const styles = StyleSheet.create({
  row: { height: ACTIVE_DOT, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  dot: { width: DOT, height: DOT, borderRadius: DOT, backgroundColor: AuthColors.stepDotInactive },
  active: { width: ACTIVE_DOT, height: ACTIVE_DOT, backgroundColor: AuthColors.stepDotActive },
  completed: { backgroundColor: AuthColors.stepDotCompleted },
  line: { width: moderateScale(32), height: 2, backgroundColor: AuthColors.stepLineInactive },
});
