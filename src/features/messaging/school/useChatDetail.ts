import { useCallback, useRef, useState } from 'react';
import { ExplainedError } from '@/core/http/apiErrors';
import { listOf } from '@/core/http/replies';
import type { ApiResponse } from '@/core/session/types';
import { acceptedData, countOf, explainedData } from '../chatReplies';
import type { ChatMessage } from '../chatTypes';
import { LOAD_FAILED, useConversation } from '../conversation/useConversation';
import { useMarkingRead } from '../conversation/useMarkingRead';
import { messageNotificationService } from '../messageNotificationService';
import type { ConversationParams } from '../routes';
import { pollDelayMs, useTimedLoads } from '../timedLoads';
import type { ChatAddress } from './schoolChatAPI';
import type { SchoolChat } from './schoolChats';
import type { ChatDetail } from './schoolChatTypes';
import { showSchoolMessage } from './showSchoolMessage';

const FAILED = 'Something went wrong. Please try again.';

/** Office staff reach a conversation by its student, the others by its group if there is one. */
export function addressOf({ role }: SchoolChat, { groupId, studentId }: ConversationParams): ChatAddress | undefined {
  if (groupId && !(role === 'staff' && studentId)) return { groupId };
  return studentId && role !== 'admin' ? { studentId } : undefined;
}

/** An administrator's conversation where nobody has written yet is missing or refused. */
const isNotBegun = (error: unknown) =>
  error instanceof ExplainedError || (error as { response?: { status?: number } }).response?.status === 404;

async function getDetail(reply: Promise<ApiResponse<ChatDetail>>, refusal: string): Promise<ChatDetail> {
  const detail = await acceptedData(reply, refusal);
  if (!detail) throw new ExplainedError(refusal);
  return detail;
}

const newestFirst = ({ messages }: ChatDetail) => listOf(messages).reverse();

/** A reply to a message is that message, or the whole conversation with it. */
function sentMessages(reply: ChatMessage | ChatDetail | undefined): ChatMessage[] {
  if (!reply) return [];
  if (!('id' in reply)) return newestFirst(reply);
  return [{ ...reply, is_own_message: reply.is_own_message ?? true }];
}

/** A conversation between the school and a family, as one of the school's people takes part in it. */
export function useChatDetail(
  { role, api, usualPollSeconds }: SchoolChat,
  address: ChatAddress,
  params: ConversationParams,
) {
  const { groupId, studentName, guardianName } = params;
  const [requests] = useState(() => api.openConversation(address));
  const isGroup = 'groupId' in address;
  const kind = isGroup ? 'group message' : 'message';

  const conversation = useConversation({
    async getPage(shown) {
      const detail = await getDetail(
        requests.getMessages(),
        `Failed to load ${isGroup ? 'group' : 'chat'} messages`,
      ).catch((error): ChatDetail => {
        // But what is being read must not vanish.
        if (role === 'admin' && !shown.length && isNotBegun(error)) return {};
        throw error;
      });
      return {
        messages: newestFirst(detail),
        title: detail.student_name || studentName || detail.group_name,
        guardianName: detail.guardian_name || guardianName,
        pollSeconds: detail.poll_interval_seconds,
        unread: { count: Math.max(countOf(detail.unread_count), role === 'staff' && detail.has_new_messages ? 1 : 0) },
      };
    },
    post: async (body) => sentMessages(await explainedData(requests.sendMessage(body), `Failed to send ${kind}`)),
    remove: async (id) => (await explainedData(requests.deleteMessage(id), `Failed to delete ${kind}`))?.message_id,
    alerts: { load: LOAD_FAILED, send: FAILED, delete: FAILED },
  });

  const { data, status, hasFailed, loadQuietly } = conversation;
  useTimedLoads(status, loadQuietly, pollDelayMs(hasFailed ? undefined : data?.pollSeconds, usualPollSeconds));

  /** What the list counted, until the server has marked it read. */
  const unreadAtOpening = useRef(countOf(params.initialUnreadCount));
  useMarkingRead(data?.unread, async ({ count }) => {
    const unreadCount = Math.max(count, unreadAtOpening.current);
    if (!groupId || (role === 'teacher' && !unreadCount)) return;
    const reply = await acceptedData(api.markMessagesAsRead(groupId), '');
    unreadAtOpening.current = 0;
    messageNotificationService.decrementUnreadCount(countOf(reply?.updated_count) || unreadCount, groupId);
  });

  const { fileRoot = '', guardianName: nameOfGuardian = '' } = data ?? {};
  const show = useCallback(
    (message: ChatMessage) => showSchoolMessage(message, { role, guardianName: nameOfGuardian, fileRoot }),
    [role, nameOfGuardian, fileRoot],
  );
  return { ...conversation, show, title: data?.title || studentName || 'Student', guardianName: nameOfGuardian };
}
