import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { ExplainedError } from '@/core/http/apiErrors';
import { listOf } from '@/core/http/replies';
import { isSameId } from '@/core/session/ids';
import type { RecordId, SelectedStudent } from '@/core/session/types';
import { acceptedData, countOf, emptyWhenMissing, explainedData, sumOfUnread } from '../chatReplies';
import { LOAD_FAILED } from '../conversation/useConversation';
import { messageNotificationService } from '../messageNotificationService';
import { exactPollDelayMs } from '../timedLoads';
import { useChatList } from '../useChatList';
import { useGroupCreation } from '../useGroupCreation';
import { chatAPI, type GuardianChatGroup } from './chatAPI';

/** A child, with the conversation about it if there is one. */
export type GuardianChatRow = { student: SelectedStudent; group?: GuardianChatGroup };

/** Groups are named after their child; of several with one name the last counts. */
const toRows = (students: SelectedStudent[], groups: GuardianChatGroup[]): GuardianChatRow[] =>
  students.map((student) => ({ student, group: groups.findLast(({ name }) => name === student.name) }));

async function getChats() {
  const [chats, students] = await Promise.all([
    explainedData(emptyWhenMissing(chatAPI.getGuardianGroups()), LOAD_FAILED),
    chatAPI.getStudentList(),
  ]);
  const groups = listOf(chats?.groups);
  return {
    rows: toRows(students, groups),
    pollSeconds: chats?.poll_interval_seconds,
    unread: { total: sumOfUnread(groups) },
  };
}

const markRead = <Page extends { rows: GuardianChatRow[] }>(page: Page, groupId: RecordId): Page => ({
  ...page,
  rows: page.rows.map((row) =>
    row.group && isSameId(row.group.group_id, groupId) ? { ...row, group: { ...row.group, unread_count: 0 } } : row,
  ),
});

async function createGroup(studentId: RecordId) {
  const refusal = 'Failed to create group';
  const group = await acceptedData(chatAPI.createGuardianGroup(studentId), refusal);
  if (!group?.group_id) throw new ExplainedError(refusal);
  return group.group_id;
}

export function useMessageScreen() {
  const navigation = useNavigation();
  const load = useChatList('children', getChats, {
    failedText: LOAD_FAILED,
    failedAlert: LOAD_FAILED,
    getDelayMs: (seconds) => exactPollDelayMs(seconds, 300),
    refreshesOnReturn: true,
    followsLanguage: true,
    markRead,
  });
  const { creatingId, openNewGroup } = useGroupCreation({
    createGroup,
    loadAgain: load.loadAgain,
    findGroup: ({ rows }, studentId) => rows.find(({ student }) => isSameId(student.id, studentId))?.group?.group_id,
    failedAlert: 'Failed to create conversation. Please try again.',
  });

  const openChat = useCallback(
    ({ student, group }: GuardianChatRow) => {
      const { id: studentId, name: studentName } = student;
      const open = (groupId: RecordId) => navigation.navigate('ChatDetail', { groupId, studentId, studentName });
      if (!group) return openNewGroup(studentId, open);
      messageNotificationService.decrementUnreadCount(countOf(group.unread_count), group.group_id);
      open(group.group_id);
    },
    [navigation, openNewGroup],
  );

  return { load, creatingId, openChat };
}
