import { otherWindows } from '@/platform/otherWindows';
import { draftStore } from '../session/draftStore';
import { ownedStore } from '../session/ownedStore';
import { parseStored } from '../session/storedSession';

/**
 * What has gone out, until its form has been forgotten. The phone keeps it, since the app may end at any moment:
 * - before the answer. The next try looks first whether this one has arrived.
 * - after the answer, and before the form is forgotten. If it is there again, it is still the same sending.
 * - after somebody was told that the school has it as it was before. Once the form was changed, they have read so, and what is
 *   sent next is another one.
 */
type Unanswered<Content = unknown, Known = unknown> = {
  content: Content;
  known?: Known;
  hasArrived?: true;
  /** What the form held when that was told. */
  toldAbout?: Content;
};
type Note = [key: string, unanswered: Unanswered];

const KEY = '@tavenor_unanswered';
const MOST = 100;

const change = (update: (last: Note[]) => Note[]) =>
  ownedStore
    .change<Record<string, Unanswered>>(KEY, (last) =>
      Object.fromEntries(update(Object.entries(last ?? {})).slice(-MOST)),
    )
    .catch(() => undefined);

const keysIn = (stored: string | null) =>
  Object.values(parseStored<Record<string, Record<string, Unanswered>>>(stored) ?? {}).flatMap((notes) =>
    Object.keys(notes).filter((key) => !notes[key]?.hasArrived),
  );

export const isUnder = (place: string) => (key: string) => `${key}/`.startsWith(`${place}/`);

export const unanswered = {
  async read<Content, Known>(key: string) {
    const notes = await ownedStore.read<Record<string, Unanswered<Content, Known>>>(KEY).catch(() => null);
    const note = notes?.[key];
    // Where the form had been forgotten as well, this is another one.
    return note?.hasArrived && !draftStore.wasLeftOver(key) ? undefined : note;
  },

  write: (key: string, note: Unanswered) =>
    change((last) => {
      const others = last.filter(([other]) => other !== key);
      // What has arrived goes first when there are too many.
      return note.hasArrived ? [[key, note], ...others] : [...others, [key, note]];
    }),

  remove: (key: string) => change((last) => last.filter(([other]) => other !== key)),

  /** Once the form at this place has been forgotten. */
  removeArrived: (place: string) =>
    change((last) => last.filter(([key, { hasArrived }]) => !hasArrived || !isUnder(place)(key))),

  /** Tells what another window has got an answer to. */
  onAnsweredElsewhere: (listener: (key: string) => void) =>
    otherWindows.onChange((changed, last, next) => {
      if (changed !== KEY) return;
      const left = keysIn(next);
      for (const key of keysIn(last)) if (!left.includes(key)) listener(key);
    }),
};
