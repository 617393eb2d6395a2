import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/** Some need more than half a second for the second tap. Nobody finds another button sooner. */
const SHIELD_MS = 570;

/** Without a place, it covers all. */
export type TapShieldProps = {
  place?: Pick<ViewStyle, 'left' | 'top' | 'right' | 'bottom' | 'maxWidth' | 'maxHeight'>;
};

/**
 * Lies for a moment over what has just opened or changed: the second of two quick taps must neither close it unread nor press
 * what lies there.
 */
export function TapShield({ place }: TapShieldProps) {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), SHIELD_MS);
    return () => clearTimeout(timer);
  }, []);
  // Android would leave out a view that shows nothing, and taps would fall through.
  return isUp && <View collapsable={false} style={[StyleSheet.absoluteFill, place]} />;
}
