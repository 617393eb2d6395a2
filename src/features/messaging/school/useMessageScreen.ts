import { sumOfUnread } from '../chatTypes';
import { pollDelayMs } from '../timedLoads';
import { useChatList } from '../useChatList';
import type { SchoolChat } from './schoolChats';

export async function getClasses({ api }: SchoolChat) {
  const { classes, poll_interval_seconds: pollSeconds } = await api.getClasses();
  return { rows: classes, pollSeconds, unread: { total: sumOfUnread(classes) } };
}

/** Loads by the clock on other tabs too, for their badge. */
export const useMessageScreen = (chat: SchoolChat) =>
  useChatList('classes', () => getClasses(chat), {
    failedText: chat.words.classesFailed,
    failedAlert: chat.words.classesFailedAlert,
    getDelayMs: (seconds) => pollDelayMs(seconds, chat.usualPollSeconds),
    followsLanguage: chat.role !== 'admin',
  });
