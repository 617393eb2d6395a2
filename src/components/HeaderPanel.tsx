import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Radius, Spacing } from '@/theme';

/** The lighter surface in a screen's header. */
export const HeaderPanel = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.panel, style]}>{children}</View>
);

const styles = StyleSheet.create({
  panel: {
    marginTop: Spacing.sm,
    padding: 12,
    borderRadius: Radius.lg,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
});
