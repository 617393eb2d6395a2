import type { RecordId } from '@/core/session/types';
import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes } from '@/navigation/defineRoutes';

type Conversation = {
  groupId?: RecordId;
  studentId?: RecordId;
  studentName?: string;
  guardianName?: string;
  /** A push message gives it as a text. */
  initialUnreadCount?: number | string;
};
type ClassOfStudents = { classId?: RecordId; className?: string };

export type MessagingParams = {
  ChatDetail: Pick<Conversation, 'groupId' | 'studentId' | 'studentName'> | undefined;
  TeacherMessageStudentList: ClassOfStudents | undefined;
  TeacherChatDetail: Conversation | undefined;
  StaffMessageStudentList: ClassOfStudents | undefined;
  StaffChatDetail: Conversation | undefined;
  AdminMessageStudentList: ClassOfStudents | undefined;
  AdminChatDetail: Conversation | undefined;
};

export const messagingRoutes = defineRoutes<MessagingParams>({
  ChatDetail: { ...comingSoon('common.messages'), keepsKeyboard: true },
  TeacherMessageStudentList: comingSoon('common.messages'),
  TeacherChatDetail: { ...comingSoon('common.messages'), keepsKeyboard: true },
  StaffMessageStudentList: comingSoon('common.messages'),
  StaffChatDetail: { ...comingSoon('common.messages'), keepsKeyboard: true },
  AdminMessageStudentList: comingSoon('common.messages'),
  AdminChatDetail: { ...comingSoon('common.messages'), keepsKeyboard: true },
});
