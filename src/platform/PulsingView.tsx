import { useEffect, useRef } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

/** Fades in and out as long as it is shown, without work for the thread that runs the app. */
export function PulsingView({ style }: { style?: StyleProp<ViewStyle> }) {
  const opacity = useRef(new Animated.Value(0.3)).current;
  useEffect(() => {
    const fadeTo = (toValue: number) => Animated.timing(opacity, { toValue, duration: 1000, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([fadeTo(0.7), fadeTo(0.3)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  return <Animated.View style={[style, { opacity }]} />;
}
