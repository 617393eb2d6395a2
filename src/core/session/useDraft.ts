import { type SetStateAction, useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { SimpleEventEmitter } from './authEvents';
import { draftStore, type FoundDraft } from './draftStore';
import { rememberMembership } from './rememberSession';

/** Keys that follow each other are saved together, but none waits for longer. */
const SAVING_DELAY_MS = 400;

/** The drafts of whoever is signed in, in the membership that is active. */
type DraftBook = {
  isCurrent: () => boolean;
  drafts: Record<string, unknown>;
  /** Which of them the device does not have yet as they are here. */
  unsaved: Set<string>;
  /** What happens before the device has been read: it is done again upon what the device has kept. */
  early?: (() => void)[];
  /** Whose files the device has cleared, until the user has been told. */
  incomplete: Set<string>;
};

let book: DraftBook | undefined;
let saving: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function showChange() {
  for (const listener of [...listeners]) listener();
}

function takeUp({ drafts, incomplete }: DraftBook, found: Record<string, FoundDraft>) {
  for (const [key, { draft, isIncomplete }] of Object.entries(found)) {
    drafts[key] = draft;
    if (isIncomplete) incomplete.add(key);
  }
  showChange();
}

async function restore(restored: DraftBook) {
  const found = await draftStore.readAll().catch(() => ({}));
  if (!restored.isCurrent()) return;
  const changes = restored.early ?? [];
  restored.early = undefined;
  restored.drafts = {};
  restored.unsaved.clear();
  takeUp(restored, found);
  for (const change of changes) change();
}

/** The first form of a membership has them read from the device. */
function getBook(): DraftBook {
  if (book?.isCurrent()) return book;
  const opened: DraftBook = {
    isCurrent: rememberMembership(),
    drafts: {},
    unsaved: new Set(),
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
  // Before the device has been read, a draft may lack what the device keeps of it, and would take its place.
  if (!book?.isCurrent() || book.early) return;
  const { drafts, unsaved } = book;
  for (const key of unsaved) draftStore.write(key, drafts[key]).catch(() => undefined);
  unsaved.clear();
}

/** What was sent or changed in another window must not go out from here as it was before. */
async function follow(key: string) {
  const current = getBook();
  const last = current.drafts[key];
  const found = await draftStore.read(key);
  const isTypedHere = current.drafts[key] !== last || current.unsaved.has(key);
  // What is typed here meanwhile is newer. But what is gone was sent, and must not come back.
  if (!current.isCurrent() || (isTypedHere && found.draft !== undefined)) return;
  current.unsaved.delete(key);
  takeUp(current, { [key]: found });
}

draftStore.onChange((key) => {
  if (book?.isCurrent()) apply(() => void follow(key));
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
  current.unsaved.add(key);
  saving ??= setTimeout(save, SAVING_DELAY_MS);
}

function keep(key: string, value: unknown) {
  const current = getBook();
  if (value === current.drafts[key]) return;
  current.drafts[key] = value;
  showChange();
  saveSoon(current, key);
  // What was sent must not be there again, should the app end now.
  if (value === undefined) save();
}

/** Whether something was entered and neither sent nor thrown away. */
export const hasDraft = (key: string) => getBook().drafts[key] !== undefined;

/** Tells of each form, by its key, when it was sent or thrown away: what is entered next is another one. */
export const formEndings = new SimpleEventEmitter();

/** For a screen whose form lies in another component: else each key would draw all of it. */
export function useForgetDraft(key: string) {
  const [isOwnMembership] = useState(rememberMembership);
  return useCallback(() => {
    if (!isOwnMembership()) return;
    formEndings.emit(key);
    apply(() => keep(key, undefined));
  }, [key, isOwnMembership]);
}

/**
 * `useState` for what a user enters. However its form is closed, by Back, a tapped notification or an empty battery, it is
 * there again for the same account, until it is forgotten: once it was sent, or when a button throws it away.
 * `key` names the form with the child and the record that it is about. Gives what was entered, the way to change it, and the
 * way to forget it.
 */
export function useDraft<Value>(key: string, initial: Value) {
  const [isOwnMembership] = useState(rememberMembership);
  const read = () => (isOwnMembership() ? (getBook().drafts[key] as Value | undefined) : undefined);
  const draft = useSyncExternalStore(subscribe, read);
  const latest = useRef(initial);
  latest.current = initial;
  const change = useCallback(
    (update: SetStateAction<Value>) => {
      if (!isOwnMembership()) return;
      apply(() => {
        const last = (getBook().drafts[key] as Value | undefined) ?? latest.current;
        const next = typeof update === 'function' ? (update as (last: Value) => Value)(last) : update;
        // Where nothing differs from an empty form, nothing is kept.
        if (next !== last) keep(key, next === latest.current ? undefined : next);
      });
    },
    [key, isOwnMembership],
  );
  const isIncomplete = useSyncExternalStore(subscribe, () => isOwnMembership() && getBook().incomplete.has(key));
  useEffect(() => {
    if (!isIncomplete || !getBook().incomplete.delete(key)) return;
    saveSoon(getBook(), key);
    showAlert(i18n.t('common.error'), i18n.t('common.filesCleared'));
  }, [isIncomplete, key]);
  return [draft ?? initial, change, useForgetDraft(key)] as const;
}
