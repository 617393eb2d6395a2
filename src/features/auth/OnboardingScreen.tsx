import { useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, StatusBar, View } from 'react-native';
import { useSending } from '@/core/http/useSending';
import { STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import type { ScreenProps } from '@/routing/defineRoutes';
import { AnimatedPage, type OnboardingPage } from './AnimatedPage';
import type { AuthParams } from './AuthNavigator';
import { OnboardingBar } from './OnboardingBar';
import { SCREEN_WIDTH, styles } from './OnboardingScreen.styles';

const PAGES: OnboardingPage[] = [
  {
    id: '1',
    image: require('@/assets/images/splash-screen1.jpg'),
    line1: 'Quick Attendance',
    line2: 'in 2s',
    desc: 'Streamline your roll call, save valuable time daily.',
    look: 'left',
  },
  {
    id: '2',
    image: require('@/assets/images/splash-screen2.jpg'),
    line1: 'Syllabus Always on',
    line2: 'Track',
    desc: 'Stay organized and ahead with clear academic milestones.',
    look: 'stepped',
  },
  {
    id: '3',
    image: require('@/assets/images/splash-screen3.jpg'),
    line1: 'Teacher & Parent',
    line2: 'Connection',
    desc: 'Foster strong communication and happy engagement.',
    look: 'centred',
  },
];
const LAST_INDEX = PAGES.length - 1;

export function OnboardingScreen({ navigation }: ScreenProps<AuthParams, 'Onboarding'>) {
  const scrollX = useRef(new Animated.Value(0)).current;
  const [currentIndex, setCurrentIndex] = useState(0);
  const { send } = useSending();

  const finish = () =>
    void send(async () => {
      await store.setItem(STORAGE_KEYS.ONBOARDING_COMPLETED, 'true');
      navigation.replace('Login');
    }).catch(() => {
      // Nothing was stored, so the pages would come again: they stay, and a further tap tries again.
    });

  // A browser does not say when a swipe has ended, so a page counts once it has come to rest in its place.
  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const position = nativeEvent.contentOffset.x / SCREEN_WIDTH;
    if (Math.abs(position - Math.round(position)) < 0.01) setCurrentIndex(Math.round(position));
  };

  return (
    <View style={styles.screen}>
      <StatusBar barStyle={currentIndex === 0 ? 'dark-content' : 'light-content'} />
      <Animated.ScrollView
        horizontal
        pagingEnabled
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: scrollX } } }], {
          useNativeDriver: false,
          listener: followScroll,
        })}
      >
        {PAGES.map((page, index) => (
          <AnimatedPage
            key={page.id}
            item={page}
            isCurrent={index === currentIndex}
            onStart={index === LAST_INDEX ? finish : undefined}
          />
        ))}
      </Animated.ScrollView>

      <OnboardingBar pageCount={PAGES.length} currentIndex={currentIndex} scrollX={scrollX} onSkip={finish} />
    </View>
  );
}
