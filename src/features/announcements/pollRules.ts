import { parseMoment } from '@/dates/moments';
import type { PollRecord, PollResponse, PollState } from './announcementTypes';

/** Servers write the same answer in several ways. */
const SPELLINGS: Record<PollResponse, string[]> = {
  going: ['going', 'yes', 'attending'],
  maybe: ['maybe', 'not_sure', 'unsure'],
  not_going: ['not_going', 'no', 'not_attending'],
};
export const POLL_RESPONSES = Object.keys(SPELLINGS) as PollResponse[];

export function normalizePollResponse(value: unknown): PollResponse | null {
  if (typeof value !== 'string') return null;
  const word = value
    .trim()
    .toLowerCase()
    .replace(/[\s-]+/g, '_');
  return POLL_RESPONSES.find((response) => SPELLINGS[response].includes(word)) ?? null;
}

const responseIn = ({ user_poll_response: own, poll_response: other }: PollRecord) =>
  normalizePollResponse(own) ?? normalizePollResponse(other);

export const isFlagSet = (value: unknown) => value === true || value === 1 || value === '1' || value === 'true';

export const NO_POLL: PollState = { isPoll: false, pollExpiresAt: null, pollStatus: false, userPollResponse: null };

/** What a record says about its poll goes before what was known; it often says only a part. */
export const readPoll = (record: PollRecord, known: PollState = NO_POLL): PollState => ({
  isPoll: record.is_poll === true || known.isPoll,
  pollExpiresAt: record.poll_expires_at ?? known.pollExpiresAt,
  pollStatus: record.poll_status == null ? known.pollStatus : isFlagSet(record.poll_status),
  userPollResponse: responseIn(record) ?? known.userPollResponse,
});

/** What stands after an answer was sent; the server may have recorded another one. */
export const readPollReply = (reply: PollRecord & { status?: unknown }, sent: PollResponse) => ({
  isPoll: true,
  pollStatus: reply.poll_status === true,
  userPollResponse: responseIn(reply) ?? normalizePollResponse(reply.status) ?? sent,
});

/** A closing time that cannot be read closes nothing. */
export const isPollActive = ({ isPoll, pollExpiresAt }: PollState) =>
  isPoll && !((parseMoment(pollExpiresAt)?.getTime() ?? Number.POSITIVE_INFINITY) <= Date.now());
