import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from './Touchable';

export const HEADER_BUTTON_SIZE = 40;

type HeaderButtonProps = {
  label: string;
  hint?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The round, lighter spot on a coloured bar that holds an icon or a person. */
export const HeaderButton = ({ label, hint, onPress, style, children }: HeaderButtonProps) => (
  <Touchable aria-label={label} accessibilityHint={hint} hitSlop={4} onPress={onPress} style={[styles.button, style]}>
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    width: HEADER_BUTTON_SIZE,
    height: HEADER_BUTTON_SIZE,
    borderRadius: HEADER_BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
});
