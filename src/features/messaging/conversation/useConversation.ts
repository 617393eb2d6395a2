import { useCallback, useRef, useState } from 'react';
import { readFileRoot } from '@/components/fullUrl';
import { isUnanswered, serverMessageOf } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { tellFailure } from '../chatAlerts';
import type { ChatMessage } from '../chatTypes';
import type { ChatMessageBody } from '../sendMessageForm';
import { findDelivery, joinMessages, keepKnown } from './messageRules';

type ConversationSource<Page extends { messages: ChatMessage[] }> = {
  /** The newest messages, the last one first. It is given those on the screen. */
  getPage: (shown: ChatMessage[]) => Promise<Page>;
  /** Gives what the server has made of the message. */
  post: (body: ChatMessageBody) => Promise<ChatMessage[]>;
  /** Gives the id that the server has deleted, if it says. */
  remove: (messageId: RecordId) => Promise<RecordId | undefined>;
  /** What alerts say where the server says nothing. */
  alerts: { load: string; send: string; delete: string };
};

export const LOAD_FAILED = 'Failed to load messages';

/** A message whose answer has not come, and what was in the conversation before. */
type Attempt = { body: ChatMessageBody; knownIds: Set<string> };

/** The same words written anew are another message; the same picture is the same one. */
const isSameDraft = (a: ChatMessageBody, b: ChatMessageBody) =>
  a === b || (!!a.image && a.image === b.image && a.content === b.content);

type FailedRequest = { response?: { status: number }; config?: { retryCount?: number } };

/** The client asks again when no answer comes, and is then told that the message is gone. */
const wasDoneBefore = (error: unknown) => {
  const { response, config } = error as FailedRequest;
  return response?.status === 404 && !!config?.retryCount;
};

const NONE: ChatMessage[] = [];

const idsOf = (messages: ChatMessage[]) => new Set(messages.map(({ id }) => String(id)));

/** The messages of a conversation, and what is sent and deleted in it. */
export function useConversation<Page extends { messages: ChatMessage[] }>(source: ConversationSource<Page>) {
  const [failure, setFailure] = useState('');
  const shown = useRef(NONE);
  const changes = useRef(0);
  const unanswered = useRef<Attempt[]>([]);
  /** What has been told of as sent: it cannot be another message whose answer was lost. */
  const confirmedIds = useRef(new Set<string>());
  const isLoadingQuietly = useRef(false);

  const fetchPage = async () => {
    for (;;) {
      const changesBefore = changes.current;
      const [page, fileRoot] = await Promise.all([source.getPage(shown.current), readFileRoot()]);
      const messages = keepKnown(shown.current, page.messages);
      // What was sent or deleted meanwhile may be missing from the page.
      if (changes.current === changesBefore) return { ...page, messages, fileRoot };
    }
  };

  const { data, status, hasFailed, reload, change } = useKeyedLoad('messages', fetchPage, {
    onFailure(error) {
      setFailure(serverMessageOf(error));
      if (!isLoadingQuietly.current) tellFailure(error, source.alerts.load);
    },
  });

  shown.current = data?.messages ?? NONE;

  const loadQuietly = useCallback(async () => {
    isLoadingQuietly.current = true;
    await reload();
    isLoadingQuietly.current = false;
  }, [reload]);

  /** Tells at once what is shown: the next message may go out before anything is drawn. */
  const changeMessages = (update: (messages: ChatMessage[]) => ChatMessage[]) => {
    changes.current += 1;
    shown.current = update(shown.current);
    change((page) => ({ ...page, messages: update(page.messages) }));
  };

  const confirm = (attempt: Attempt, sent?: ChatMessage) => {
    unanswered.current = unanswered.current.filter((one) => one !== attempt);
    if (sent) confirmedIds.current.add(String(sent.id));
  };

  /** Looks whether a message is there whose answer was lost. */
  const hasArrived = async (attempt: Attempt) => {
    const page = await fetchPage();
    changeMessages(() => page.messages);
    change(() => page);
    const delivery = findDelivery(page.messages, attempt.body, attempt.knownIds, confirmedIds.current);
    if (delivery) confirm(attempt, delivery);
    return !!delivery;
  };

  const deliver = async (body: ChatMessageBody) => {
    const last = unanswered.current.find((attempt) => isSameDraft(attempt.body, body));
    // It may have come late, after the first look.
    if (last && (await hasArrived(last))) return;
    const attempt = last ?? { body, knownIds: idsOf(shown.current) };
    try {
      const sent = await source.post(body);
      confirm(attempt, sent[0]);
      if (sent.length) changeMessages((messages) => joinMessages(sent, messages));
      else await loadQuietly();
    } catch (error) {
      // Without an answer the server may have stored the message all the same.
      if (!isUnanswered(error)) throw error;
      if (!last) unanswered.current.push(attempt);
      if (!(await hasArrived(attempt).catch(() => false))) throw error;
    }
  };

  const sendMessage = async (body: ChatMessageBody): Promise<boolean> => {
    try {
      await deliver(body);
      return true;
    } catch (error) {
      tellFailure(error, source.alerts.send);
      return false;
    }
  };

  const deleteMessage = async (messageId: RecordId): Promise<boolean> => {
    try {
      const removedId = await source.remove(messageId).catch((error) => {
        if (!wasDoneBefore(error)) throw error;
      });
      changeMessages((messages) =>
        messages.filter(({ id }) => !isSameId(id, messageId) && !isSameId(id, removedId ?? null)),
      );
      return true;
    } catch (error) {
      tellFailure(error, source.alerts.delete);
      return false;
    }
  };

  return {
    data,
    status,
    hasFailed,
    /** Why nothing can be shown. */
    failure: hasFailed && status === 'ready' ? failure || LOAD_FAILED : undefined,
    reload,
    loadQuietly,
    change,
    sendMessage,
    deleteMessage,
  };
}
