import { useCallback, useEffect, useRef, useState } from 'react';

export type LoadStatus = 'loading' | 'refreshing' | 'ready';

type Loaded<Data> = { key: string; data: Data };
type Progress = { key: string | null; status: LoadStatus; hasFailed: boolean };

export type KeyedLoad<Data> = {
  data: Data | undefined;
  status: LoadStatus;
  /** The last load of this key failed. `data` are those of an earlier one, if there was one. */
  hasFailed: boolean;
  refresh: () => Promise<void>;
  reload: () => Promise<void>;
  /** For what is known to have changed without another load. */
  change: (update: (data: Data) => Data) => void;
};

/**
 * Loads what belongs to `key` (a child, a month, a day) and loads again when the key changes. Data are only ever given
 * out under the key they were loaded for, and only the newest request may change the screen. After a failure the data
 * of the same key stay. `key` null loads nothing.
 */
export function useKeyedLoad<Data>(
  key: string | null,
  fetchData: () => Promise<Data>,
  onFailure?: (error: unknown) => void,
): KeyedLoad<Data> {
  const [loaded, setLoaded] = useState<Loaded<Data>>();
  const [progress, setProgress] = useState<Progress>({ key, status: 'loading', hasFailed: false });
  const newestLoad = useRef(0);
  const latest = useRef({ fetchData, onFailure });
  latest.current = { fetchData, onFailure };

  const load = useCallback(
    async (kind: 'loading' | 'refreshing') => {
      const thisLoad = ++newestLoad.current;
      const isNewest = () => thisLoad === newestLoad.current;
      if (key === null) return;
      setProgress((last) => ({ key, status: kind, hasFailed: last.key === key && last.hasFailed }));
      let hasFailed = false;
      try {
        const data = await latest.current.fetchData();
        if (isNewest()) setLoaded({ key, data });
      } catch (error) {
        hasFailed = true;
        if (isNewest()) latest.current.onFailure?.(error);
      }
      if (isNewest()) setProgress({ key, status: 'ready', hasFailed });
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
      setLoaded((last) => (last && last.key === key ? { ...last, data: update(last.data) } : last)),
    [key],
  );

  const data = loaded && loaded.key === key ? loaded.data : undefined;
  // A new key is drawn once before its load begins; without a key there is nothing to wait for.
  const isOwnProgress = key !== null && progress.key === key;
  const beforeLoad = { status: key === null ? 'ready' : 'loading', hasFailed: false } as const;
  const { status, hasFailed } = isOwnProgress ? progress : beforeLoad;
  return { data, status, hasFailed, refresh, reload, change };
}
