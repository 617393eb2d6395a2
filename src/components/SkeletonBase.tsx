import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';
import { PulsingView } from '@/platform/PulsingView';
import { CommonColors, useTheme } from '@/theme';

type SkeletonBaseProps = {
  width?: DimensionValue;
  height?: number;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
};

/** A pulsing block that stands for what is still loading. */
export function SkeletonBase({ width = '100%', height = 20, borderRadius = 4, style }: SkeletonBaseProps) {
  const { colors, isDark } = useTheme();
  const backgroundColor = isDark ? colors.border : CommonColors.border;
  return <PulsingView style={[{ width, height, borderRadius, backgroundColor, overflow: 'hidden' }, style]} />;
}
