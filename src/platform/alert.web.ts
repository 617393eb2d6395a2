import { onLogout } from '@/core/session/authEvents';
import type { AlertButton, ShowAlert } from './alertTypes';
import { forgetAlert, isRepeatedAlert } from './repeatedAlert';

export type OpenAlert = { id: number; title: string; message?: string; buttons: AlertButton[]; cancelable: boolean };

let queue: OpenAlert[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

const changeQueue = (next: OpenAlert[]) => {
  queue = next;
  for (const listener of listeners) listener();
};

/** What `AlertHost` draws: the first alert in the queue. */
export const alertQueue = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  first: () => queue[0],
  close(alert: OpenAlert, button?: AlertButton) {
    // Two taps on one button must not press it twice.
    if (queue[0] !== alert) return;
    forgetAlert();
    changeQueue(queue.slice(1));
    button?.onPress?.();
  },
};

// The answer to a question would count for whoever signs in next.
onLogout(() => changeQueue([]));

/** The browser's Alert draws nothing, so `AlertHost` draws this one. */
export const showAlert: ShowAlert = (title, message, buttons, options) => {
  if (isRepeatedAlert(title, message)) return;
  changeQueue([
    ...queue,
    {
      id: ++lastId,
      title,
      message,
      buttons: buttons?.length ? buttons : [{ text: 'OK' }],
      cancelable: options?.cancelable ?? true,
    },
  ]);
};
