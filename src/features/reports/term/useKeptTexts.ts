import { useCallback, useRef, useState } from 'react';
import { ownedStore } from '@/core/session/ownedStore';
import { rememberSession } from '@/core/session/rememberSession';
import type { RecordId } from '@/core/session/types';
import { useDraftSaving } from '@/core/session/useDraftSaving';

/** By the row's id. */
type Texts = Record<RecordId, string>;

/** What the teacher types, kept on the phone until the school has it: neither Back nor an empty battery loses a mark. */
export function useKeptTexts(key: string) {
  const [texts, setTexts] = useState<Texts>({});
  const [isSameSession] = useState(rememberSession);
  const latest = useRef({ key, texts });
  latest.current = { key, texts };
  const written = useRef(texts);
  const isRestored = useRef(false);

  const save = useCallback(async () => {
    const { key, texts } = latest.current;
    if (written.current === texts || !isSameSession()) return;
    written.current = texts;
    await ownedStore.write(key, texts).catch(() => undefined);
  }, [isSameSession]);

  useDraftSaving(texts, save);

  /** Brings back, once, what was typed at an earlier visit. */
  const restore = useCallback(async () => {
    if (isRestored.current) return;
    isRestored.current = true;
    const kept = await ownedStore.read<Texts>(latest.current.key).catch(() => null);
    if (kept) setTexts((texts) => ({ ...kept, ...texts }));
  }, []);
  const type = useCallback((id: RecordId, text: string) => setTexts((last) => ({ ...last, [id]: text })), []);
  const forget = (ids: RecordId[]) =>
    setTexts((last) => Object.fromEntries(Object.entries(last).filter(([id]) => !ids.map(String).includes(id))));
  return { texts, restore, type, forget };
}
