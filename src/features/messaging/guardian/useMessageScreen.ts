import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { sumOfUnread } from '../chatTypes';
import { LOAD_FAILED } from '../conversation/useConversation';
import { messageNotificationService } from '../messageNotificationService';
import { exactPollDelayMs } from '../timedLoads';
import { useChatList } from '../useChatList';
import { useGroupCreation } from '../useGroupCreation';
import { type ChatChild, chatAPI, type GuardianChatGroup } from './chatAPI';

/** A child, with the conversation about it if there is one. */
export type GuardianChatRow = { child: ChatChild; group?: GuardianChatGroup };

async function getChats() {
  const [{ groups, poll_interval_seconds: pollSeconds }, children] = await Promise.all([
    chatAPI.getGroups(),
    chatAPI.getChildren(),
  ]);
  return {
    // Groups are named after their child; of several with one name the last counts.
    rows: children.map(
      (child): GuardianChatRow => ({ child, group: groups.findLast(({ name }) => name === child.name) }),
    ),
    pollSeconds,
    unread: { total: sumOfUnread(groups) },
  };
}

const markRead = <Page extends { rows: GuardianChatRow[] }>(page: Page, groupId: RecordId): Page => ({
  ...page,
  rows: page.rows.map((row) =>
    row.group && isSameId(row.group.group_id, groupId) ? { ...row, group: { ...row.group, unread_count: 0 } } : row,
  ),
});

export function useMessageScreen() {
  const navigation = useNavigation();
  const load = useChatList('children', getChats, {
    failedText: LOAD_FAILED,
    failedAlert: LOAD_FAILED,
    getDelayMs: (seconds) => exactPollDelayMs(seconds, 300),
    followsLanguage: true,
    markRead,
  });
  const { creatingId, openNewGroup } = useGroupCreation({
    createGroup: chatAPI.createGroup,
    findGroup: async (childId) =>
      (await getChats()).rows.find(({ child }) => isSameId(child.id, childId))?.group?.group_id,
    reload: load.reload,
    failedAlert: 'Failed to create group',
  });

  const openChat = useCallback(
    ({ child: { id: studentId, name: studentName }, group }: GuardianChatRow) => {
      const open = (groupId: RecordId) => navigation.navigate('ChatDetail', { groupId, studentId, studentName });
      if (!group) return openNewGroup(studentId, open);
      messageNotificationService.decrementUnreadCount(group.unread_count, group.group_id);
      open(group.group_id);
    },
    [navigation, openNewGroup],
  );

  return { load, creatingId, openChat };
}
