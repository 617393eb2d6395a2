import type { ChatMessage } from '../chatTypes';
import type { ChatMessageBody } from '../sendMessageForm';

// A conversation is kept with its newest message first, since it is drawn from below.

/** What servers write in place of the text where a message is only a picture. */
export const IMAGE_PLACEHOLDER = '[Image]';

/** Compares what is drawn. A conversation may have thousands of messages, and loads every few seconds. */
const isSameMessage = (a: ChatMessage, b: ChatMessage) =>
  a === b ||
  (a.content?.original_text === b.content?.original_text &&
    a.content?.translated_text === b.content?.translated_text &&
    a.content?.is_translated === b.content?.is_translated &&
    a.sender?.name === b.sender?.name &&
    a.sender?.type === b.sender?.type &&
    a.sender?.avatar === b.sender?.avatar &&
    a.is_own_message === b.is_own_message &&
    a.sent_at === b.sent_at &&
    a.attachments?.length === b.attachments?.length &&
    (!a.attachments?.length || JSON.stringify(a.attachments) === JSON.stringify(b.attachments)));

/** Gives messages that have not changed as the objects that are drawn already, and the whole list when none has. */
export function keepKnown(known: ChatMessage[], loaded: ChatMessage[]): ChatMessage[] {
  const knownById = new Map(known.map((message) => [message.id, message]));
  const kept = loaded.map((message) => {
    const last = knownById.get(message.id);
    return last && isSameMessage(last, message) ? last : message;
  });
  const hasNews = kept.length !== known.length || kept.some((message, index) => message !== known[index]);
  return hasNews ? kept : known;
}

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

/** Forms change the line breaks on their way. */
const inOneLine = (text: string | null | undefined) => (text ?? '').replace(/\s+/g, ' ').trim();

/** Tells whether a message is what has been sent. */
function isDeliveryOf(message: ChatMessage, { content, image }: ChatMessageBody) {
  const text = inOneLine(message.content?.original_text);
  const hasSameText = text === inOneLine(content) || (!content && text === IMAGE_PLACEHOLDER);
  return !!message.is_own_message && hasSameText && (!image || !!message.attachments?.length);
}

/** Finds what was sent among the messages that have come since. Older ones may be new here too, after a deletion. */
export function findDelivery(
  messages: ChatMessage[],
  body: ChatMessageBody,
  knownIds: Set<string>,
  confirmedIds: Set<string>,
): ChatMessage | undefined {
  const firstKnown = messages.findIndex(({ id }) => knownIds.has(String(id)));
  const since = firstKnown < 0 ? messages : messages.slice(0, firstKnown);
  return since.findLast((message) => !confirmedIds.has(String(message.id)) && isDeliveryOf(message, body));
}
