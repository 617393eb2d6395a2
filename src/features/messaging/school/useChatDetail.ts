import { useCallback, useRef, useState } from 'react';
import { type ChatMessage, countOf, readUpdatedCount } from '../chatTypes';
import { conversationIdOf } from '../conversation/conversationIdOf';
import { LOAD_FAILED, useConversation } from '../conversation/useConversation';
import { useMarkingRead } from '../conversation/useMarkingRead';
import { messageNotificationService } from '../messageNotificationService';
import type { ConversationParams } from '../routes';
import { pollDelayMs, useTimedLoads } from '../timedLoads';
import type { ChatAddress } from './schoolChatAPI';
import type { SchoolChat } from './schoolChats';
import { showSchoolMessage } from './showSchoolMessage';

/** Office staff reach a conversation by its student, the others by its group if there is one. */
export function addressOf({ role }: SchoolChat, { groupId, studentId }: ConversationParams): ChatAddress | undefined {
  if (groupId && !(role === 'staff' && studentId)) return { groupId };
  return studentId && role !== 'admin' ? { studentId } : undefined;
}

/** A conversation between the school and a family, as one of the school's people takes part in it. */
export function useChatDetail(
  { role, api, usualPollSeconds }: SchoolChat,
  address: ChatAddress,
  params: ConversationParams,
) {
  const { groupId, studentName, guardianName } = params;
  const [requests] = useState(() => api.openConversation(address));
  const kind = 'groupId' in address ? 'group message' : 'message';

  const conversation = useConversation({
    place: `conversation/${role}/${conversationIdOf(params)}`,
    async getPage(shown) {
      const detail = await requests.getMessages(shown.length > 0);
      return {
        messages: detail.messages.reverse(),
        title: detail.student_name || studentName || detail.group_name,
        guardianName: detail.guardian_name || guardianName,
        pollSeconds: detail.poll_interval_seconds,
        unread: { count: Math.max(detail.unread_count, role === 'staff' && detail.has_new_messages ? 1 : 0) },
      };
    },
    titleOf: (page) => page?.title || studentName || 'Student',
    post: requests.sendMessage,
    remove: requests.deleteMessage,
    alerts: { load: LOAD_FAILED, send: `Failed to send ${kind}`, delete: `Failed to delete ${kind}` },
  });

  const { data, status, hasFailed, reload } = conversation;
  useTimedLoads(status, reload, pollDelayMs(hasFailed ? undefined : data?.pollSeconds, usualPollSeconds));

  /** What the list counted, until the server has marked it read. */
  const unreadAtOpening = useRef(countOf(params.initialUnreadCount));
  useMarkingRead(data?.unread, async ({ count }) => {
    const unreadCount = Math.max(count, unreadAtOpening.current);
    if (!groupId || (role === 'teacher' && !unreadCount)) return;
    const { data: answer } = await api.markRead(groupId);
    unreadAtOpening.current = 0;
    messageNotificationService.decrementUnreadCount(readUpdatedCount(answer) || unreadCount, groupId);
  });

  const { fileRoot = '', guardianName: nameOfGuardian = '' } = data ?? {};
  const show = useCallback(
    (message: ChatMessage) => showSchoolMessage(message, { role, guardianName: nameOfGuardian, fileRoot }),
    [role, nameOfGuardian, fileRoot],
  );
  return { ...conversation, show, guardianName: nameOfGuardian };
}
