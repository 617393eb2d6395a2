import { type SetStateAction, useCallback, useRef, useState, useSyncExternalStore } from 'react';
import { fileSize } from '@/platform/fileSize';
import { ownedStore } from './ownedStore';
import { rememberSession } from './rememberSession';

const KEY = '@tavenor_drafts';
/** A moment after the last key. */
const SAVING_DELAY_MS = 400;
/** The oldest of those that nobody has finished go. */
const MOST_DRAFTS = 100;

type Drafts = Record<string, unknown>;

// Those of whoever is signed in.
let drafts: Drafts = {};
let unsaved: Drafts = {};
let isSameSession = () => false;
/** What is changed before the phone has been read: it is done again upon what the phone has kept. */
let early: (() => void)[] | undefined;
let saving: ReturnType<typeof setTimeout>;
const listeners = new Set<() => void>();

const show = (next: Drafts) => {
  drafts = next;
  for (const listener of [...listeners]) listener();
};

/** A phone may clear what its pickers have left. A form would try in vain to send it. */
async function dropLostFiles(kept: Drafts): Promise<Drafts> {
  const text = JSON.stringify(kept);
  const files = [...new Set(text.match(/file:[^"]+/g))];
  const sizes = await Promise.all(files.map((uri) => fileSize(uri).catch(() => 0)));
  const lost = files.filter((_uri, index) => !sizes[index]);
  if (lost.length === 0) return kept;
  return JSON.parse(text, (_name, part) => {
    if (Array.isArray(part)) return part.filter(() => true); // Closes the gaps.
    return lost.includes(part?.uri) ? undefined : part;
  });
}

/** The first form of a session has them read from the phone. */
function getDrafts(): Drafts {
  if (isSameSession()) return drafts;
  const isStillSame = rememberSession();
  const changes: (() => void)[] = [];
  [isSameSession, drafts, unsaved, early] = [isStillSame, {}, {}, changes];
  const restore = (kept: Drafts | null) => {
    if (!isStillSame()) return;
    early = undefined;
    if (!kept) return;
    [drafts, unsaved] = [kept, {}];
    for (const change of changes) change();
    show(drafts);
  };
  ownedStore
    .read<Drafts>(KEY)
    .then((kept) => kept && dropLostFiles(kept))
    .then(restore, () => restore(null));
  return drafts;
}

function apply(change: () => void) {
  getDrafts();
  early?.push(change);
  change();
}

/** Pictures that lie in memory go when the app is closed. */
const canBeStored = (value: unknown) => !/"(data:\w+\/|blob:\w+:)/.test(JSON.stringify(value) ?? '');

function save() {
  clearTimeout(saving);
  if (!isSameSession() || Object.keys(unsaved).length === 0) return;
  const news = unsaved;
  unsaved = {};
  const add = (last: Drafts | null) => {
    const others = Object.entries(last ?? {}).filter(([key]) => !(key in news));
    const changed = Object.entries(news).filter(([, value]) => value !== undefined && canBeStored(value));
    return Object.fromEntries([...others, ...changed].slice(-MOST_DRAFTS));
  };
  ownedStore.change(KEY, add).catch(() => undefined);
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    save();
  };
};

function keep(key: string, value: unknown) {
  if (value === drafts[key]) return;
  show({ ...drafts, [key]: value });
  unsaved = { ...unsaved, [key]: value };
  clearTimeout(saving);
  saving = setTimeout(save, SAVING_DELAY_MS);
}

/** For a screen whose form lies in another component: else each key would draw all of it. */
export function useForgetDraft(key: string) {
  const [isOwnSession] = useState(rememberSession);
  return useCallback(() => {
    if (isOwnSession()) apply(() => keep(key, undefined));
  }, [key, isOwnSession]);
}

/**
 * `useState` for what a user enters. However its form is closed, by Back, a tapped notification or an empty battery, it is
 * there again for the same account, until it is forgotten: once it was sent, or when a button throws it away.
 * `key` names the form with the child and the record that it is about. Gives what was entered, the way to change it, and the
 * way to forget it.
 */
export function useDraft<Value>(key: string, initial: Value) {
  const [isOwnSession] = useState(rememberSession);
  const read = () => (isOwnSession() ? (getDrafts()[key] as Value | undefined) : undefined);
  const draft = useSyncExternalStore(subscribe, read);
  const latest = useRef(initial);
  latest.current = initial;
  const change = useCallback(
    (update: SetStateAction<Value>) => {
      if (!isOwnSession()) return;
      apply(() => {
        const last = (drafts[key] as Value | undefined) ?? latest.current;
        const next = typeof update === 'function' ? (update as (last: Value) => Value)(last) : update;
        if (next !== last) keep(key, next);
      });
    },
    [key, isOwnSession],
  );
  return [draft ?? initial, change, useForgetDraft(key)] as const;
}
