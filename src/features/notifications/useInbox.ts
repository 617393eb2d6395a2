import { useCallback, useState } from 'react';
import { extractApiErrorMessage } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { NotificationListPage, NotificationRecord } from '@/notifications/notificationTypes';

export const isUnread = (record: NotificationRecord) => !record.is_read;

const NONE: NotificationRecord[] = [];

/** The notifications that a centre lists. They stay when another load fails; `failure` then says why. */
export function useInbox(
  key: string,
  getPage: () => Promise<ApiResponse<NotificationListPage>>,
  isListed: (record: NotificationRecord) => boolean = () => true,
) {
  const [failure, setFailure] = useState('');
  const { data, hasFailed, change, ...load } = useKeyedLoad(
    key,
    async () => {
      const reply = await getPage();
      if (!reply.success || !reply.data) throw new Error(reply.message);
      const records = reply.data.notifications.filter(isListed);
      return records.filter(({ id }, index) => records.findIndex((other) => other.id === id) === index);
    },
    { onFailure: (error) => setFailure(extractApiErrorMessage(error)) },
  );

  const setRead = useCallback(
    (ids: RecordId[], isRead: boolean) =>
      change((records) =>
        records.map((record) => (ids.some((id) => isSameId(id, record.id)) ? { ...record, is_read: isRead } : record)),
      ),
    [change],
  );

  return {
    ...load,
    notifications: data ?? NONE,
    hasLoaded: !!data,
    failure: hasFailed ? failure : undefined,
    setRead,
  };
}
export type Inbox = ReturnType<typeof useInbox>;
