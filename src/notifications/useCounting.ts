import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { AppState } from 'react-native';
import { onGlobalRefresh, onLogin, onRoleSwitched } from '@/core/session/authEvents';
import { rememberSession } from '@/core/session/rememberSession';
import { isRecent } from '@/dates/isRecent';
import { onNews, onRead } from './notificationBadges';

/** Whoever looks around comes by the same number every few seconds. */
const HOLDS_FOR_MS = 60_000;
const CHANGES = [onNews, onRead, onLogin, onGlobalRefresh];

const counted = new Map<string, { askedAt: number; isSameSession: () => boolean }>();
for (const listen of [...CHANGES, onRoleSwitched]) listen(() => counted.clear());

/**
 * Counts when the user comes to the screen, unless `what` was counted just before, perhaps for another screen; when they
 * come back to the app; and whenever the number may have changed.
 */
export function useCounting(what: string, count: () => Promise<unknown>) {
  useFocusEffect(
    useCallback(() => {
      const countAgain = () => {
        counted.set(what, { askedAt: Date.now(), isSameSession: rememberSession() });
        // A number that did not come is left for the next return.
        count().catch(() => counted.delete(what));
      };
      const last = counted.get(what);
      if (!last?.isSameSession() || !isRecent(last.askedAt, HOLDS_FOR_MS)) countAgain();
      const appState = AppState.addEventListener('change', (state) => state === 'active' && countAgain());
      const stops = CHANGES.map((listen) => listen(countAgain));
      return () => {
        appState.remove();
        for (const stop of stops) stop();
      };
    }, [what, count]),
  );
}
