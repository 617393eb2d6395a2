import { useCallback } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { NotificationListPage, NotificationRecord } from '@/notifications/notificationTypes';

export const isUnread = (record: NotificationRecord) => !record.is_read;
const countUnread = (records: NotificationRecord[]) => records.filter(isUnread).length;

const NONE: NotificationRecord[] = [];

type InboxSource = {
  getPage: () => Promise<NotificationListPage>;
  /** Where a page doesn't say how much is unread beyond it. */
  getUnreadCount?: () => Promise<number>;
};

/** The notifications that a centre lists. They stay when another load fails; `failure` then says why. */
export function useInbox(key: string, { getPage, getUnreadCount }: InboxSource) {
  const { data, hasFailed, reason, change, ...load } = useKeyedLoad(key, async () => {
    const [page, counted] = await Promise.all([getPage(), getUnreadCount?.().catch(() => undefined)]);
    const records = page.notifications;
    const notifications = records.filter(({ id }, index) => records.findIndex((other) => other.id === id) === index);
    const unread = counted ?? page.summary.total_unread ?? 0;
    return { notifications, unlistedUnread: Math.max(0, unread - countUnread(records)) };
  });
  const notifications = data?.notifications ?? NONE;

  const setRead = useCallback(
    (ids: RecordId[], isRead: boolean) =>
      change((last) => ({
        ...last,
        notifications: last.notifications.map((record) =>
          ids.some((id) => isSameId(id, record.id)) ? { ...record, is_read: isRead } : record,
        ),
      })),
    [change],
  );
  const setAllRead = useCallback(
    () =>
      change((last) => ({
        notifications: last.notifications.map((record) => ({ ...record, is_read: true })),
        unlistedUnread: 0,
      })),
    [change],
  );

  return {
    ...load,
    notifications,
    unreadCount: countUnread(notifications) + (data?.unlistedUnread ?? 0),
    failure: hasFailed ? reason : undefined,
    setRead,
    setAllRead,
  };
}
export type Inbox = ReturnType<typeof useInbox>;
