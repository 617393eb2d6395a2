import { apiPath } from '@/core/http/apiPath';
import { ask, post, put, remove } from '@/core/http/ask';
import { idOf, numberOf, record, requiredRows, textOf, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { countOf, readMessage } from '../chatTypes';
import { type ChatMessageBody, sendMessageForm } from '../sendMessageForm';

const readGroup = record({
  group_id: idOf,
  /** The child's name. */
  name: textOf,
  last_message: record({ content: textOf, sender_name: textOf }),
  last_activity: textOf,
  unread_count: countOf,
});
export type GuardianChatGroup = ValueOf<typeof readGroup>;

const readGroups = record({ groups: requiredRows(readGroup), poll_interval_seconds: numberOf });

const readChild = record({ id: idOf, name: textOf, profile_image: textOf, grade: textOf, section: textOf });
export type ChatChild = ValueOf<typeof readChild>;

const readPage = record({ messages: requiredRows(readMessage), group_name: textOf, unread_count: countOf });

export const MESSAGES_A_PAGE = 50;

const messagesPath = (groupId: RecordId) => apiPath`/guardian/groups/${groupId}/messages`;

/** The conversations that a guardian has with the school, one for each child. */
export const chatAPI = {
  getGroups: () => ask('/guardian/groups', readGroups, { none: readGroups({ groups: [] }), isNoneAt404: true }),
  getChildren: () => ask('/guardian/students', requiredRows(readChild)),
  createGroup: (studentId: RecordId) => post('/guardian/groups', { student_id: studentId }),
  /** The first page holds the newest messages; each page begins with its oldest. */
  getMessages: (groupId: RecordId, page: number) =>
    ask(messagesPath(groupId), readPage, { params: { page, per_page: MESSAGES_A_PAGE } }),
  sendMessage: (groupId: RecordId, body: ChatMessageBody) => sendMessageForm(messagesPath(groupId), body),
  markRead: (groupId: RecordId) => put(`${messagesPath(groupId)}/read`),
  deleteMessage: (groupId: RecordId, messageId: RecordId) => remove(messagesPath(groupId) + apiPath`/${messageId}`),
};
