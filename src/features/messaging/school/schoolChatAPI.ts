import { apiPath, client } from '@/core/http/client';
import { parseStored } from '@/core/session/storedSession';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { emptyWhenMissing } from '../chatReplies';
import type { ChatMessage, NewGroup, ReadReply } from '../chatTypes';
import { type ChatMessageBody, sendMessageForm } from '../sendMessageForm';
import type { ChatClassList, ChatDetail, ClassChatRoster, SchoolRole } from './schoolChatTypes';

/** A conversation is reached by its group or by its student. Administrators know groups only. */
export type ChatAddress = { groupId: RecordId } | { studentId: RecordId };

/** Reads a reply only if it is not the last one again: a long conversation is asked for every few seconds. */
function createReplyParser() {
  let last: { text?: string; reply?: unknown } = {};
  return (text: string) => {
    if (text !== last.text) last = { text, reply: parseStored(text) ?? text };
    return last.reply;
  };
}

const createChatAPI = (role: SchoolRole) => ({
  async getClasses(): Promise<ApiResponse<ChatClassList>> {
    const { data } = await client.get(apiPath`/${role}/chat/classes`);
    return data;
  },

  async getClassStudents(classId: RecordId): Promise<ApiResponse<ClassChatRoster>> {
    const { data } = await client.get(apiPath`/${role}/chat/classes/${classId}/students`);
    return data;
  },

  async createGroup(studentId: RecordId): Promise<ApiResponse<NewGroup>> {
    const { data } = await client.post(apiPath`/${role}/chat/groups`, { student_id: studentId });
    return data;
  },

  async markMessagesAsRead(groupId: RecordId): Promise<ApiResponse<ReadReply>> {
    const body = role === 'teacher' ? undefined : {};
    const { data } = await client.put(apiPath`/${role}/chat/groups/${groupId}/messages/read`, body);
    return data;
  },

  /** The requests of one conversation. */
  openConversation(address: ChatAddress) {
    const path =
      'groupId' in address
        ? apiPath`/${role}/chat/groups/${address.groupId}/messages`
        : apiPath`/${role}/chat/students/${address.studentId}/messages`;
    const transformResponse = createReplyParser();
    return {
      async getMessages(): Promise<ApiResponse<ChatDetail>> {
        const { data } = await client.get(path, { transformResponse });
        return data;
      },

      /** Answers with the new message, or with the whole conversation. */
      sendMessage: (body: ChatMessageBody) => sendMessageForm<ChatMessage | ChatDetail>(path, body),

      async deleteMessage(messageId: RecordId): Promise<ApiResponse<{ message_id?: RecordId }>> {
        const { data } = await client.delete(path + apiPath`/${messageId}`);
        return data;
      },
    };
  },
});

export const teacherChatAPI = createChatAPI('teacher');
export const staffChatAPI = createChatAPI('staff');

const adminAPI = createChatAPI('admin');

export const adminChatAPI: typeof adminAPI = {
  ...adminAPI,
  getClasses: () => emptyWhenMissing(adminAPI.getClasses()),
  getClassStudents: (classId) => emptyWhenMissing(adminAPI.getClassStudents(classId)),
};
