import { guardianAPI } from '@/core/account/guardianAPI';
import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { ChatMessage, NewGroup, ReadReply } from '../chatTypes';
import { type ChatMessageBody, sendMessageForm } from '../sendMessageForm';

export type GuardianChatGroup = {
  group_id: RecordId;
  /** That of the child. */
  name: string;
  last_message?: { content?: string; sender_name?: string } | null;
  last_activity?: string | null;
  unread_count?: number;
};
type GuardianChatGroups = { groups?: GuardianChatGroup[]; poll_interval_seconds?: number };

export type GuardianChatMessagePage = { messages?: ChatMessage[]; group_name?: string; unread_count?: number };

const messagesPath = (groupId: RecordId) => apiPath`/guardian/groups/${groupId}/messages`;

/** The conversations that a guardian has with the school, one for each child. */
export const chatAPI = {
  async getGuardianGroups(): Promise<ApiResponse<GuardianChatGroups>> {
    const { data } = await client.get('/guardian/groups');
    return data;
  },

  getStudentList: guardianAPI.getStudents,

  async createGuardianGroup(studentId: RecordId): Promise<ApiResponse<NewGroup>> {
    const { data } = await client.post('/guardian/groups', { student_id: studentId });
    return data;
  },

  /** The first page holds the newest messages; each page begins with its oldest. */
  async getChatMessages(groupId: RecordId, page: number): Promise<ApiResponse<GuardianChatMessagePage>> {
    const { data } = await client.get(messagesPath(groupId), { params: { page, per_page: MESSAGES_A_PAGE } });
    return data;
  },

  sendMessage: (groupId: RecordId, body: ChatMessageBody) => sendMessageForm<ChatMessage>(messagesPath(groupId), body),

  async markMessagesAsRead(groupId: RecordId): Promise<ApiResponse<ReadReply>> {
    const { data } = await client.put(`${messagesPath(groupId)}/read`);
    return data;
  },

  async deleteMessage(groupId: RecordId, messageId: RecordId): Promise<ApiResponse> {
    const { data } = await client.delete(messagesPath(groupId) + apiPath`/${messageId}`);
    return data;
  },
};

export const MESSAGES_A_PAGE = 50;
