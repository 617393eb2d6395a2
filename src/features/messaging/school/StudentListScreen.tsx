import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { SearchField } from '@/components/SearchField';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { ChatList } from '../ChatList';
import { ConversationCard } from '../ConversationCard';
import { messageAge } from '../chatTimes';
import { IMAGE_PLACEHOLDER } from '../conversation/messageRules';
import type { MessagingParams } from '../routes';
import { SCHOOL_CHATS, type SchoolChat } from './schoolChats';
import type { ChatStudent } from './schoolChatTypes';
import { useStudentListScreen } from './useStudentListScreen';

type ClassParams = MessagingParams['TeacherMessageStudentList'];

/** The students of a class, each with the conversation that the school has with the family. */
function ClassStudentsScreen({ chat, params }: { chat: SchoolChat; params: ClassParams }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { words } = chat;
  const { load, students, query, setQuery, creatingId, openStudent } = useStudentListScreen(chat, params?.classId);
  const isSearching = query !== '';

  return (
    <Screen>
      <ScreenHeader title={load.data?.className || params?.className || t(words.studentsTitle)} />
      <View style={styles.search}>
        <SearchField isClearable query={query} onQueryChange={setQuery} placeholder={t(words.searchPlaceholder)} />
        {isSearching ? (
          <AppText look="detail" aria-live="polite">
            {`${students.length} ${t(students.length === 1 ? words.studentFound : words.studentsFound)}`}
          </AppText>
        ) : null}
      </View>
      <ChatList
        // A push message may open the list without naming a class.
        load={params?.classId ? load : { ...load, data: students }}
        rows={students}
        keyOf={(row) => row.student_id}
        renderItem={({ item }) => (
          <StudentRow
            student={item}
            chat={chat}
            isCreating={isSameId(creatingId, item.student_id)}
            disabled={creatingId !== undefined}
            onPress={openStudent}
          />
        )}
        emptyText={t(isSearching ? words.noSearchMatches : words.noStudents)}
        emptyHint={t(isSearching ? words.tryDifferentSearch : words.pullToRefresh)}
      />
    </Screen>
  );
}

type StudentRowProps = {
  student: ChatStudent;
  chat: SchoolChat;
  isCreating: boolean;
  disabled: boolean;
  onPress: (student: ChatStudent) => void;
};

const StudentRow = memo(function StudentRow({ student, chat, isCreating, disabled, onPress }: StudentRowProps) {
  const { t } = useAppTranslation();
  const { name, roll_no: rollNo, guardian, last_message: lastMessage } = student;
  const { words } = chat;
  const isOpen = !!student.group_id;
  const unreadCount = isOpen ? student.unread_count : 0;
  const content = lastMessage.content === IMAGE_PLACEHOLDER ? '📷 Image' : lastMessage.content;
  return (
    <ConversationCard
      name={name}
      picture={student.avatar}
      time={isOpen ? messageAge(lastMessage.sent_at) : ''}
      details={[
        `${t(words.roll)}: ${rollNo}`,
        `${t(words.guardianLabel)}: ${[guardian.name, guardian.relationship].filter(Boolean).join(' • ')}`,
      ]}
      preview={isOpen ? content || t(words.noMessagesYet) : t(words.tapToCreateGroup)}
      status={isCreating ? 'creating' : isOpen ? 'open' : 'none'}
      unreadCount={unreadCount}
      unreadText={t(unreadCount > 1 ? words.unreadMessages : words.unreadMessage)}
      disabled={disabled}
      onPress={() => onPress(student)}
    />
  );
});

const createStyles = styleFactory(() => ({
  search: { gap: Spacing.sm, padding: Spacing.md, paddingBottom: 0 },
}));

export const StudentListScreen = ({ route }: ScreenProps<MessagingParams, 'TeacherMessageStudentList'>) => (
  <ClassStudentsScreen chat={SCHOOL_CHATS.teacher} params={route.params} />
);
export const AdminStudentListScreen = ({ route }: ScreenProps<MessagingParams, 'AdminMessageStudentList'>) => (
  <ClassStudentsScreen chat={SCHOOL_CHATS.admin} params={route.params} />
);
export const StaffStudentListScreen = ({ route }: ScreenProps<MessagingParams, 'StaffMessageStudentList'>) => (
  <ClassStudentsScreen chat={SCHOOL_CHATS.staff} params={route.params} />
);
