import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ClosingShield, noteTouch } from '@/components/WindowShield';
import { followOtherWindows } from '@/core/account/followOtherWindows';
import { onTokenExpired } from '@/core/session/authEvents';
import { PLAIN_KEYS, STORAGE_KEYS } from '@/core/session/config';
import { i18n, loadStoredLanguage } from '@/i18n/i18n';
import { RootNavigator } from '@/navigation/RootNavigator';
import { ROLE_KEYS } from '@/navigation/tabs/resolveActiveRole';
import { TOKEN_KEYS } from '@/navigation/useFace';
import { initializeFCM } from '@/notifications/pushService';
import { AlertHost } from '@/platform/AlertHost';
import { showAlert } from '@/platform/alert';
import { GestureRoot } from '@/platform/GestureRoot';
import { store } from '@/platform/store';
import { ThemeProvider } from '@/theme';
import { initializeAppDefaults } from './appDefaults';
import { checkForAppUpdateOnLaunch, subscribeAppVersionCheckOnAppActive } from './appUpdate';

/** What the first screen depends on, read in one go before it. */
const FIRST_KEYS = [PLAIN_KEYS.LANGUAGE, PLAIN_KEYS.THEME, ...TOKEN_KEYS, ...ROLE_KEYS, STORAGE_KEYS.SCHOOL_BRANDING];

function beginTheRest() {
  void initializeAppDefaults();
  void initializeFCM();
  checkForAppUpdateOnLaunch();
}

function Shell() {
  const hasBegun = useRef(false);
  useEffect(subscribeAppVersionCheckOnAppActive, []);
  useEffect(followOtherWindows, []);
  // Else the sign-in takes the place of a page without a word.
  useEffect(() => onTokenExpired(() => showAlert(i18n.t('common.error'), i18n.t('auth.sessionEnded'))), []);

  const handleReady = useCallback(() => {
    if (hasBegun.current) return;
    hasBegun.current = true;
    // The first screen is drawn before.
    requestAnimationFrame(() => setTimeout(beginTheRest));
  }, []);

  return (
    <>
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      <RootNavigator onReady={handleReady} />
      <ClosingShield />
      <AlertHost />
    </>
  );
}

export function App() {
  const [isRead, setIsRead] = useState(false);
  useLayoutEffect(() => {
    void store
      .preload(FIRST_KEYS)
      .then(loadStoredLanguage)
      .then(() => setIsRead(true));
  }, []);
  if (!isRead) return null;

  return (
    <GestureRoot style={styles.root} onTouchStart={noteTouch} onPointerDown={noteTouch}>
      <ThemeProvider>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <Shell />
        </SafeAreaProvider>
      </ThemeProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
