import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { isRecent } from '@/dates/isRecent';
import { rememberSession } from '../session/rememberSession';
import { serverMessageOf } from './apiErrors';
import { beginFreshness } from './freshness';
import { Late } from './soon';
import { useAskedAt } from './useAskedAt';
import { useNewestRun } from './useNewestRun';

type LoadStatus = 'loading' | 'refreshing' | 'ready';

type Held<Data> = {
  data: Data | undefined;
  status: LoadStatus;
  /** The last load failed. `data` are those of an earlier one, if there was one. */
  hasFailed: boolean;
  /** Why, in the school's own words. Often it has none. */
  reason: string;
};

export type KeyedLoad<Data> = Held<Data> & {
  /** Loads again; `status` is then 'refreshing'. */
  refresh: () => Promise<void>;
  /** Loads again; `status` is then 'loading'. */
  reload: () => Promise<void>;
  /** Loads again, and changes nothing until newer data have come. */
  loadQuietly: () => Promise<void>;
  /** For what is known to have changed without another load. One that is on its way, and may be older, is repeated. */
  change: (update: (data: Data) => Data) => void;
};

export type LoadOptions = {
  /**
   * Not called for loads that nobody has asked for, such as quiet ones on return, nor when the user has gone
   * on to another screen. `last` is what stays on the screen, if anything does.
   */
  onFailure?: (error: unknown, last: unknown) => void;
  /**
   * Loads quietly when the user comes back, to the screen or to the app, unless the data are still fresh: 'always' then, too.
   * All loads do after a failure. 'openly' shows those that come with a return to the screen, and what became of them.
   */
  refreshesOnReturn?: boolean | 'always' | 'openly';
  /**
   * For what nobody must take for true once it may have changed, such as "Nothing is waiting" or "Pay now": there are no data
   * while they load anew, nor after a failure. Whoever comes back to the app after a while sees them load, too.
   */
  givesOnlyNewest?: boolean;
  /**
   * False for what somebody fills in a form by: else it loads again for whoever comes back to the app after a while, and
   * may change under their hands.
   */
  getsOld?: boolean;
  /** Counts how often the user has come to see the data, as behind a tab: each time they load anew, and not before. */
  visit?: number;
};

/** Whoever comes back to the app must not take for true what has been on the screen for longer. */
const GETS_OLD_AFTER_MS = 5 * 60_000;

type LoadKind = 'loading' | 'refreshing' | 'quiet';

const isNeverFresh = () => false;
const NOTHING = { data: undefined, status: 'loading', hasFailed: false, reason: '' } as const;

/**
 * Loads what belongs to `key` (a child, a month, a day) and loads again when the key changes. Data are only ever given
 * out under the key they were loaded for, and only the newest request may change the screen. After a failure the data
 * of the same key stay; `fetchData` is given them as well. `key` null loads nothing.
 */
export function useKeyedLoad<Data>(
  key: string | null,
  fetchData: (last: Data | undefined) => Promise<Data>,
  { onFailure, refreshesOnReturn = false, givesOnlyNewest = false, getsOld = true, visit = 1 }: LoadOptions = {},
): KeyedLoad<Data> {
  const [held, setHeld] = useState<Held<Data> & { key: string | null; visit: number }>({ key, visit, ...NOTHING });
  // A new key or visit is drawn once before its load begins.
  const { data, hasFailed, reason, ...last } = held.key === key ? held : NOTHING;
  const status = held.visit === visit ? last.status : 'loading';
  const navigation = useContext(NavigationContext);
  const askedAt = useAskedAt();
  const answeredAt = useRef(askedAt);
  const beginRun = useNewestRun(`${visit} ${key}`);
  const isLoading = useRef(false);
  const loadedAt = useRef(0);
  const isOld = useRef(false);
  const isFresh = useRef(isNeverFresh);
  const hasChanged = useRef(false);
  const latest = useRef({ key, data, hasFailed, fetchData, onFailure, givesOnlyNewest, visit, navigation, askedAt });
  latest.current = { key, data, hasFailed, fetchData, onFailure, givesOnlyNewest, visit, navigation, askedAt };

  const load = useCallback(
    async (kind: LoadKind) => {
      answeredAt.current = latest.current.askedAt;
      // A form that was slow to be sent may refresh what is no longer on the screen.
      if (key === null || key !== latest.current.key) return;
      const isNewest = beginRun();
      const isSameSession = rememberSession();
      const { visit } = latest.current;
      const hold = (news: Partial<Held<Data>>) => {
        if (isNewest()) setHeld((last) => ({ ...(last.key === key ? last : { key, ...NOTHING }), visit, ...news }));
      };
      const isQuiet = () => {
        const { data, hasFailed, givesOnlyNewest } = latest.current;
        // What stands in the place of data that did not come stays until they come.
        return kind === 'quiet' && (data !== undefined || hasFailed) && !(givesOnlyNewest && isOld.current);
      };
      if (!isQuiet()) hold({ status: kind === 'quiet' ? 'loading' : kind });
      isLoading.current = true;
      /** Asks once more where something was changed meanwhile: the answer may not know of it. */
      const fetchNewest = async () => {
        let answer: Promise<Data>;
        do {
          hasChanged.current = false;
          isFresh.current = beginFreshness();
          answer = latest.current.fetchData(latest.current.data);
          await answer.catch(() => undefined);
        } while (hasChanged.current && isNewest());
        return answer;
      };
      try {
        hold({ data: await fetchNewest(), hasFailed: false, reason: '' });
        loadedAt.current = Date.now();
        isOld.current = false;
      } catch (error) {
        isFresh.current = isNeverFresh;
        // A session that ends takes its screens along: none of them reports a failure to whoever signs in next.
        const isAwaited = kind !== 'quiet' && isNewest() && latest.current.navigation?.isFocused() !== false;
        if (isAwaited && isSameSession()) latest.current.onFailure?.(error, latest.current.data);
        if (!isQuiet()) {
          const isGone = latest.current.givesOnlyNewest;
          hold({ hasFailed: true, reason: serverMessageOf(error), ...(isGone && { data: undefined }) });
        }
        if (error instanceof Late) {
          error.answer.then(
            (data) => hold({ data, hasFailed: false, reason: '' }),
            () => undefined,
          );
        }
      }
      hold({ status: 'ready' });
      if (isNewest()) isLoading.current = false;
    },
    [key, beginRun],
  );

  useEffect(() => {
    if (visit > 0) void load('loading');
  }, [load, visit]);

  // Whoever opens the page again while it is open, as by a tap on a notification, has heard of something new.
  useEffect(() => {
    if (answeredAt.current !== askedAt && visit > 0)
      void load(latest.current.data === undefined ? 'loading' : 'refreshing');
  }, [load, askedAt, visit]);

  const loadsOnReturn = !!refreshesOnReturn || hasFailed;
  const isReturnShown = refreshesOnReturn === 'openly';
  const trustsFresh = refreshesOnReturn === true;
  useEffect(() => {
    // A load that is on its way already, such as that of the opening screen, will do.
    const loadAgain = (kind: LoadKind) => {
      const isLookedAt = AppState.currentState === 'active' && navigation?.isFocused() !== false;
      if (isLookedAt && !isLoading.current) void load(kind);
    };
    const returnAs = (kind: LoadKind) => {
      if ((loadsOnReturn && !(trustsFresh && isFresh.current())) || isOld.current) loadAgain(kind);
    };
    const appState = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      // A page below another one stays old until the user is back at it.
      if (getsOld && latest.current.data !== undefined)
        isOld.current ||= !isRecent(loadedAt.current, GETS_OLD_AFTER_MS);
      returnAs('quiet');
    });
    const stop = navigation?.addListener('focus', () => returnAs(isReturnShown ? 'refreshing' : 'quiet'));
    return () => {
      appState.remove();
      stop?.();
    };
  }, [load, navigation, loadsOnReturn, isReturnShown, trustsFresh, getsOld]);

  const refresh = useCallback(() => load('refreshing'), [load]);
  const reload = useCallback(() => load('loading'), [load]);
  const loadQuietly = useCallback(() => load('quiet'), [load]);
  const change = useCallback(
    (update: (data: Data) => Data) => {
      setHeld((last) => (last.key === key && last.data !== undefined ? { ...last, data: update(last.data) } : last));
      hasChanged.current = true;
    },
    [key],
  );

  return {
    data: givesOnlyNewest && status === 'loading' ? undefined : data,
    status: key === null ? 'ready' : status,
    hasFailed,
    reason,
    refresh,
    reload,
    loadQuietly,
    change,
  };
}
