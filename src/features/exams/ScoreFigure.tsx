import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontFamily, FontSize, FontWeight, inkOf, moderateScale, useTheme } from '@/theme';

/** A large green figure over its name. */
export function ScoreFigure({ value, label }: { value: string; label: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.column} accessible>
      <AppText style={[styles.value, { color: inkOf('#22C55E', colors) }]}>{value}</AppText>
      <AppText look="detail">{label}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-end' },
  value: { fontFamily: FontFamily.bold, fontWeight: FontWeight.bold, fontSize: moderateScale(FontSize.xl) },
});
