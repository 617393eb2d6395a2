import { comparable } from '@/core/reading/comparable';
import type { ChatMessage } from '../chatTypes';

// A conversation is kept with its newest message first, since it is drawn from below.

/** What servers write in place of the text where a message is only a picture. */
export const IMAGE_PLACEHOLDER = '[Image]';

/** Puts older messages behind newer ones. Where they overlap, the older ones may begin with still newer ones. */
export function joinMessages(newer: ChatMessage[], older: ChatMessage[]): ChatMessage[] {
  const ids = new Set(newer.map(({ id }) => String(id)));
  const isNew = ({ id }: ChatMessage) => !ids.has(String(id));
  const overlap = Math.max(
    0,
    older.findIndex((message) => !isNew(message)),
  );
  return [...older.slice(0, overlap), ...newer, ...older.slice(overlap).filter(isNew)];
}

/** What is known of a message that was sent, as the phone keeps it. */
type SentMessage = { text: string; picture?: object };

/** Some servers write ' as &#039; and the like: only what stands between such signs is compared. */
const wordsOf = (text: string) => String(comparable(text.replace(/&#?\w+;|[&<>"']/g, '')));

function isDeliveryOf({ is_own_message, content, attachments }: ChatMessage, { text, picture }: SentMessage) {
  const [kept = '', sent = ''] = [content.original_text, text].map(wordsOf);
  // Some keep only the beginning of a long text.
  const hasSameText = kept ? sent.startsWith(kept) : !sent;
  const isPictureOnly = !text && content.original_text === IMAGE_PLACEHOLDER;
  return !!is_own_message && (hasSameText || isPictureOnly) && (!picture || attachments.length > 0);
}

/** How many of the newest messages tell what has come since. Some of them may be deleted meanwhile. */
const KNOWN_MESSAGES = 20;

export const newestIds = (messages: ChatMessage[]) => messages.slice(0, KNOWN_MESSAGES).map(({ id }) => String(id));

/** Looks for what was sent among the messages that have come since. Older ones may be new here too, after a deletion. */
export function hasArrived(messages: ChatMessage[], sent: SentMessage, knownIds: string[]): boolean {
  const firstKnown = messages.findIndex(({ id }) => knownIds.includes(String(id)));
  const since = firstKnown < 0 ? messages : messages.slice(0, firstKnown);
  return since.some((message) => isDeliveryOf(message, sent));
}

/** Gives the list that is drawn already, unless something has changed. */
export const keepUnchanged = (drawn: ChatMessage[], loaded: ChatMessage[]) =>
  loaded.length === drawn.length && loaded.every((message, index) => message === drawn[index]) ? drawn : loaded;
