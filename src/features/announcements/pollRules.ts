import { parseMoment } from '@/dates/moments';
import { schoolNow } from '@/dates/schoolClock';
import type { AnnouncementRecord, PollState, readPollReply } from './announcementTypes';
import type { Answer } from './answers';

export const NO_POLL: PollState = { isPoll: false, pollExpiresAt: '', pollStatus: false };

type PollRecord = Pick<
  AnnouncementRecord,
  'is_poll' | 'poll_expires_at' | 'poll_status' | 'user_poll_response' | 'poll_response'
>;

/** What a record says about its poll goes before what was known; it often says only a part. */
export const pollIn = (record: PollRecord, known: PollState = NO_POLL): PollState => ({
  isPoll: record.is_poll || known.isPoll,
  pollExpiresAt: record.poll_expires_at || known.pollExpiresAt,
  pollStatus: record.poll_status ?? known.pollStatus,
  userPollResponse: record.user_poll_response ?? record.poll_response ?? known.userPollResponse,
});

/** What stands after an answer was sent; the server may have recorded another one. */
export const pollAfter = (sent: Answer, reply: ReturnType<typeof readPollReply>) => ({
  isPoll: true,
  pollStatus: reply.poll_status ?? false,
  userPollResponse: reply.user_poll_response ?? reply.poll_response ?? reply.status ?? sent,
});

/** A closing time that cannot be read closes nothing. */
export const isPollActive = ({ isPoll, pollExpiresAt }: PollState) =>
  isPoll && !((parseMoment(pollExpiresAt)?.getTime() ?? Number.POSITIVE_INFINITY) <= schoolNow().getTime());
