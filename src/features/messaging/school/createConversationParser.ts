import { isList } from '@/core/reading/listOf';
import { rows } from '@/core/reading/readers';
import { parseStored } from '@/core/session/storedSession';
import { type ChatMessage, readMessage } from '../chatTypes';

/** Where one message ends and the next begins. In what people write, a backslash would stand before each quote. */
const BORDER = ',{"id":';

type Reply = { data?: { messages?: unknown } | null } | null;

/**
 * Makes of the text of a reply what `JSON.parse` would, with its messages read. A conversation is asked for again and again
 * and may hold thousands: those that are still the same are not read again, and stay the same objects.
 */
export function createConversationParser() {
  let last: { text?: string; reply?: Reply } = {};
  let known = new Map<string, ChatMessage>();

  const parseParts = (text: string): Reply => {
    const parts = text.split(BORDER);
    const reply = JSON.parse(`${parts.shift()}${BORDER}${parts.pop()}`);
    const [oldest, newest, ...others] = rows(readMessage)(reply.data.messages);
    if (!newest || others.length) throw new Error('These are no messages');
    known = new Map(parts.map((part) => [part, known.get(part) ?? readMessage(JSON.parse(`{"id":${part}`))]));
    return { ...reply, data: { ...reply.data, messages: [oldest, ...known.values(), newest] } };
  };

  const parseWhole = (text: string): Reply => {
    const reply = parseStored<NonNullable<Reply>>(text);
    const messages = reply?.data?.messages;
    return isList(messages) ? { ...reply, data: { ...reply?.data, messages: rows(readMessage)(messages) } } : reply;
  };

  return (text: string) => {
    if (text === last.text) return last.reply;
    try {
      last = { text, reply: parseParts(text) };
    } catch {
      // Short, or written in another way.
      last = { text, reply: parseWhole(text) };
    }
    return last.reply;
  };
}
