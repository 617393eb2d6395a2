import { useFocusEffect } from '@react-navigation/native';
import { isCancel } from 'axios';
import { useCallback, useRef, useState } from 'react';
import { readFileRoot } from '@/components/fullUrl';
import { reasonOf } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { ArrivedEarlier, mayBeDone, NoAnswer, serverMessageOf } from '@/core/http/apiErrors';
import { deliver, factsOf } from '@/core/http/deliver';
import { useAfterEarlierVisit } from '@/core/http/useAfterEarlierVisit';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { withinTime } from '@/core/http/withinTime';
import { isList } from '@/core/reading/listOf';
import { field, idOf, optional, rows } from '@/core/reading/readers';
import { isSameId } from '@/core/session/ids';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { isRecent } from '@/dates/isRecent';
import { i18n } from '@/i18n/i18n';
import { onNews } from '@/notifications/notificationBadges';
import { tell, tellFailure } from '../chatAlerts';
import { type ChatMessage, readMessage } from '../chatTypes';
import type { ChatMessageBody } from '../sendMessageForm';
import { hasArrived, joinMessages, keepUnchanged, newestIds } from './messageRules';

type ConversationSource<Page extends { messages: ChatMessage[] }> = {
  /** Names the conversation, and as whom the user takes part in it. What is written and sent there is kept under it. */
  place: string;
  /** The newest messages, the last one first. It is given those on the screen. */
  getPage: (shown: ChatMessage[]) => Promise<Page>;
  /** What the conversation is called, also while nothing is known of it. */
  titleOf: (page: Page | undefined) => string;
  post: (body: ChatMessageBody) => Promise<ApiResponse>;
  remove: (messageId: RecordId) => Promise<ApiResponse>;
  /** What alerts say where the server says nothing. */
  alerts: { load: string; send: string; delete: string };
};

export const LOAD_FAILED = 'Failed to load messages';

/** Some schools list a message only a while after they have taken it. */
const LISTED_WITHIN_MS = 60_000;

const NONE: ChatMessage[] = [];

/** The answer to a message is that message, or the whole conversation with it. */
function readSent(answer: unknown): ChatMessage[] {
  const messages = field('messages', (list) => list)(answer);
  if (isList(messages)) return rows(readMessage)(messages).reverse();
  const message = optional(readMessage)(answer);
  const isWhole = message?.id && (message.content.original_text || message.attachments.length > 0);
  return isWhole ? [{ ...message, is_own_message: message.is_own_message ?? true }] : NONE;
}

/** "unknown" where the school does not answer: it may have the message or not, "arrivedEarlier" where it has it without the last changes. */
export type Outcome = 'sent' | 'refused' | 'unknown' | 'arrivedEarlier';

/** The messages of a conversation, and what is sent and deleted in it. */
export function useConversation<Page extends { messages: ChatMessage[] }>(source: ConversationSource<Page>) {
  const { place, alerts } = source;
  const [failure, setFailure] = useState('');
  const shown = useRef(NONE);
  /** When the school has taken each message that was sent from here. */
  const takenAt = useRef(new Map<string, number>());
  /** How much has been sent that a load must know to tell it from the next message, and how much `shown` knows. */
  const sentCount = useRef(0);
  const knownCount = useRef(0);

  const getPage = () => source.getPage(shown.current);
  const fetchPage = async () => {
    const knowsSent = sentCount.current;
    const [page, fileRoot] = await Promise.all([getPage(), readFileRoot()]);
    const isLate = ({ id }: ChatMessage) =>
      isRecent(takenAt.current.get(String(id)) ?? 0, LISTED_WITHIN_MS) &&
      !page.messages.some((listed) => isSameId(listed.id, id));
    const messages = [...shown.current.filter(isLate), ...page.messages];
    return { ...page, messages: keepUnchanged(shown.current, messages), fileRoot, knowsSent };
  };

  const { data, status, hasFailed, reload, change } = useKeyedLoad(place, fetchPage, {
    refreshesOnReturn: 'always',
    onFailure(error, last) {
      setFailure(serverMessageOf(error));
      // Beside messages that are shown, only whoever follows a notification has asked for a load.
      if (!last || status === 'refreshing') tellFailure(error, alerts.load);
    },
  });

  const title = source.titleOf(data);
  const nameIfLeft = useNameIfLeft(place);
  const tellOfFailed = (error: unknown, text: string) => {
    if (!isCancel(error)) tell(i18n.t('common.error'), nameIfLeft(reasonOf(error) || text, title));
  };

  shown.current = data?.messages ?? NONE;
  knownCount.current = data?.knowsSent ?? 0;

  useAfterEarlierVisit(place, () => void reload());
  useFocusEffect(useCallback(() => onNews(() => void reload()), [reload]));

  /** Tells at once what is shown: the next message may go out before anything is drawn. */
  const changeMessages = (update: (messages: ChatMessage[]) => ChatMessage[]) => {
    shown.current = update(shown.current);
    change((page) => ({ ...page, messages: update(page.messages) }));
  };

  /**
   * `id` stays the same while the same message is tried again, even if it was changed meanwhile. `onArrived` comes before the
   * conversation has loaded: the app may end until then.
   */
  const sendMessage = async (id: string, body: ChatMessageBody, onArrived: () => void): Promise<Outcome> => {
    let hasGoneOut = false;
    try {
      const { data: answer } = await deliver({
        key: `${place}/${id}`,
        content: { text: body.content, picture: body.image && factsOf(body.image) },
        getKnown: async () =>
          newestIds(sentCount.current > knownCount.current ? (await getPage()).messages : shown.current),
        send() {
          hasGoneOut = true;
          return source.post(body);
        },
        isDone: async (sent, knownIds = []) => hasArrived((await getPage()).messages, sent, knownIds),
      });
      const sent = readSent(answer);
      for (const { id } of sent) takenAt.current.set(String(id), Date.now());
      if (sent.length) changeMessages((messages) => joinMessages(sent, messages));
      else sentCount.current += 1;
      onArrived();
      // Whoever writes sees what the others have written meanwhile.
      const load = reload();
      if (!sent.length) await withinTime(load).catch(() => undefined);
      return 'sent';
    } catch (error) {
      tellOfFailed(error, alerts.send);
      // On a line on which it could not even go out, the next one waits for it: else this one would later pass for that.
      if (!mayBeDone(error)) return hasGoneOut ? 'refused' : 'unknown';
      sentCount.current += 1;
      void reload();
      return error instanceof ArrivedEarlier ? 'arrivedEarlier' : 'unknown';
    }
  };

  const deleteMessage = async (messageId: RecordId): Promise<boolean> => {
    const isDeleted = ({ id }: ChatMessage) => isSameId(id, messageId);
    const position = shown.current.findIndex(isDeleted);
    try {
      const { data: answer } = await deliver({
        key: `deleted message/${place}/${messageId}`,
        send: () => source.remove(messageId),
        async isDone() {
          const { messages } = await getPage();
          // An older one may be on another page.
          if (position >= messages.length) throw new NoAnswer();
          return !messages.some(isDeleted);
        },
      });
      const removedId = field('message_id', idOf)(answer);
      changeMessages((messages) => messages.filter((one) => !isDeleted(one) && !isSameId(one.id, removedId)));
      return true;
    } catch (error) {
      tellOfFailed(error, alerts.delete);
      return false;
    }
  };

  return {
    place,
    title,
    data,
    status,
    hasFailed,
    /** Why nothing can be shown. */
    failure: hasFailed && status === 'ready' ? failure || LOAD_FAILED : undefined,
    reload,
    change,
    sendMessage,
    deleteMessage,
  };
}
