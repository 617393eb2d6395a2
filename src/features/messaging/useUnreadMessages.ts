import { useCallback, useSyncExternalStore } from 'react';
import type { AppRole } from '@/core/session/types';
import { useCounting } from '@/notifications/useCounting';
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
  const count = useCallback(async () => role && countWithoutList(() => countUnread(role)), [role]);
  useCounting(`messages of ${role}`, count);
  return useSyncExternalStore(onUnreadCountChanged, getTotalUnreadCount);
}
