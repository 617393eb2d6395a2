import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef } from 'react';
import { Animated, Image, View } from 'react-native';
import { PLAIN_KEYS, STORAGE_KEYS } from '@/core/session/config';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { store } from '@/platform/store';
import type { ScreenProps } from '@/routing/defineRoutes';
import { AuthColors } from '@/theme';
import type { AuthParams } from './AuthNavigator';
import { styles } from './SplashScreen.styles';

const SHOWN_MS = 1500;

/** Where somebody without a session goes next; nowhere when there is a session after all. */
async function nextRoute(): Promise<'Login' | 'Onboarding' | undefined> {
  const { AUTH_TOKEN, ONBOARDING_COMPLETED } = STORAGE_KEYS;
  try {
    const stored = await store.multiGet([AUTH_TOKEN, PLAIN_KEYS.ACCESS_TOKEN, ONBOARDING_COMPLETED]);
    if (stored[AUTH_TOKEN] || stored[PLAIN_KEYS.ACCESS_TOKEN]) return undefined;
    return stored[ONBOARDING_COMPLETED] === 'true' ? 'Login' : 'Onboarding';
  } catch {
    return 'Login';
  }
}

export function SplashScreen({ navigation }: ScreenProps<AuthParams, 'Splash'>) {
  const { t } = useAppTranslation();
  const { logoScale, logoOpacity, nameOpacity, taglineOpacity } = useEntrance();

  useEffect(() => {
    let isMounted = true;
    const timer = setTimeout(async () => {
      const route = await nextRoute();
      if (isMounted && route) navigation.replace(route);
    }, SHOWN_MS);
    return () => {
      isMounted = false;
      clearTimeout(timer);
    };
  }, [navigation]);

  return (
    <LinearGradient
      colors={[AuthColors.gradientStart, AuthColors.gradientMiddle, AuthColors.gradientEnd]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.screen}
    >
      <Animated.View style={{ opacity: logoOpacity, transform: [{ scale: logoScale }] }}>
        <Image source={require('@/assets/images/splash-icon.png')} style={styles.logo} resizeMode="contain" />
      </Animated.View>
      <Animated.Text style={[styles.name, { opacity: nameOpacity }]}>{t('auth.login.schoolName')}</Animated.Text>
      <Animated.Text style={[styles.tagline, { opacity: taglineOpacity }]}>{t('auth.login.schoolType')}</Animated.Text>
      <View style={styles.band}>
        <View style={styles.arc} />
      </View>
    </LinearGradient>
  );
}

/** First the logo, then the name, then the tagline. */
function useEntrance() {
  const values = useRef({
    logoScale: new Animated.Value(0),
    logoOpacity: new Animated.Value(0),
    nameOpacity: new Animated.Value(0),
    taglineOpacity: new Animated.Value(0),
  }).current;
  useEffect(() => {
    const show = (value: Animated.Value, duration: number) =>
      Animated.timing(value, { toValue: 1, duration, useNativeDriver: true });
    const entrance = Animated.sequence([
      Animated.parallel([
        Animated.spring(values.logoScale, { toValue: 1, tension: 50, friction: 7, useNativeDriver: true }),
        show(values.logoOpacity, 500),
      ]),
      show(values.nameOpacity, 400),
      show(values.taglineOpacity, 300),
    ]);
    entrance.start();
    return () => entrance.stop();
  }, [values]);
  return values;
}
