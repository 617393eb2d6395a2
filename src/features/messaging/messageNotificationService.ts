import { onLogout, onRoleSwitched } from '@/core/session/authEvents';
import type { RecordId } from '@/core/session/types';
import { noteNews } from '@/notifications/notificationBadges';

type CountListener = (total: number) => void;
type ReadListener = (groupId: RecordId) => void;

const listeners = new Set<CountListener>();
const readListeners = new Set<ReadListener>();
let total = 0;
/** By how much each conversation has lowered the total since it was last counted. */
const lowered = new Map<string, number>();
/** A list stays open behind its tab and counts by itself. */
let isCountedByList = false;
let readings = 0;

function setTotal(count: number) {
  const newTotal = Math.max(0, count);
  if (newTotal === total) return;
  total = newTotal;
  for (const listener of [...listeners]) listener(total);
}

/** How many chat messages the signed-in user has not read. */
export const messageNotificationService = {
  getTotalUnreadCount: () => total,
  updateTotalUnreadCount(count: number) {
    const hasGrown = count > total;
    isCountedByList = true;
    lowered.clear();
    setTotal(count);
    if (hasGrown) noteNews();
  },
  /** For the time before a list is opened. What is read or listed while this count is on its way is not in it. */
  async countWithoutList(loadCount: () => Promise<number>) {
    if (isCountedByList) return;
    const readingsBefore = readings;
    const count = await loadCount();
    if (isCountedByList || readings !== readingsBefore) return;
    lowered.clear();
    setTotal(count);
  },
  /** A list says it when a conversation is opened, and the conversation again when the server has marked it read. */
  decrementUnreadCount(count: number, groupId: RecordId) {
    if (!(count > 0)) return;
    readings += 1;
    for (const listener of [...readListeners]) listener(groupId);
    const saidBefore = lowered.get(String(groupId)) ?? 0;
    if (!(count > saidBefore)) return;
    lowered.set(String(groupId), count);
    setTotal(total - (count - saidBefore));
  },
  onUnreadCountChanged(listener: CountListener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  /** Tells of each conversation that has been opened or read. */
  onConversationRead(listener: ReadListener) {
    readListeners.add(listener);
    return () => {
      readListeners.delete(listener);
    };
  },
};

// Whoever comes next must not see the last one's badge.
function forgetAll() {
  messageNotificationService.updateTotalUnreadCount(0);
  isCountedByList = false;
  readings += 1;
}
onLogout(forgetAll);
onRoleSwitched(forgetAll);
