import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CommonColors, FontFamily, FontSize, moderateScale, Radius } from '@/theme';

export const badgeText = (count: number) => (count > 99 ? '99+' : String(count));

export function Badge({ count, style }: { count: number; style?: StyleProp<ViewStyle> }) {
  if (count <= 0) return null;
  return (
    <View style={[styles.pill, style]}>
      <Text style={styles.text}>{badgeText(count)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    minWidth: 20,
    minHeight: 20,
    paddingHorizontal: 6,
    borderRadius: Radius.sm + 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.error,
  },
  text: { fontFamily: FontFamily.semiBold, fontSize: moderateScale(FontSize.xs + 1), color: '#FFFFFF' },
});
