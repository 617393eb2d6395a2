import type { ConversationParams } from '../routes';

/** Tells one conversation from another. Lists and push messages give the same id as a number here and as a text there. */
export const conversationIdOf = (params: ConversationParams | undefined) =>
  `${params?.groupId || `student ${params?.studentId}`}`;
