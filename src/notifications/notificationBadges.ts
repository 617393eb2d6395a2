import { noteChange } from '@/core/http/freshness';
import { onRoleSwitched, SimpleEventEmitter } from '@/core/session/authEvents';
import { rememberSession } from '@/core/session/rememberSession';

type CountListener = (count: number) => void;

export class AppNotificationBadgeService {
  private readonly counts = new Map<string, { count: number; isSameSession: () => boolean }>();
  private readonly listeners = new Map<string, Set<CountListener>>();

  /** What the last user had not read is nothing to the next one. */
  getCount(role: string) {
    const held = this.counts.get(role);
    return held?.isSameSession() ? held.count : 0;
  }

  setCount(role: string, count: number) {
    const newCount = Math.max(0, count);
    if (newCount === this.getCount(role)) return;
    this.counts.set(role, { count: newCount, isSameSession: rememberSession() });
    for (const listener of [...(this.listeners.get(role) ?? [])]) listener(newCount);
  }

  forgetAll() {
    for (const role of this.counts.keys()) this.setCount(role, 0);
  }

  /** Calls the listener at once, then on every change. */
  onCountChanged(role: string, listener: CountListener) {
    const listeners = this.listeners.get(role) ?? new Set();
    this.listeners.set(role, listeners.add(listener));
    listener(this.getCount(role));
    return () => {
      listeners.delete(listener);
    };
  }
}

const events = new SimpleEventEmitter<'news' | 'read'>();
/** After something has arrived: who looks at such things loads them. */
export function noteNews() {
  noteChange();
  events.emit('news');
}
export const onNews = (listener: () => void) => events.on('news', listener);
/** After something was read at the school. */
export const noteRead = () => events.emit('read');
export const onRead = (listener: () => void) => events.on('read', listener);

/** How many notifications each role has not read: every bell of a role shows the same number. */
export const appNotificationBadgeService = new AppNotificationBadgeService();
// The next membership may be at another school.
onRoleSwitched(() => appNotificationBadgeService.forgetAll());
