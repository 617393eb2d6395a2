import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ExplainedError, serverMessageOf } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { tellFailure } from './chatAlerts';
import { messageNotificationService } from './messageNotificationService';
import { useTimedLoads } from './timedLoads';
import { useChange } from './useChange';

export type ChatListPage<Row> = {
  rows: Row[];
  pollSeconds?: number;
  /** What becomes the app's total; not all lists know it. */
  unread?: { total: number };
};

type ChatListOptions<Page> = {
  /** Texts or their keys: the first stands where the list would be, the other in an alert where nothing was said. */
  failedText: string;
  failedAlert: string;
  /** When to load again after a load that brought these `pollSeconds`. */
  getDelayMs?: (pollSeconds: number | undefined) => number;
  /** Loads by the clock only while the user is there. */
  followsFocus?: boolean;
  followsLanguage: boolean;
  /** What a conversation that has been read changes on the page. Must stay the same function. */
  markRead?: (page: Page, groupId: RecordId) => Page;
};

const asItWas = <Page>(page: Page) => page;

/** What all lists of conversations have in common. The rows of the last load stay when another one fails. */
export function useChatList<Page extends ChatListPage<unknown>>(
  key: string | null,
  fetchPage: () => Promise<Page>,
  options: ChatListOptions<Page>,
) {
  const { failedText, failedAlert, getDelayMs, followsFocus = false, followsLanguage, markRead = asItWas } = options;
  const { t, language } = useAppTranslation();
  const [failure, setFailure] = useState('');
  const isAlertOpen = useRef(false);

  const { data, status, hasFailed, reload, refresh, change } = useKeyedLoad(key, fetchPage, {
    refreshesOnReturn: true,
    onFailure(error) {
      setFailure(serverMessageOf(error));
      // Loads go on while nobody answers: an hour offline would leave a pile of alerts.
      if (isAlertOpen.current) return;
      isAlertOpen.current = true;
      tellFailure(error, t(error instanceof ExplainedError ? failedText : failedAlert), () => {
        isAlertOpen.current = false;
      });
    },
  });

  // A load that is on its way begins anew: what has been read meanwhile may still count as unread there.
  useEffect(
    () => messageNotificationService.onConversationRead((groupId) => change((page) => markRead(page, groupId))),
    [change, markRead],
  );

  const unread = data?.unread;
  useEffect(() => {
    if (unread) messageNotificationService.updateTotalUnreadCount(unread.total);
  }, [unread]);

  const isFocused = useIsFocused() || !followsFocus;
  useTimedLoads(status, reload, isFocused ? getDelayMs?.(hasFailed ? undefined : data?.pollSeconds) : undefined);

  useChange(language, () => followsLanguage && void reload());

  return {
    data: hasFailed && !data?.rows.length ? undefined : data,
    status,
    hasFailed,
    failure: failure || t(failedText),
    reload,
    /** A pull while a load is on its way asks for nothing. */
    refresh: async () => {
      if (status === 'ready') await refresh();
    },
  };
}
