import { apiPath } from '@/core/http/apiPath';
import { ask, noneAt404, post, put, remove } from '@/core/http/ask';
import type { RecordId } from '@/core/session/types';
import { longReplies } from '@/platform/longReplies';
import { type ChatMessageBody, sendMessageForm } from '../sendMessageForm';
import { createConversationParser } from './createConversationParser';
import { readClassList, readDetail, readRoster, type SchoolRole } from './schoolChatTypes';

/** A conversation is reached by its group or by its student. Administrators know groups only. */
export type ChatAddress = { groupId: RecordId } | { studentId: RecordId };

function createChatAPI(role: SchoolRole) {
  /** Administrators get a 404 where nobody has written yet. */
  const orNone = <Value>(none: Value) => (role === 'admin' ? noneAt404(none) : {});
  return {
    getClasses: () => ask(apiPath`/${role}/chat/classes`, readClassList, orNone(readClassList({ classes: [] }))),

    getClassStudents: (classId: RecordId) =>
      ask(apiPath`/${role}/chat/classes/${classId}/students`, readRoster, orNone(readRoster({ chats: [] }))),

    createGroup: (studentId: RecordId) => post(apiPath`/${role}/chat/groups`, { student_id: studentId }),

    markRead: (groupId: RecordId) =>
      put(apiPath`/${role}/chat/groups/${groupId}/messages/read`, role === 'teacher' ? undefined : {}),

    /** The requests of one conversation. */
    openConversation(address: ChatAddress) {
      const path =
        'groupId' in address
          ? apiPath`/${role}/chat/groups/${address.groupId}/messages`
          : apiPath`/${role}/chat/students/${address.studentId}/messages`;
      const config = { adapter: longReplies, transformResponse: createConversationParser() };
      return {
        /** What has begun is not missing: a 404 is a failure then. */
        getMessages: (hasBegun: boolean) =>
          ask(path, readDetail, { ...config, ...(hasBegun ? {} : orNone(readDetail({ messages: [] }))) }),
        /** Answers with the new message, or with the whole conversation. */
        sendMessage: (body: ChatMessageBody) => sendMessageForm(path, body),
        deleteMessage: (messageId: RecordId) => remove(path + apiPath`/${messageId}`),
      };
    },
  };
}

export const teacherChatAPI = createChatAPI('teacher');
export const staffChatAPI = createChatAPI('staff');
export const adminChatAPI = createChatAPI('admin');
