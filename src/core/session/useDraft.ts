import { type SetStateAction, useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { fileSize } from '@/platform/fileSize';
import { onRoleSwitched } from './authEvents';
import { ownedStore } from './ownedStore';
import { rememberSession } from './rememberSession';

const KEY = '@tavenor_drafts';
/** Keys that follow each other are saved together, but none waits for longer. */
const SAVING_DELAY_MS = 400;
/** The oldest of those that nobody has finished go. A large class has one for each child. */
const MOST_DRAFTS = 500;

type Drafts = Record<string, unknown>;

/** The drafts of whoever is signed in, in the membership that is active. */
type DraftBook = {
  isCurrent: () => boolean;
  drafts: Drafts;
  unsaved: Drafts;
  /** What is changed before the phone has been read: it is done again upon what the phone has kept. */
  early?: (() => void)[];
  /** Whose files the phone has cleared, until the user has been told. */
  incomplete: Set<string>;
};

let book: DraftBook | undefined;
let saving: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

const show = (shown: DraftBook, drafts: Drafts) => {
  shown.drafts = drafts;
  for (const listener of [...listeners]) listener();
};

/** A phone may clear what its pickers have left. A form would try in vain to send it. */
async function dropLostFiles(draft: unknown): Promise<unknown> {
  const text = JSON.stringify(draft) ?? 'null';
  const files = [...new Set(Array.from(text.matchAll(/"uri":"(file:[^"]+)"/g), ([, uri = '']) => uri))];
  const sizes = await Promise.all(files.map((uri) => fileSize(uri).catch(() => 0)));
  const lost = files.filter((_uri, index) => !sizes[index]);
  if (lost.length === 0) return draft;
  return JSON.parse(text, (_name, part) => {
    if (Array.isArray(part)) return part.filter(() => true); // Closes the gaps.
    return lost.includes(part?.uri) ? undefined : part;
  });
}

async function restore(restored: DraftBook) {
  const kept = await ownedStore.read<Drafts>(KEY).catch(() => null);
  const complete = await Promise.all(
    Object.entries(kept ?? {}).map(async ([key, draft]) => {
      const present = await dropLostFiles(draft);
      if (present !== draft) restored.incomplete.add(key);
      return [key, present] as const;
    }),
  );
  if (!restored.isCurrent()) return;
  const changes = restored.early ?? [];
  restored.early = undefined;
  restored.drafts = Object.fromEntries(complete);
  restored.unsaved = {};
  for (const change of changes) change();
  show(restored, restored.drafts);
}

/** The first form of a session has them read from the phone. */
function getBook(): DraftBook {
  if (book?.isCurrent()) return book;
  const isSameSession = rememberSession();
  const opened: DraftBook = {
    isCurrent: () => book === opened && isSameSession(),
    drafts: {},
    unsaved: {},
    early: [],
    incomplete: new Set(),
  };
  book = opened;
  void restore(opened);
  return opened;
}

function apply(change: () => void) {
  getBook().early?.push(change);
  change();
}

/** Pictures that lie in memory go when the app is closed. */
const canBeStored = (value: unknown) => !/"(data:\w+\/|blob:\w+:)/.test(JSON.stringify(value) ?? '');

function save() {
  clearTimeout(saving);
  saving = undefined;
  // Before the phone has been read, a draft may lack what the phone keeps of it, and would take its place.
  if (!book?.isCurrent() || book.early || Object.keys(book.unsaved).length === 0) return;
  const { unsaved } = book;
  book.unsaved = {};
  const add = (last: Drafts | null) => {
    const others = Object.entries(last ?? {}).filter(([key]) => !(key in unsaved));
    const changed = Object.entries(unsaved).filter(([, value]) => value !== undefined && canBeStored(value));
    return Object.fromEntries([...others, ...changed].slice(-MOST_DRAFTS));
  };
  ownedStore.change(KEY, add).catch(() => undefined);
}

onRoleSwitched(() => {
  book = undefined;
});
// Timers stand still in the background, where a phone may end the app.
AppState.addEventListener('change', save);

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    save();
  };
};

function saveSoon(current: DraftBook, key: string) {
  current.unsaved = { ...current.unsaved, [key]: current.drafts[key] };
  saving ??= setTimeout(save, SAVING_DELAY_MS);
}

function keep(key: string, value: unknown) {
  const current = getBook();
  if (value === current.drafts[key]) return;
  show(current, { ...current.drafts, [key]: value });
  saveSoon(current, key);
  // What was sent must not be there again, should the app end now.
  if (value === undefined) save();
}

/** Whether something was entered and neither sent nor thrown away. */
export const hasDraft = (key: string) => getBook().drafts[key] !== undefined;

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
  const read = () => (isOwnSession() ? (getBook().drafts[key] as Value | undefined) : undefined);
  const draft = useSyncExternalStore(subscribe, read);
  const latest = useRef(initial);
  latest.current = initial;
  const change = useCallback(
    (update: SetStateAction<Value>) => {
      if (!isOwnSession()) return;
      apply(() => {
        const last = (getBook().drafts[key] as Value | undefined) ?? latest.current;
        const next = typeof update === 'function' ? (update as (last: Value) => Value)(last) : update;
        // Where nothing differs from an empty form, nothing is kept.
        if (next !== last) keep(key, next === latest.current ? undefined : next);
      });
    },
    [key, isOwnSession],
  );
  const isIncomplete = useSyncExternalStore(subscribe, () => isOwnSession() && getBook().incomplete.has(key));
  useEffect(() => {
    if (!isIncomplete || !getBook().incomplete.delete(key)) return;
    saveSoon(getBook(), key);
    showAlert(i18n.t('common.error'), i18n.t('common.filesCleared'));
  }, [isIncomplete, key]);
  return [draft ?? initial, change, useForgetDraft(key)] as const;
}
