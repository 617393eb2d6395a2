import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/theme';

type ScreenProps = { style?: StyleProp<ViewStyle>; children: ReactNode };

/** The ground on which a page stands. */
export const Screen = ({ style, children }: ScreenProps) => (
  <View style={[{ flex: 1, backgroundColor: useTheme().colors.background }, style]}>{children}</View>
);
