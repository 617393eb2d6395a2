import { useNavigation } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { ExplainedError } from '@/core/http/apiErrors';
import { listOf } from '@/core/http/replies';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { i18n } from '@/i18n/i18n';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { acceptedData, countOf, explainedData } from '../chatReplies';
import { messageNotificationService } from '../messageNotificationService';
import { pollDelayMs } from '../timedLoads';
import { type ChatListPage, useChatList } from '../useChatList';
import { useGroupCreation } from '../useGroupCreation';
import type { SchoolChat } from './schoolChats';
import type { ChatStudent } from './schoolChatTypes';

type Roster = ChatListPage<ChatStudent> & { className?: string };

async function getStudents({ role, api, words }: SchoolChat, classId: RecordId): Promise<Roster> {
  const refusal = i18n.t(words.studentsFailed);
  const reply = await api.getClassStudents(classId);
  const isAdmin = role === 'admin';
  // Where nobody has written yet, administrators get nothing, or the students without their chats.
  if (isAdmin && !reply.data) return { rows: [] };
  const roster = await acceptedData(reply, refusal);
  if (!isAdmin && !roster?.chats) throw new ExplainedError(refusal);
  const rows = roster?.chats ? listOf(roster.chats).flatMap(({ payload }) => payload ?? []) : listOf(roster?.students);
  return { rows, className: roster?.class_name, pollSeconds: roster?.poll_interval_seconds };
}

const markRead = (page: Roster, groupId: RecordId): Roster => ({
  ...page,
  rows: page.rows.map((row) => (isSameId(row.group_id, groupId) ? { ...row, unread_count: 0 } : row)),
});

async function createGroup({ role, api, words }: SchoolChat, studentId: RecordId) {
  const refusal = i18n.t(words.groupFailed);
  const dataOrRefusal = role === 'teacher' ? acceptedData : explainedData;
  const group = await dataOrRefusal(api.createGroup(studentId), refusal);
  if (!group?.group_id) throw new ExplainedError(refusal);
  return group.group_id;
}

/** Teachers reach a student whose group is not named by the student; only a null says that there is none. */
export const hasGroup = ({ role }: SchoolChat, { group_id: groupId }: ChatStudent) =>
  role === 'teacher' ? groupId !== null : !!groupId;

/** By name or roll number; blanks find everybody. */
function findStudents(students: ChatStudent[], text: string) {
  const query = text.trim().toLowerCase();
  const isFound = (value: unknown) =>
    String(value ?? '')
      .toLowerCase()
      .includes(query);
  return students.filter(({ name, roll_no: rollNo }) => isFound(name) || isFound(rollNo));
}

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
    followsFocus: role !== 'teacher',
    refreshesOnReturn: role === 'teacher',
    followsLanguage: role !== 'admin',
    markRead,
  });
  const students = load.data?.rows ?? NOBODY;
  const found = useMemo(() => findStudents(students, query), [students, query]);

  const { creatingId, openNewGroup } = useGroupCreation({
    createGroup: (studentId) => createGroup(chat, studentId),
    loadAgain: load.loadAgain,
    findGroup: ({ rows }, studentId) => rows.find((row) => isSameId(row.student_id, studentId))?.group_id,
    failedAlert: t(words.groupFailedAlert),
  });

  const openStudent = useCallback(
    (student: ChatStudent) => {
      const { student_id: studentId, name: studentName, guardian } = student;
      const unreadCount = countOf(student.unread_count);
      const open = (groupId: RecordId | undefined, initialUnreadCount: number) =>
        navigation.navigate(threadRoute, {
          groupId,
          studentId,
          studentName,
          guardianName: guardian?.name,
          ...(role !== 'teacher' && { initialUnreadCount }),
        });

      if (!hasGroup(chat, student)) return openNewGroup(studentId, (groupId) => open(groupId, 0));
      if (role === 'admin' && student.group_id) {
        messageNotificationService.decrementUnreadCount(unreadCount, student.group_id);
      }
      open(student.group_id ?? undefined, unreadCount);
    },
    [chat, role, threadRoute, navigation, openNewGroup],
  );

  return { load, students: found, query, setQuery, creatingId, openStudent };
}
