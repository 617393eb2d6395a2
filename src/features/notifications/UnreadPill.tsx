import { StyleSheet, Text, View } from 'react-native';
import { FontFamily, FontSize, FontWeight, moderateScale, Radius } from '@/theme';

/** Shows the full number: it is what a centre is opened for. */
export const UnreadPill = ({ count }: { count: number }) =>
  count > 0 ? (
    <View style={styles.pill}>
      <Text style={styles.text}>{count}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  pill: {
    minWidth: 22,
    minHeight: 22,
    paddingHorizontal: 7,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: '#FF3B30',
  },
  text: {
    color: '#FFFFFF',
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(FontSize.sm),
  },
});
