import { memo } from 'react';
import { Screen } from '@/components/Screen';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTabBarClearance } from '@/routing/tabBarSize';
import { useTheme } from '@/theme';
import { ChatList } from '../ChatList';
import { ConversationCard } from '../ConversationCard';
import { messageAge } from '../chatTimes';
import { type GuardianChatRow, useMessageScreen } from './useMessageScreen';

/** A guardian's children, each with the conversation about it. */
export function MessageScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { load, creatingId, openChat } = useMessageScreen();
  const paddingBottom = useTabBarClearance();
  return (
    <Screen>
      <TabScreenHeader title={t('messaging.title')} backgroundColor={colors.primary} />
      <ChatList
        load={load}
        rows={load.data?.rows ?? []}
        keyOf={({ child }) => child.id}
        renderItem={({ item }) => (
          <ChildRow
            row={item}
            isCreating={isSameId(creatingId, item.child.id)}
            disabled={creatingId !== undefined}
            onPress={openChat}
          />
        )}
        emptyText="No students found"
        emptyHint="Please contact your school administrator"
        paddingBottom={paddingBottom}
      />
    </Screen>
  );
}

type ChildRowProps = {
  row: GuardianChatRow;
  isCreating: boolean;
  disabled: boolean;
  onPress: (row: GuardianChatRow) => void;
};

const ChildRow = memo(function ChildRow({ row, isCreating, disabled, onPress }: ChildRowProps) {
  const { child, group } = row;
  const { content, sender_name: sender } = group?.last_message ?? {};
  const unreadCount = group?.unread_count ?? 0;
  const lastMessage = content ? [sender, content].filter(Boolean).join(': ') : 'No messages yet';
  return (
    <ConversationCard
      name={child.name}
      picture={child.profile_image}
      time={messageAge(group?.last_activity)}
      details={[[child.grade, child.section].filter(Boolean).join(' ')]}
      preview={group ? lastMessage : 'Tap to start conversation'}
      status={isCreating ? 'creating' : group ? 'open' : 'none'}
      unreadCount={unreadCount}
      unreadText={unreadCount > 1 ? 'unread messages' : 'unread message'}
      disabled={disabled}
      onPress={() => onPress(row)}
    />
  );
});
