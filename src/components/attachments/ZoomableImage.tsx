import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { secureUrl } from '@/platform/secureUrl';
import { createZoomGestures, DOUBLE_TAP_SCALE } from './zoomGestures';

type Props = { uri: string; onLoad?: () => void; onError?: () => void };

/** A picture that two fingers enlarge, one moves, and a double tap enlarges or puts back. */
export function ZoomableImage(props: Props) {
  // Each picture starts afresh: unzoomed and loading.
  return <Picture key={props.uri} {...props} />;
}

function Picture({ uri, onLoad, onError }: Props) {
  const [isLoading, setIsLoading] = useState(true);
  const [zoom] = useState(createZoomGestures);

  const finish = (callback?: () => void) => () => {
    setIsLoading(false);
    callback?.();
  };

  return (
    <View style={styles.view} onLayout={({ nativeEvent: { layout } }) => zoom.setViewSize(layout)} {...zoom.handlers}>
      <Animated.View style={[styles.zoomed, { transform: zoom.transform }]}>
        <Image
          source={secureUrl(uri)}
          style={styles.image}
          contentFit="contain"
          onLoad={finish(onLoad)}
          onError={finish(onError)}
        />
      </Animated.View>
      {isLoading && <ActivityIndicator size="large" color="#FFFFFF" style={styles.spinner} />}
    </View>
  );
}

const percent = (share: number): `${number}%` => `${share * 100}%`;

// Otherwise the browser would enlarge the page.
const leaveTouchesToView = { touchAction: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  view: { flex: 1, overflow: 'hidden', ...leaveTouchesToView },
  zoomed: { flex: 1, pointerEvents: 'none' },
  // Pictures are decoded at the size of their view: a larger one, drawn smaller, keeps small print sharp when zoomed.
  image: {
    position: 'absolute',
    width: percent(DOUBLE_TAP_SCALE),
    height: percent(DOUBLE_TAP_SCALE),
    left: percent((1 - DOUBLE_TAP_SCALE) / 2),
    top: percent((1 - DOUBLE_TAP_SCALE) / 2),
    transform: [{ scale: 1 / DOUBLE_TAP_SCALE }],
  },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
