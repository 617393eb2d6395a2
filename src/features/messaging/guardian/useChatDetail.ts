import { useCallback, useRef } from 'react';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { type ChatMessage, readUpdatedCount } from '../chatTypes';
import { joinMessages } from '../conversation/messageRules';
import { showMessage } from '../conversation/shownMessage';
import { LOAD_FAILED, useConversation } from '../conversation/useConversation';
import { useMarkingRead } from '../conversation/useMarkingRead';
import { messageNotificationService } from '../messageNotificationService';
import { useChange } from '../useChange';
import { chatAPI, MESSAGES_A_PAGE } from './chatAPI';

async function getPage(groupId: RecordId, pageNumber: number) {
  const page = await chatAPI.getMessages(groupId, pageNumber);
  return {
    messages: page.messages.reverse(),
    groupName: page.group_name,
    /** The last one that has been loaded; the next one is older. */
    pageNumber,
    hasMoreMessages: page.messages.length === MESSAGES_A_PAGE,
    unread: { count: page.unread_count },
  };
}

/** The conversation that a guardian has with the school about one child. */
export function useChatDetail(groupId: RecordId, studentName?: string) {
  const held = useRef<Awaited<ReturnType<typeof getPage>>>(undefined);
  /** Older messages that somebody is reading stay where the newest ones still reach them. */
  const getNewest = async () => {
    const last = held.current;
    const newest = await getPage(groupId, 1);
    const oldestId = newest.messages.at(-1)?.id;
    const place = last?.messages.findIndex(({ id }) => isSameId(id, oldestId)) ?? -1;
    if (!last || last.pageNumber <= 1 || place < 0) return newest;
    const { pageNumber, hasMoreMessages } = last;
    const messages = [...newest.messages, ...last.messages.slice(place + 1)];
    return { ...newest, messages, pageNumber, hasMoreMessages };
  };
  const conversation = useConversation({
    place: `conversation/guardian/${groupId}`,
    getPage: getNewest,
    titleOf: (page) => studentName || page?.groupName || 'Student',
    post: (body) => chatAPI.sendMessage(groupId, body),
    remove: (messageId) => chatAPI.deleteMessage(groupId, messageId),
    alerts: {
      load: `${LOAD_FAILED}. Please try again.`,
      send: 'Failed to send message. Please try again.',
      delete: 'Failed to delete message. Please try again.',
    },
  });
  const { data, change, reload } = conversation;
  held.current = data;
  useChange(useAppTranslation().language, () => {
    held.current = undefined;
    void reload();
  });

  const looksAgain = useRef(false);
  useMarkingRead(data?.unread, async ({ count }) => {
    if (!count) return;
    const { data: answer } = await chatAPI.markRead(groupId);
    const marked = readUpdatedCount(answer);
    messageNotificationService.decrementUnreadCount(marked, groupId);
    // What has come since the messages were loaded counts as read too: it is to be seen.
    looksAgain.current = marked > count && !looksAgain.current;
    if (looksAgain.current) void reload();
  });

  const { isLoading: isLoadingMore, send } = useSending();
  /** Scrolling asks once more before the older messages are drawn. */
  const extended = useRef<typeof data>(undefined);
  const loadMore = async (newer: NonNullable<typeof data>) => {
    const older = await getPage(groupId, newer.pageNumber + 1).catch(() => undefined);
    // Without an answer the next pull at the top asks again.
    if (!older) return;
    extended.current = newer;
    // Meanwhile the list may have begun anew.
    change((last) =>
      last.pageNumber === newer.pageNumber
        ? { ...last, ...older, messages: joinMessages(last.messages, older.messages) }
        : last,
    );
  };

  const deleteMessage = async (messageId: RecordId) => {
    const isDeleted = await conversation.deleteMessage(messageId);
    // The first message of the next page has moved to this one, which is therefore asked for again.
    if (isDeleted) change((last) => ({ ...last, pageNumber: Math.max(0, last.pageNumber - 1) }));
    return isDeleted;
  };

  const fileRoot = data?.fileRoot ?? '';
  const show = useCallback((message: ChatMessage) => showMessage(message, fileRoot, 'teacher'), [fileRoot]);
  return {
    ...conversation,
    deleteMessage,
    loadMoreMessages: () => {
      if (data?.hasMoreMessages && data !== extended.current) void send(() => loadMore(data));
    },
    isLoadingMore,
    show,
  };
}
