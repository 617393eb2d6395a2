import { isList } from '@/core/reading/listOf';
import {
  field,
  flagOf,
  idOf,
  numberOf,
  optional,
  record,
  requiredRows,
  rows,
  textOf,
  type ValueOf,
} from '@/core/reading/readers';
import { type ChatMessage, countOf } from '../chatTypes';

export type SchoolRole = 'teacher' | 'staff' | 'admin';

const readClass = record({
  class_id: idOf,
  name: textOf,
  student_count: countOf,
  is_class_teacher: flagOf,
  unread_count: countOf,
});
export type ChatClass = ValueOf<typeof readClass>;

export const readClassList = record({ classes: requiredRows(readClass), poll_interval_seconds: numberOf });

const readStudent = record({
  student_id: idOf,
  name: textOf,
  roll_no: textOf,
  avatar: textOf,
  /** None while the student has no conversation. */
  group_id: idOf,
  unread_count: countOf,
  last_message: record({ content: textOf, sent_at: textOf }),
  guardian: record({ name: textOf, relationship: textOf }),
});
export type ChatStudent = ValueOf<typeof readStudent>;

/** Each chat holds its student. Some administrators get the students alone. */
const readChats = field('chats', (chats) =>
  isList(chats) ? rows(field('payload', optional(readStudent)))(chats).filter((student) => !!student) : undefined,
);
const readClassOfStudents = record({ class_name: textOf, poll_interval_seconds: numberOf });

export const readRoster = (sent: unknown) => ({
  ...readClassOfStudents(sent),
  students: readChats(sent) ?? field('students', requiredRows(readStudent))(sent),
});

/** A group's conversation names the group, a student's the student and the guardian. */
export const readDetail = record({
  group_name: textOf,
  student_name: textOf,
  guardian_name: textOf,
  /** `createConversationParser` has read them. */
  messages: requiredRows((message) => message as ChatMessage),
  unread_count: countOf,
  has_new_messages: flagOf,
  poll_interval_seconds: numberOf,
});
