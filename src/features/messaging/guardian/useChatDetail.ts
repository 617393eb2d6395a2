import { useCallback, useRef } from 'react';
import { useSending } from '@/core/http/useSending';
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
  const conversation = useConversation({
    place: `conversation/guardian/${groupId}`,
    getPage: () => getPage(groupId, 1),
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
  useChange(useAppTranslation().language, reload);

  useMarkingRead(data?.unread, async ({ count }) => {
    if (!count) return;
    const { data: answer } = await chatAPI.markRead(groupId);
    messageNotificationService.decrementUnreadCount(readUpdatedCount(answer), groupId);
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
