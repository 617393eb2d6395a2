import { StyleSheet, View, type ViewProps } from 'react-native';
import { AuthColors, isSmallScreen, moderateScale, Radius } from '@/theme';

export const GlassPanel = (props: ViewProps) => <View {...props} style={styles.panel} />;

const styles = StyleSheet.create({
  panel: {
    marginVertical: isSmallScreen() ? 6 : 12,
    paddingVertical: isSmallScreen() ? 14 : 20,
    paddingHorizontal: moderateScale(16),
    borderRadius: Radius.xxl,
    borderWidth: 1,
    borderColor: AuthColors.glassBorder,
    // 15 % white over 40 % dark blue: white letters stand out on the light end of the page too.
    backgroundColor: 'rgba(84, 111, 150, 0.49)',
  },
});
