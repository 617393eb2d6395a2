import { StyleSheet, View, type ViewProps } from 'react-native';
import { AuthColors, moderateScale, Radius } from '@/theme';

export const GlassPanel = (props: ViewProps) => <View {...props} style={styles.panel} />;

const styles = StyleSheet.create({
  panel: {
    marginVertical: moderateScale(12),
    paddingVertical: moderateScale(20),
    paddingHorizontal: moderateScale(16),
    borderRadius: Radius.xxl,
    borderWidth: 1,
    borderColor: AuthColors.glassBorder,
    backgroundColor: AuthColors.glassBackgroundDark,
  },
});
