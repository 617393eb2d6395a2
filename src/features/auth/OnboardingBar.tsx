import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { FontFamily, moderateScale } from '@/theme';
import { SCREEN_WIDTH } from './OnboardingScreen.styles';

type OnboardingBarProps = {
  pageCount: number;
  currentIndex: number;
  /** How far the pages are scrolled, in points. */
  scrollX: Animated.Value;
  onSkip: () => void;
};

/** A dot for each page, which widens as its page comes in, and the way past the pages. */
export function OnboardingBar({ pageCount, currentIndex, scrollX, onSkip }: OnboardingBarProps) {
  const { bottom } = useSafeAreaInsets();
  const isOnLight = currentIndex === 0;
  const dots = Array.from({ length: pageCount }, (_, index) => ({
    name: `dot ${index}`,
    width: scrollX.interpolate({
      inputRange: [index - 1, index, index + 1].map((page) => page * SCREEN_WIDTH),
      outputRange: [10, 26, 10],
      extrapolate: 'clamp',
    }),
    backgroundColor: (isOnLight ? ['#D1D5DB', '#4A6CF7'] : ['rgba(255, 255, 255, 0.4)', '#FFFFFF'])[
      index === currentIndex ? 1 : 0
    ],
  }));
  return (
    <View style={[styles.bar, isOnLight && styles.lightBar, { paddingBottom: bottom + 16 }]}>
      <View style={styles.row}>
        {dots.map(({ name, ...dot }) => (
          <Animated.View key={name} style={[styles.dot, dot]} />
        ))}
        {currentIndex < pageCount - 1 ? (
          <Pressable role="button" onPress={onSkip} style={styles.skip}>
            <AppText style={[styles.skipLabel, isOnLight && styles.labelOnLight]}>Skip</AppText>
          </Pressable>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  lightBar: { backgroundColor: '#FFFFFF' },
  row: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  dot: { height: 10, borderRadius: 5 },
  skip: { position: 'absolute', right: 8, height: '100%', justifyContent: 'center', paddingHorizontal: 16 },
  skipLabel: { color: '#FFFFFF', fontFamily: FontFamily.medium, fontSize: moderateScale(16, 0.3) },
  labelOnLight: { color: '#6B7280' },
});
