import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { isSignInSwitching } from '@/core/account/session';
import { onLogin, onLogout, onRoleSwitched } from '@/core/session/authEvents';
import { PLAIN_KEYS, STORAGE_KEYS } from '@/core/session/config';
import { processPendingNotificationNavigation } from '@/notifications/pushRouting';
import { store } from '@/platform/store';
import { checkAppInitial } from './checkAppInitial';

const TOKEN_CHECK_MS = 2000;
export const TOKEN_KEYS = [STORAGE_KEYS.AUTH_TOKEN, PLAIN_KEYS.ACCESS_TOKEN];

export type Face = 'signedIn' | 'public' | 'signIn';

const holdsToken = (stored: Record<string, string | null> = {}) => Object.values(stored).some(Boolean);
const hasStoredToken = async () => holdsToken(await store.multiGet(TOKEN_KEYS));

/** Which face the app shows, none until that is decided, and the key of the container that holds it. */
export function useFace() {
  const [isSignedIn, setIsSignedIn] = useState(() => holdsToken(store.peek(TOKEN_KEYS)));
  const [signedOutFace, setSignedOutFace] = useState<'public' | 'signIn' | undefined>(
    isSignedIn ? 'signIn' : undefined,
  );
  const [containerKey, setContainerKey] = useState(0);

  useEffect(() => {
    let isMounted = true;
    const decide = async () => {
      const hasToken = await hasStoredToken();
      const isPublic = !hasToken && (await checkAppInitial()).is_auth === false;
      if (!isMounted) return;
      if (hasToken) setIsSignedIn(true);
      setSignedOutFace(isPublic ? 'public' : 'signIn');
    };
    decide().catch(() => isMounted && setSignedOutFace('signIn'));

    // A missing token does not end the signed-in face, only a sign-out does: a refresh rewrites the token.
    const checkToken = () =>
      hasStoredToken().then(
        (hasToken) => isMounted && hasToken && !isSignInSwitching() && setIsSignedIn(true),
        () => isMounted && setIsSignedIn(false),
      );
    const timer = setInterval(checkToken, TOKEN_CHECK_MS);
    const appState = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      void checkToken();
      void processPendingNotificationNavigation();
    });
    const unsubscribe = [
      onLogout(() => setIsSignedIn(false)),
      onLogin(() => void checkToken()),
      onRoleSwitched(() => {
        setContainerKey((key) => key + 1);
        void checkToken();
      }),
    ];
    return () => {
      isMounted = false;
      clearInterval(timer);
      appState.remove();
      for (const stop of unsubscribe) stop();
    };
  }, []);

  const isDecided = signedOutFace !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new container is a new chance for a parked target.
  useEffect(() => {
    if (isSignedIn && isDecided) void processPendingNotificationNavigation();
  }, [isSignedIn, isDecided, containerKey]);

  const face: Face | undefined = isDecided && isSignedIn ? 'signedIn' : signedOutFace;
  return { face, containerKey };
}
