import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

/** Fills its parent from top to bottom. A single colour, or one given twice, makes a flat fill. */
export function GradientFill({ colors }: { colors: readonly string[] }) {
  const [first, second = first, ...others] = colors;
  if (!first || !second || first === second) return <View style={[styles.fill, { backgroundColor: first }]} />;
  return <LinearGradient colors={[first, second, ...others]} style={styles.fill} />;
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
