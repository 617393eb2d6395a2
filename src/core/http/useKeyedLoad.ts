import { useCallback, useEffect, useRef, useState } from 'react';
import { rememberSession } from '../session/rememberSession';

export type LoadStatus = 'loading' | 'refreshing' | 'ready';

type Held<Data> = {
  data: Data | undefined;
  status: LoadStatus;
  /** The last load failed. `data` are those of an earlier one, if there was one. */
  hasFailed: boolean;
};

export type KeyedLoad<Data> = Held<Data> & {
  /** Loads again; `status` is then 'refreshing'. */
  refresh: () => Promise<void>;
  /** Loads again; `status` is then 'loading'. */
  reload: () => Promise<void>;
  /** For what is known to have changed without another load. */
  change: (update: (data: Data) => Data) => void;
};

const NOTHING = { data: undefined, status: 'loading', hasFailed: false } as const;

/**
 * Loads what belongs to `key` (a child, a month, a day) and loads again when the key changes. Data are only ever given
 * out under the key they were loaded for, and only the newest request may change the screen. After a failure the data
 * of the same key stay; `fetchData` is given them as well. `key` null loads nothing.
 */
export function useKeyedLoad<Data>(
  key: string | null,
  fetchData: (last: Data | undefined) => Promise<Data>,
  onFailure?: (error: unknown) => void,
): KeyedLoad<Data> {
  const [held, setHeld] = useState<Held<Data> & { key: string | null }>({ key, ...NOTHING });
  // A new key is drawn once before its load begins.
  const { data, status, hasFailed } = held.key === key ? held : NOTHING;
  const newestLoad = useRef(0);
  const latest = useRef({ data, fetchData, onFailure });
  latest.current = { data, fetchData, onFailure };

  const load = useCallback(
    async (kind: 'loading' | 'refreshing') => {
      if (key === null) return;
      const thisLoad = ++newestLoad.current;
      const isNewest = () => thisLoad === newestLoad.current;
      const isSameSession = rememberSession();
      const hold = (news: Partial<Held<Data>>) => {
        if (isNewest()) setHeld((last) => ({ ...(last.key === key ? last : { key, ...NOTHING }), ...news }));
      };
      hold({ status: kind });
      try {
        hold({ data: await latest.current.fetchData(latest.current.data), hasFailed: false });
      } catch (error) {
        // A session that ends takes its screens along: none of them reports a failure to whoever signs in next.
        if (isNewest() && isSameSession()) latest.current.onFailure?.(error);
        hold({ hasFailed: true });
      }
      hold({ status: 'ready' });
    },
    [key],
  );

  useEffect(() => {
    void load('loading');
    return () => {
      newestLoad.current += 1;
    };
  }, [load]);

  const refresh = useCallback(() => load('refreshing'), [load]);
  const reload = useCallback(() => load('loading'), [load]);
  const change = useCallback(
    (update: (data: Data) => Data) =>
      setHeld((last) => (last.key === key && last.data !== undefined ? { ...last, data: update(last.data) } : last)),
    [key],
  );

  return { data, status: key === null ? 'ready' : status, hasFailed, refresh, reload, change };
}
