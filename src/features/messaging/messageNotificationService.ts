type CountListener = (total: number) => void;

const listeners = new Set<CountListener>();
let total = 0;

/** How many chat messages the signed-in user has not read. */
export const messageNotificationService = {
  getTotalUnreadCount: () => total,
  updateTotalUnreadCount(count: number) {
    const newTotal = Math.max(0, count);
    if (newTotal === total) return;
    total = newTotal;
    for (const listener of [...listeners]) listener(total);
  },
  onUnreadCountChanged(listener: CountListener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
