/** A message as the push service delivers it. */
export type PushMessage = {
  /** Of notifications with the same id the phone shows the latest alone. */
  id?: string;
  notification?: { title?: string | null; body?: string | null; imageUrl?: string | null } | null;
  data?: Record<string, unknown> | null;
};

/** A notification on the phone's screen. A press hands its data back. */
export type LocalNotification = {
  id?: string;
  title: string;
  body: string;
  data: Record<string, unknown>;
  largeIcon?: string;
};

export type Push = {
  /** The address under which the push service reaches this device; null where there is no push service. */
  getToken(): Promise<string | null>;
  deleteToken(): Promise<void>;
  onTokenRefresh(listener: (token: string) => void): void;
  requestPermission(): Promise<boolean>;
  /** Hands over every message that the phone does not show by itself, whether the app is open, hidden or closed. */
  onMessage(handler: (message: PushMessage) => Promise<unknown>): void;
  /** Hands over every notification that is pressed, the one that launched the app too. */
  onPress(handler: (notification: Pick<LocalNotification, 'data'>) => void): void;
  /** Creates the channel if it is missing: loud, vibrating and readable on the lock screen. */
  ensureChannel(id: string, name: string): Promise<void>;
  show(notification: LocalNotification, channelId: string): Promise<void>;
  /** Takes everything that the app has shown off the phone's screen. */
  clearShown(): Promise<void>;
};
