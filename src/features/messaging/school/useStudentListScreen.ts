import { useNavigation } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { isFoundBy } from '@/components/isFoundBy';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { messageNotificationService } from '../messageNotificationService';
import { pollDelayMs } from '../timedLoads';
import { type ChatListPage, useChatList } from '../useChatList';
import { useGroupCreation } from '../useGroupCreation';
import type { SchoolChat } from './schoolChats';
import type { ChatStudent } from './schoolChatTypes';

type Roster = ChatListPage<ChatStudent> & { className?: string };

async function getStudents({ api }: SchoolChat, classId: RecordId): Promise<Roster> {
  const { students, class_name: className, poll_interval_seconds: pollSeconds } = await api.getClassStudents(classId);
  return { rows: students, className, pollSeconds };
}

const markRead = (page: Roster, groupId: RecordId): Roster => ({
  ...page,
  rows: page.rows.map((row) => (isSameId(row.group_id, groupId) ? { ...row, unread_count: 0 } : row)),
});

const NOBODY: ChatStudent[] = [];

export function useStudentListScreen(chat: SchoolChat, classId: RecordId | undefined) {
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const { role, words, threadRoute, usualPollSeconds } = chat;
  const [query, setQuery] = useState('');
  const load = useChatList(classId ? String(classId) : null, () => getStudents(chat, classId ?? ''), {
    failedText: words.studentsFailed,
    failedAlert: words.studentsFailedAlert,
    getDelayMs: role === 'admin' ? (seconds) => pollDelayMs(seconds, usualPollSeconds) : undefined,
    followsFocus: true,
    followsLanguage: role !== 'admin',
    markRead,
  });
  const students = load.data?.rows ?? NOBODY;
  const found = useMemo(
    () => students.filter(({ name, roll_no: rollNo }) => isFoundBy(query, name, rollNo)),
    [students, query],
  );

  const { creatingId, openNewGroup } = useGroupCreation({
    createGroup: chat.api.createGroup,
    findGroup: async (studentId) =>
      (await getStudents(chat, classId ?? '')).rows.find((row) => isSameId(row.student_id, studentId))?.group_id,
    reload: load.reload,
    failedAlert: t(words.groupFailed),
  });

  const openStudent = useCallback(
    (student: ChatStudent) => {
      const { student_id: studentId, name: studentName, group_id: groupId, guardian, unread_count: count } = student;
      const open = (groupId: RecordId, initialUnreadCount: number) =>
        navigation.navigate(threadRoute, {
          groupId,
          studentId,
          studentName,
          guardianName: guardian.name,
          ...(role !== 'teacher' && { initialUnreadCount }),
        });

      if (!groupId) return openNewGroup(studentId, (newId) => open(newId, 0));
      if (role === 'admin') messageNotificationService.decrementUnreadCount(count, groupId);
      open(groupId, count);
    },
    [role, threadRoute, navigation, openNewGroup],
  );

  return { load, students: found, query, setQuery, creatingId, openStudent };
}
