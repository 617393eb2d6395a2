import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOUBLE_TAP_MS } from '@/platform/repeatedAlert';

/**
 * Lies for a moment over what has just opened: the second of two quick taps must neither close it unread nor press what
 * lies there.
 */
export function TapShield() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), DOUBLE_TAP_MS / 2);
    return () => clearTimeout(timer);
  }, []);
  // Android would leave out a view that shows nothing, and taps would fall through.
  return isUp && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
