import { useEffect, useLayoutEffect } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { loadStoredLanguage } from '@/i18n/i18n';
import { RootNavigator } from '@/navigation/RootNavigator';
import { initializeFCM } from '@/notifications/pushService';
import { AlertHost } from '@/platform/AlertHost';
import { GestureRoot } from '@/platform/GestureRoot';
import { ThemeProvider } from '@/theme';
import { initializeAppDefaults } from './appDefaults';
import { checkForAppUpdateOnLaunch, subscribeAppVersionCheckOnAppActive } from './appUpdate';

function Shell() {
  useEffect(() => {
    // The first frame does not wait for these.
    const nextFrame = requestAnimationFrame(() => {
      void initializeAppDefaults();
      void initializeFCM();
      checkForAppUpdateOnLaunch();
    });
    const unsubscribe = subscribeAppVersionCheckOnAppActive();
    return () => {
      cancelAnimationFrame(nextFrame);
      unsubscribe();
    };
  }, []);

  return (
    <>
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      <RootNavigator />
      <AlertHost />
    </>
  );
}

export function App() {
  // A layout effect comes before the theme's own reading, so the language is known by the time anything is drawn.
  useLayoutEffect(() => {
    void loadStoredLanguage();
  }, []);

  return (
    <GestureRoot style={styles.root}>
      <ThemeProvider>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <Shell />
        </SafeAreaProvider>
      </ThemeProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
