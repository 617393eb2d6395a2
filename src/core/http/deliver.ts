import { CanceledError, isAxiosError, isCancel } from 'axios';
import { useSyncExternalStore } from 'react';
import { otherWindows } from '@/platform/otherWindows';
import { SimpleEventEmitter } from '../session/authEvents';
import { rememberMembership, rememberSession } from '../session/rememberSession';
import type { ApiResponse } from '../session/types';
import { ArrivedEarlier, ExplainedError, isSilent, isUnanswered, mayBeDone, NoAnswer } from './apiErrors';
import { confirm } from './confirm';
import { noteChange } from './freshness';
import { isUnder, unanswered } from './unanswered';
import { withinTime } from './withinTime';

type Delivery<Content, Known> = {
  /**
   * From whose it is to what it is: "leave/1035/2027-01-04". What must not exist twice has the same key, whatever else has
   * been changed in the form. The form's draft lies under its beginning.
   */
  key: string;
  /** What is sent, as JSON can hold it: files by `factsOf`. It tells a changed form from a repeated one. */
  content?: Content;
  /**
   * Asks what tells the new from the old, such as the ids of before. As JSON can hold it, too. Where the school refuses to say,
   * what says the same may be older, and proves nothing.
   */
  getKnown?: () => Promise<Known>;
  /** The school never has two of these: nobody is warned of a second one. */
  isSingle?: boolean;
  send: () => Promise<ApiResponse>;
  /** Looks whether the school has what was sent at the first try, as it was and as much as was known by then. */
  isDone: (content: Content, known: Known | undefined) => Promise<boolean>;
};

/** Every new photo may be called "image.jpg". */
export const factsOf = ({ name, size }: { name: string; size?: number }) => ({ name, size });

/** Some servers are only slow: they answer 504 and do it all the same. */
export const LOOKS_AFTER_MS = [0, 2000, 5000];

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

async function attempt<Content, Known>(delivery: Delivery<Content, Known>): Promise<ApiResponse> {
  const { key, content, getKnown, isSingle, send, isDone } = delivery;
  const { isCurrent, told, stumbledAt } = getCurrent();
  const noted = await unanswered.read<Content, Known>(key);
  // Whoever has read that it arrived, and sends it all the same or something else, wants a second one.
  const isRead = told.delete(key) || (noted?.toldAbout !== undefined && !isSame(noted.toldAbout, content));
  if (isRead) await unanswered.remove(key);
  const earlier = isRead ? undefined : noted;
  // What the first try knew tells best what has come since.
  let known = earlier?.known;

  /**
   * Nothing goes out while nobody can tell what was there before: should its answer be lost as well, an older one would pass
   * for it. Only a school that refuses to say, or stumbles over the question each time, keeps nobody from sending.
   */
  const keepBack = (error: unknown) => {
    if (isCancel(error)) throw error;
    const isStumbling = isAxiosError(error) && error.response?.status === 500;
    if (!isSilent(error) || (isStumbling && stumbledAt.has(key))) return undefined;
    if (isStumbling) stumbledAt.add(key);
    throw new ExplainedError();
  };
  const settle = async () => {
    if (!isCurrent()) return;
    told.add(key);
    await unanswered.write(key, { content, known, hasArrived: true });
  };
  const isThere = async (sent: unknown, looksAfterMs: number[]) => {
    for (const delay of looksAfterMs) {
      if (delay > 0) await new Promise<void>((resolve) => setTimeout(resolve, delay));
      // Nobody else is to look for it, or to be told.
      if (!isCurrent()) throw new CanceledError('The session has ended');
      if (await isDone(sent as Content, known)) return true;
    }
    return false;
  };
  /**
   * Nothing where the school does not say. Without a line there is no use in sending either. However often it looks, nobody
   * waits longer than for one answer.
   */
  const find = async (sent: unknown, looksAfterMs = [0]) => {
    const isFound = await withinTime(isThere(sent, looksAfterMs)).catch((error) => {
      if (isCancel(error)) throw error;
      if (isSilent(error)) throw new NoAnswer();
    });
    if (!isFound) return isFound;
    const isNew = !getKnown || known !== undefined;
    if (!isNew && !earlier) throw new NoAnswer();
    if (!isNew || !isSame(sent, content)) {
      told.add(key);
      // The app may end before anybody has read this. Whoever changes the form after that has.
      if (isCurrent()) await unanswered.write(key, { content: sent, known, toldAbout: content });
      throw new ArrivedEarlier(isSingle, isNew);
    }
    await settle();
    return true;
  };

  if (earlier && (await find(earlier.content))) return { success: true };
  if (getKnown) known ??= await withinTime(getKnown()).catch(keepBack);
  if (!isCurrent()) throw new CanceledError('The session has ended');
  await unanswered.write(key, { content, known });
  try {
    const answer = await confirm(send());
    await settle();
    return answer;
  } catch (error) {
    if (isCancel(error)) throw error;
    if (!isUnanswered(error)) {
      // A second one may be refused because the first has arrived after all.
      const isRepeated = isAxiosError(error) && !!error.config?.mayBeTaken;
      if ((earlier || isRepeated) && (await find(earlier ? earlier.content : content))) return { success: true };
      if (isCurrent()) await unanswered.remove(key);
      throw error;
    }
  }
  if (await find(content, LOOKS_AFTER_MS)) return { success: true };
  throw new NoAnswer();
}

/** What another window has on its way already may arrive: that window tells what became of it. */
async function attemptAlone<Content, Known>(delivery: Delivery<Content, Known>) {
  const answer = await otherWindows.workAlone(delivery.key, () => attempt(delivery));
  if (!answer) throw new NoAnswer();
  return answer;
}

// They outlive the screens: somebody may leave while it sends, and come back. Whoever signs in next has none, nor has the same
// person at another school.
const beginBook = (isCurrent: () => boolean) => ({
  isCurrent,
  onTheirWay: new Map<string, Promise<ApiResponse>>(),
  busyPlaces: new Map<string, Promise<void>>(),
  /** Of which nobody is in doubt any more: what the phone has noted only counts once the app has ended. */
  told: new Set<string>(),
  /** For which the school has failed to say what it had. */
  stumbledAt: new Set<string>(),
});
let current = beginBook(() => false);
function getCurrent() {
  if (!current.isCurrent()) current = beginBook(rememberMembership());
  return current;
}

const settled: string[] = [];
const events = new SimpleEventEmitter<'change'>();

/** For what goes out in another way: whoever shows it loads again, see `useLoadAfterSending`. */
export function noteSent(key: string) {
  noteChange();
  settled.push(key);
  events.emit('change');
}

unanswered.onAnsweredElsewhere(noteSent);

/**
 * For whoever is about to leave a role: the school takes what is on its way from the active role only, and its form is
 * forgotten there. Nobody waits longer than for one answer, and nothing goes on for whoever has signed in by then.
 */
export async function untilAllArrived() {
  const isSameSession = rememberSession();
  const { onTheirWay, busyPlaces } = getCurrent();
  await withinTime(Promise.allSettled([...onTheirWay.values(), ...busyPlaces.values()])).catch(() => undefined);
  if (!isSameSession()) throw new CanceledError('The session has ended');
}

/** What somebody who has left and come back finds on its way. */
export const findOnItsWay = (place: string) => [...getCurrent().onTheirWay].find(([key]) => isUnder(place)(key))?.[1];

/**
 * Does the work of a form, of which the delivery is only a part: what it looks up before, and what it tells after, count as
 * on their way too. Does nothing where another visit of the form is still at it.
 */
export async function workAt(place: string, work: () => Promise<void>) {
  const { busyPlaces, told } = getCurrent();
  if (busyPlaces.has(place)) return;
  const running = work();
  busyPlaces.set(place, running);
  events.emit('change');
  try {
    await running;
  } finally {
    busyPlaces.delete(place);
    events.emit('change');
    // By now the form has been forgotten, too.
    if ([...told].some(isUnder(place))) void unanswered.removeArrived(place);
  }
}

/**
 * Sends what must arrive once. Where the answer is lost, it looks at the school: several times, and again before the
 * same is sent another time. Fails with the school's refusal, with `NoAnswer` when nobody knows, or with `ArrivedEarlier`.
 */
export function deliver<Content, Known>(delivery: Delivery<Content, Known>): Promise<ApiResponse> {
  const { key } = delivery;
  const { onTheirWay } = getCurrent();
  const earlier = onTheirWay.get(key);
  if (earlier) return earlier;
  const answer = attemptAlone(delivery);
  onTheirWay.set(key, answer);
  events.emit('change');
  const settle = (mayBeThere: boolean) => {
    onTheirWay.delete(key);
    if (mayBeThere) settled.push(key);
    events.emit('change');
  };
  answer.then(
    () => settle(true),
    (error) => settle(mayBeDone(error)),
  );
  return answer;
}

const subscribe = (listener: () => void) => events.on('change', listener);

/** Whether something under this key is on its way, from whichever screen it was sent. */
export function isOnItsWay(place: string) {
  const { onTheirWay, busyPlaces } = getCurrent();
  return [...onTheirWay.keys(), ...busyPlaces.keys()].some(isUnder(place));
}

export const useIsOnItsWay = (place?: string) => useSyncExternalStore(subscribe, () => !!place && isOnItsWay(place));

/** How much has been sent under this key since the app was started. */
export const useSentCount = (place?: string) =>
  useSyncExternalStore(subscribe, () => (place ? settled.filter(isUnder(place)).length : 0));
