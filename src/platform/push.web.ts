import type { LocalNotification, Push, PushMessage } from './pushTypes';

/** Where a page load finds the notification that it is launched from. */
const LAUNCH_KEY = 'tavenorPush.launch';

let handleMessage: Parameters<Push['onMessage']>[0] | undefined;
let handlePress: Parameters<Push['onPress']>[0] | undefined;
let lastToken = 0;

/**
 * A browser has no push service that reaches the app, so a script or a person at the console plays its part:
 *
 *     tavenorPush.receive({ data: { title: 'Homework', message: 'Page 12', type: 'homework' } })
 *     tavenorPush.press()
 */
export const browserPush = {
  /** The device's push token. Without one, the app finds push unavailable. */
  token: null as string | null,
  isPermitted: true,
  /** What stands on the phone's screen, the latest last. */
  shown: [] as LocalNotification[],

  /** Delivers a message to the app, open or hidden. While it is hidden, Android shows a notification part itself. */
  async receive(message: PushMessage, { inBackground = false } = {}) {
    const { notification, data } = message;
    if (inBackground && notification) {
      browserPush.shown.push({ title: notification.title ?? '', body: notification.body ?? '', data: data ?? {} });
    } else {
      await handleMessage?.(message);
    }
  },

  /** Presses a notification, the latest if none is given. */
  press(notification: Pick<LocalNotification, 'data'> | undefined = browserPush.shown.at(-1)) {
    if (notification) handlePress?.(notification);
  },

  /** Closes the app and launches it by a press on a notification. */
  launchFrom(notification: Pick<LocalNotification, 'data'>) {
    sessionStorage.setItem(LAUNCH_KEY, JSON.stringify(notification));
    location.reload();
  },
};

declare global {
  var tavenorPush: typeof browserPush | undefined;
}
globalThis.tavenorPush = browserPush;

export const push: Push = {
  getToken: async () => browserPush.token,
  async deleteToken() {
    if (browserPush.token) browserPush.token = `browser-${++lastToken}`;
  },
  onTokenRefresh() {},
  requestPermission: async () => browserPush.isPermitted,
  onMessage(handler) {
    handleMessage = handler;
  },
  onPress(handler) {
    handlePress = handler;
    const launch = globalThis.sessionStorage?.getItem(LAUNCH_KEY);
    if (!launch) return;
    sessionStorage.removeItem(LAUNCH_KEY);
    handler(JSON.parse(launch));
  },
  async ensureChannel() {},
  async show(notification) {
    const others = browserPush.shown.filter(({ id }) => !id || id !== notification.id);
    browserPush.shown = [...others, notification];
  },
  async clearShown() {
    browserPush.shown = [];
  },
};
