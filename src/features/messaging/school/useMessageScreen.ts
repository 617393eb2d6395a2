import { listOf } from '@/core/http/replies';
import { i18n } from '@/i18n/i18n';
import { acceptedData, sumOfUnread } from '../chatReplies';
import { pollDelayMs } from '../timedLoads';
import { useChatList } from '../useChatList';
import type { TabbedChat } from './schoolChats';

export async function getClasses({ api, words }: TabbedChat) {
  const reply = await api.getClasses();
  // Without a list there is nobody to write to yet, whatever else the server says.
  if (!reply.data?.classes) return { rows: [], unread: { total: 0 } };
  const data = await acceptedData(reply, i18n.t(words.classesFailed));
  const rows = listOf(data?.classes);
  return { rows, pollSeconds: data?.poll_interval_seconds, unread: { total: sumOfUnread(rows) } };
}

/** Loads by the clock on other tabs too, for their badge. */
export const useMessageScreen = (chat: TabbedChat) =>
  useChatList('classes', () => getClasses(chat), {
    failedText: chat.words.classesFailed,
    failedAlert: chat.words.classesFailedAlert,
    getDelayMs: (seconds) => pollDelayMs(seconds, chat.usualPollSeconds),
    refreshesOnReturn: true,
    followsLanguage: chat.role === 'teacher',
  });
