import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { serverMessageOf } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { tellFailure } from './chatAlerts';
import { messageNotificationService } from './messageNotificationService';
import { useTimedLoads } from './timedLoads';
import { useChange } from './useChange';

export type ChatListPage<Row> = {
  rows: Row[];
  pollSeconds?: unknown;
  /** What becomes the app's total; not all lists know it. */
  unread?: { total: number };
};

type ChatListOptions<Page> = {
  /** Texts or their keys: the first stands where the list would be, the other in an alert. */
  failedText: string;
  failedAlert: string;
  /** When to load again after a load that brought these `pollSeconds`. */
  getDelayMs?: (pollSeconds: unknown) => number;
  /** Loads whenever the user comes back, and by the clock only while they are there. */
  followsFocus?: boolean;
  /** Loads quietly when the user comes back; the clock goes on meanwhile. */
  refreshesOnReturn?: boolean;
  followsLanguage: boolean;
  /** What a conversation that has been read changes on the page. Must stay the same function. */
  markRead?: (page: Page, groupId: RecordId) => Page;
};

/** What all lists of conversations have in common. The rows of the last load stay when another one fails. */
export function useChatList<Page extends ChatListPage<unknown>>(
  key: string | null,
  fetchPage: () => Promise<Page>,
  options: ChatListOptions<Page>,
) {
  const { failedText, failedAlert, getDelayMs, followsFocus = false, followsLanguage, markRead } = options;
  const { t, language } = useAppTranslation();
  const [failure, setFailure] = useState('');
  const isAlertOpen = useRef(false);
  const loaded = useRef<Page>(undefined);
  const readings = useRef(0);

  const { data, status, hasFailed, reload, refresh, change } = useKeyedLoad(
    key,
    async () => {
      for (;;) {
        const readingsBefore = readings.current;
        const page = await fetchPage();
        // What was read meanwhile may still count as unread here.
        if (readings.current !== readingsBefore) continue;
        loaded.current = page;
        return page;
      }
    },
    {
      refreshesOnReturn: options.refreshesOnReturn,
      onFailure(error) {
        setFailure(serverMessageOf(error));
        // Loads go on while nobody answers: an hour offline would leave a pile of alerts.
        if (isAlertOpen.current) return;
        isAlertOpen.current = true;
        tellFailure(error, t(failedAlert), () => {
          isAlertOpen.current = false;
        });
      },
    },
  );

  useEffect(
    () =>
      messageNotificationService.onConversationRead((groupId) => {
        readings.current += 1;
        if (markRead) change((page) => markRead(page, groupId));
      }),
    [change, markRead],
  );

  const unread = data?.unread;
  useEffect(() => {
    if (unread) messageNotificationService.updateTotalUnreadCount(unread.total);
  }, [unread]);

  const isFocused = useIsFocused() || !followsFocus;
  useTimedLoads(status, reload, isFocused ? getDelayMs?.(hasFailed ? undefined : data?.pollSeconds) : undefined);

  useChange(isFocused, () => isFocused && void reload());
  useChange(language, () => followsLanguage && void reload());

  /** Gives what it brings; nothing when it fails. */
  const loadAgain = useCallback(async (): Promise<Page | undefined> => {
    loaded.current = undefined;
    await reload();
    return loaded.current;
  }, [reload]);

  return {
    data: hasFailed && !data?.rows.length ? undefined : data,
    status,
    hasFailed,
    failure: failure || t(failedText),
    reload,
    loadAgain,
    /** A pull while a load is on its way asks for nothing. */
    refresh: async () => {
      if (status === 'ready') await refresh();
    },
  };
}
