import { useCallback, useRef } from 'react';
import { listOf } from '@/core/http/replies';
import { useSending } from '@/core/http/useSending';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { acceptedData, countOf, explainedData } from '../chatReplies';
import type { ChatMessage } from '../chatTypes';
import { joinMessages } from '../conversation/messageRules';
import { showMessage } from '../conversation/shownMessage';
import { LOAD_FAILED, useConversation } from '../conversation/useConversation';
import { useMarkingRead } from '../conversation/useMarkingRead';
import { messageNotificationService } from '../messageNotificationService';
import { useChange } from '../useChange';
import { chatAPI, MESSAGES_A_PAGE } from './chatAPI';

async function getPage(groupId: RecordId, pageNumber: number) {
  const page = await acceptedData(chatAPI.getChatMessages(groupId, pageNumber), 'Failed to load chat messages');
  const messages = listOf(page?.messages).reverse();
  return {
    messages,
    groupName: page?.group_name,
    /** The last one that has been loaded; the next one is older. */
    pageNumber,
    hasMoreMessages: messages.length === MESSAGES_A_PAGE,
    unread: { count: countOf(page?.unread_count) },
  };
}

/** The conversation that a guardian has with the school about one child. */
export function useChatDetail(groupId: RecordId, studentName?: string) {
  const conversation = useConversation({
    getPage: () => getPage(groupId, 1),
    async post(body) {
      const message = await explainedData(chatAPI.sendMessage(groupId, body), 'Failed to send message');
      return message ? [{ ...message, is_own_message: message.is_own_message ?? true }] : [];
    },
    async remove(messageId) {
      await explainedData(chatAPI.deleteMessage(groupId, messageId), 'Failed to delete message');
      return undefined;
    },
    alerts: {
      load: `${LOAD_FAILED}. Please try again.`,
      send: 'Failed to send message. Please try again.',
      delete: 'Failed to delete message. Please try again.',
    },
  });
  const { data, change, reload } = conversation;
  useChange(useAppTranslation().language, reload);

  useMarkingRead(data?.unread, async ({ count }) => {
    if (!count) return;
    const reply = await acceptedData(chatAPI.markMessagesAsRead(groupId), '');
    messageNotificationService.decrementUnreadCount(countOf(reply?.updated_count), groupId);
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
    title: studentName || data?.groupName || 'Student',
  };
}
