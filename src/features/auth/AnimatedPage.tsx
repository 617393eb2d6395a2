import { useEffect, useRef } from 'react';
import { Animated, Image, Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { styles } from './OnboardingScreen.styles';

/** Larger ones would leave the dark part of the picture. */
const LARGEST_LETTERS = 1.15;

export type OnboardingPage = {
  id: string;
  image: number;
  line1: string;
  line2: string;
  desc: string;
  /** How the texts stand on the picture. */
  look: 'left' | 'stepped' | 'centred';
};

type AnimatedPageProps = {
  item: OnboardingPage;
  isCurrent: boolean;
  /** Given to the last page only, which has the button. */
  onStart?: () => void;
};

const riseFrom = (distance: number, value: Animated.Value) => ({
  opacity: value,
  transform: [{ translateY: value.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] }) }],
});

/** One picture with its texts, which come in one by one whenever the page becomes the current one. */
export function AnimatedPage({ item, isCurrent, onStart }: AnimatedPageProps) {
  const { line1, line2, desc, buttonOpacity, buttonScale } = useEntrance(isCurrent);
  const { look } = item;
  return (
    <View aria-hidden={!isCurrent} style={styles.page}>
      <Image source={item.image} style={styles.picture} />
      <View style={styles.texts}>
        <Animated.Text
          maxFontSizeMultiplier={LARGEST_LETTERS}
          style={[styles.headline, styles[look], look === 'stepped' && styles.indented, riseFrom(30, line1)]}
        >
          {item.line1}
        </Animated.Text>
        <Animated.Text
          maxFontSizeMultiplier={LARGEST_LETTERS}
          style={[styles.headline, styles[look], riseFrom(30, line2)]}
        >
          {item.line2}
        </Animated.Text>
        <Animated.Text
          maxFontSizeMultiplier={LARGEST_LETTERS}
          style={[styles.desc, styles[look], styles[`${look}Desc`], riseFrom(20, desc)]}
        >
          {item.desc}
        </Animated.Text>
        {onStart ? (
          <Animated.View style={[styles.start, { opacity: buttonOpacity, transform: [{ scale: buttonScale }] }]}>
            <Pressable role="button" onPress={onStart} style={styles.startButton}>
              <AppText style={styles.startLabel}>Start</AppText>
            </Pressable>
          </Animated.View>
        ) : null}
      </View>
    </View>
  );
}

function useEntrance(isCurrent: boolean) {
  const values = useRef({
    line1: new Animated.Value(0),
    line2: new Animated.Value(0),
    desc: new Animated.Value(0),
    buttonOpacity: new Animated.Value(0),
    buttonScale: new Animated.Value(0.8),
  }).current;
  useEffect(() => {
    if (!isCurrent) return;
    const { line1, line2, desc, buttonOpacity, buttonScale } = values;
    for (const value of [line1, line2, desc, buttonOpacity]) value.setValue(0);
    buttonScale.setValue(0.8);
    const show = (value: Animated.Value, duration: number) =>
      Animated.timing(value, { toValue: 1, duration, useNativeDriver: true });
    const entrance = Animated.sequence([
      show(line1, 400),
      show(line2, 400),
      show(desc, 350),
      Animated.parallel([
        show(buttonOpacity, 300),
        Animated.spring(buttonScale, { toValue: 1, friction: 6, tension: 100, useNativeDriver: true }),
      ]),
    ]);
    entrance.start();
    return () => entrance.stop();
  }, [isCurrent, values]);
  return values;
}
