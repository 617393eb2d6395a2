import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

type TouchableProps = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** What can be pressed, and shows that it is. */
export const Touchable = ({ style, ...props }: TouchableProps) => (
  <Pressable
    role="button"
    // What a browser reads out of a button that is one of several choices.
    aria-pressed={props.role ? undefined : props['aria-selected']}
    {...props}
    style={({ pressed }) => [style, pressed && styles.pressed]}
  />
);

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
