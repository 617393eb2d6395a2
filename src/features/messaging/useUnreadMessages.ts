import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import type { AppRole } from '@/core/session/types';
import { sumOfUnread } from './chatTypes';
import { chatAPI } from './guardian/chatAPI';
import { messageNotificationService } from './messageNotificationService';
import { SCHOOL_CHATS } from './school/schoolChats';
import { getClasses } from './school/useMessageScreen';

const { onUnreadCountChanged, getTotalUnreadCount, countWithoutList } = messageNotificationService;

async function countUnread(role: AppRole) {
  if (role === 'guardian') return sumOfUnread((await chatAPI.getGroups()).groups);
  // Office staff have no tab for messages.
  return role === 'staff' ? 0 : (await getClasses(SCHOOL_CHATS[role])).unread.total;
}

/** What the tab of messages says is unread, also before it is opened. */
export function useUnreadMessages(role: AppRole | undefined) {
  useFocusEffect(
    useCallback(() => {
      if (!role) return;
      // A count that cannot be loaded is left for the next return to the tabs.
      const count = () => void countWithoutList(() => countUnread(role)).catch(() => {});
      count();
      const appState = AppState.addEventListener('change', (state) => state === 'active' && count());
      return () => appState.remove();
    }, [role]),
  );
  return useSyncExternalStore(onUnreadCountChanged, getTotalUnreadCount);
}
