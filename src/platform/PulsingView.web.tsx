import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** The toolkit's animations run on the page's only thread; the browser's own do not. */
export const PulsingView = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[style, styles.pulse]} />;

const styles = StyleSheet.create({
  pulse: {
    animationKeyframes: { from: { opacity: 0.3 }, to: { opacity: 0.7 } },
    animationDuration: '1s',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  } as ViewStyle,
});
