import { type SetStateAction, useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { onRoleSwitched } from './authEvents';
import { draftStore, type FoundDraft } from './draftStore';
import { rememberSession } from './rememberSession';

/** Keys that follow each other are saved together, but none waits for longer. */
const SAVING_DELAY_MS = 400;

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

/** Shows what the device keeps, but for what was changed here since. */
function takeUp(current: DraftBook, found: Record<string, FoundDraft>) {
  const drafts = { ...current.drafts };
  for (const [key, { draft, isIncomplete }] of Object.entries(found)) {
    drafts[key] = draft;
    if (isIncomplete) current.incomplete.add(key);
  }
  show(current, { ...drafts, ...current.unsaved });
}

async function restore(restored: DraftBook) {
  const found = await draftStore.readAll().catch(() => ({}));
  if (!restored.isCurrent()) return;
  const changes = restored.early ?? [];
  restored.early = undefined;
  restored.drafts = {};
  restored.unsaved = {};
  takeUp(restored, found);
  for (const change of changes) change();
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

function save() {
  clearTimeout(saving);
  saving = undefined;
  // Before the phone has been read, a draft may lack what the phone keeps of it, and would take its place.
  if (!book?.isCurrent() || book.early) return;
  const { unsaved } = book;
  book.unsaved = {};
  for (const [key, draft] of Object.entries(unsaved)) draftStore.write(key, draft).catch(() => undefined);
}

// What was sent or changed in another window must not go out from here as it was before.
draftStore.onChange(async (key) => {
  const current = book;
  const found = await draftStore.read(key);
  if (current?.isCurrent()) takeUp(current, { [key]: found });
});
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
