import type { RecordId } from '@/core/session/types';
import { defineRoutes } from '@/routing/defineRoutes';
import { conversationIdOf } from './conversation/conversationIdOf';
import { ChatDetailScreen } from './guardian/ChatDetailScreen';
import { AdminChatDetailScreen, StaffChatDetailScreen, TeacherChatDetailScreen } from './school/ChatDetailScreen';
import { AdminStudentListScreen, StaffStudentListScreen, StudentListScreen } from './school/StudentListScreen';

export type ConversationParams = {
  groupId?: RecordId;
  studentId?: RecordId;
  studentName?: string;
  guardianName?: string;
  /** A push message gives it as a text. */
  initialUnreadCount?: number | string;
};
type ClassOfStudents = { classId?: RecordId; className?: string };

export type MessagingParams = {
  ChatDetail: Pick<ConversationParams, 'groupId' | 'studentId' | 'studentName'> | undefined;
  TeacherMessageStudentList: ClassOfStudents | undefined;
  TeacherChatDetail: ConversationParams | undefined;
  StaffMessageStudentList: ClassOfStudents | undefined;
  StaffChatDetail: ConversationParams | undefined;
  AdminMessageStudentList: ClassOfStudents | undefined;
  AdminChatDetail: ConversationParams | undefined;
};

/** What is being written to one family must never go to another, whose message a tap on a notification opens. */
const thread = { getId: conversationIdOf, keepsKeyboard: true };
const studentList = { getId: (params: ClassOfStudents | undefined) => String(params?.classId ?? '') };

export const messagingRoutes = defineRoutes<MessagingParams>({
  ChatDetail: { getComponent: () => ChatDetailScreen, ...thread },
  TeacherMessageStudentList: { getComponent: () => StudentListScreen, ...studentList },
  TeacherChatDetail: { getComponent: () => TeacherChatDetailScreen, ...thread },
  StaffMessageStudentList: { getComponent: () => StaffStudentListScreen, ...studentList },
  StaffChatDetail: { getComponent: () => StaffChatDetailScreen, ...thread },
  AdminMessageStudentList: { getComponent: () => AdminStudentListScreen, ...studentList },
  AdminChatDetail: { getComponent: () => AdminChatDetailScreen, ...thread },
});
