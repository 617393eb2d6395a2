import { useNavigation } from '@react-navigation/native';
import { memo, useCallback } from 'react';
import { View } from 'react-native';
import { AdminTabScreenHeader } from '@/components/AdminTabScreenHeader';
import { AppText } from '@/components/AppText';
import { Screen } from '@/components/Screen';
import { StaffPortalTabHeader } from '@/components/StaffPortalTabHeader';
import { StatusPill } from '@/components/StatusPill';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { fittingLine } from '@/platform/fittingLine';
import { useTabBarClearance } from '@/routing/tabBarSize';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { ChatCard } from '../ChatCard';
import { ChatList } from '../ChatList';
import { SCHOOL_CHATS, type SchoolChat } from './schoolChats';
import type { ChatClass } from './schoolChatTypes';
import { useMessageScreen } from './useMessageScreen';

type ClassListScreenProps = {
  chat: SchoolChat;
  /** Where the role's tabs have a bar of their own. */
  TabHeader?: typeof StaffPortalTabHeader;
};

/** The classes whose families somebody at the school can write to. */
function ClassListScreen({ chat, TabHeader }: ClassListScreenProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const navigation = useNavigation();
  const load = useMessageScreen(chat);
  const paddingBottom = useTabBarClearance();
  const title = t('messaging.title');

  const openClass = useCallback(
    ({ class_id: classId, name: className }: ChatClass) =>
      navigation.navigate(chat.studentListRoute, { classId, className }),
    [navigation, chat],
  );

  return (
    <Screen>
      {TabHeader ? (
        <TabHeader title={title} />
      ) : (
        <TabScreenHeader title={title} backgroundColor={colors.primary} userRole={chat.role} />
      )}
      <ChatList
        load={load}
        rows={load.data?.rows ?? []}
        keyOf={(row) => row.class_id}
        renderItem={({ item }) => <ClassRow schoolClass={item} chat={chat} onPress={openClass} />}
        emptyText={t(chat.words.noClasses)}
        emptyHint={t(chat.words.pullToRefresh)}
        paddingBottom={paddingBottom}
      />
    </Screen>
  );
}

export const MessageScreen = () => <ClassListScreen chat={SCHOOL_CHATS.teacher} />;
export const AdminMessageScreen = () => <ClassListScreen chat={SCHOOL_CHATS.admin} TabHeader={AdminTabScreenHeader} />;
/** Office staff have no tab for messages yet: nothing leads to these two. */
export const StaffMessageScreen = () => <ClassListScreen chat={SCHOOL_CHATS.staff} />;
export const StaffMessageTab = () => <ClassListScreen chat={SCHOOL_CHATS.staff} TabHeader={StaffPortalTabHeader} />;

type ClassRowProps = { schoolClass: ChatClass; chat: SchoolChat; onPress: (schoolClass: ChatClass) => void };

const ClassRow = memo(function ClassRow({ schoolClass, chat, onPress }: ClassRowProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const {
    name,
    student_count: studentCount,
    is_class_teacher: isClassTeacher,
    unread_count: unreadCount,
  } = schoolClass;
  const { words } = chat;
  return (
    <ChatCard
      face={
        <View style={styles.disc}>
          <AppText style={styles.discText} {...fittingLine}>
            {chat.writeFace(name)}
          </AppText>
        </View>
      }
      name={name}
      aside={<AppText look="detail">{`${studentCount} ${t(words.studentsLabel)}`}</AppText>}
      unreadCount={unreadCount}
      unreadText={t(unreadCount > 1 ? words.unreadMessages : words.unreadMessage)}
      onPress={() => onPress(schoolClass)}
    >
      {isClassTeacher ? <StatusPill label={t(words.classTeacher)} color={colors.success} style={styles.pill} /> : null}
      <AppText look="body">{t(words.tapToViewStudents)}</AppText>
    </ChatCard>
  );
});

const createStyles = styleFactory((colors) => ({
  disc: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: Radius.full,
    backgroundColor: colors.primaryDark,
  },
  discText: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md) },
  pill: { alignSelf: 'flex-start', marginVertical: 2 },
}));
