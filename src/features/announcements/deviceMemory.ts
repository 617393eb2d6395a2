import { isSameId } from '@/core/session/ids';
import { ownedStore } from '@/core/session/ownedStore';
import type { RecordId } from '@/core/session/types';
import type { PollState } from './announcementTypes';
import { answerOf } from './answers';

// What the device adds to the server's lists. What cannot be read counts as none, and a full device stops nobody.

type StoredPoll = Pick<PollState, 'userPollResponse' | 'pollStatus' | 'isPoll'>;
type StoredPollEntry = StoredPoll & { updatedAt: string };

/** The answers given to polls: the lists do not always carry them. Those of each child stay apart. */
export const createPollStore = (key: string, childId?: RecordId) => {
  const entryKey = (id: RecordId) => (childId === undefined ? String(id) : `${childId}:${id}`);
  return {
    /** Resolves to a function that gives what was answered to a poll. */
    async read(): Promise<(id: RecordId) => StoredPoll | undefined> {
      const entries = await ownedStore.read<Record<string, Partial<StoredPollEntry>>>(key).catch(() => null);
      return (id) => {
        const { userPollResponse, pollStatus = false, isPoll = true } = entries?.[entryKey(id)] ?? {};
        const answer = answerOf(userPollResponse);
        return answer && { userPollResponse: answer, pollStatus, isPoll };
      };
    },
    async save(id: RecordId, { userPollResponse, pollStatus, isPoll }: StoredPoll) {
      if (!userPollResponse) return;
      const entry: StoredPollEntry = { userPollResponse, pollStatus, isPoll, updatedAt: new Date().toISOString() };
      await ownedStore.change<object>(key, (last) => ({ ...last, [entryKey(id)]: entry })).catch(() => undefined);
    },
  };
};
export type PollStore = ReturnType<typeof createPollStore>;

export const isAmong = (ids: RecordId[], id: RecordId) => ids.some((one) => isSameId(one, id));

export const createPinList = (key: string) => {
  const idsIn = (value: unknown): RecordId[] => (Array.isArray(value) ? value : []);
  return {
    read: async () => idsIn(await ownedStore.read(key).catch(() => null)),
    async setPinned(id: RecordId, isPinned: boolean) {
      const change = (last: unknown) => {
        const others = idsIn(last).filter((one) => !isSameId(one, id));
        return isPinned ? [...others, id] : others;
      };
      await ownedStore.change(key, change).catch(() => undefined);
    },
  };
};
export type PinList = ReturnType<typeof createPinList>;
