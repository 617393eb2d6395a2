import { type ReactNode, useEffect } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type FormBodyProps = { isSending: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/** Holds what somebody fills in. It rests while it is being sent: what changed then would neither arrive nor be kept. */
export function FormBody({ isSending, style, children }: FormBodyProps) {
  // Fields that cannot be touched any more could still be typed into.
  useEffect(() => {
    if (isSending) Keyboard.dismiss();
  }, [isSending]);
  return (
    <View aria-disabled={isSending} style={[style, isSending && styles.resting]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ resting: { opacity: 0.6, pointerEvents: 'none' } });
