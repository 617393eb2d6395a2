import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { Platform } from 'react-native';
import type { Push, PushMessage } from './pushTypes';

const MESSAGE_TASK = 'push-message';
/** Older versions of Android let every app show notifications without asking. */
const mustAskPermission = () => Number(Platform.Version) >= 33;

/** What Android adds to the sender's data when it shows a notification itself; a sender cannot use these names. */
const isDeliveryDetail = (key: string) => /^(google|gcm)\.|^(from|message_type|collapse_key)$/.test(key);

function toPushMessage({ messageId, notification, data }: Notifications.FirebaseRemoteMessage): PushMessage {
  // The library adds a copy of the body under a name of its own.
  const { dataString: _copy, ...ownData } = data;
  return { id: ownData.tag ?? messageId ?? undefined, notification, data: ownData };
}

export const push: Push = {
  getToken: async () => (await Notifications.getDevicePushTokenAsync()).data,
  deleteToken: () => Notifications.unregisterForNotificationsAsync(),
  onTokenRefresh: (listener) => void Notifications.addPushTokenListener(({ data }) => listener(data)),

  requestPermission: async () => !mustAskPermission() || (await Notifications.requestPermissionsAsync()).granted,

  onMessage(handler) {
    Notifications.setNotificationHandler({
      // While the app is open the library asks about messages and about what `show` gives it. Only the latter appears.
      handleNotification: async ({ request: { trigger } }) => {
        const isMessage = trigger !== null && 'type' in trigger && trigger.type === 'push';
        return {
          shouldShowBanner: !isMessage,
          shouldShowList: !isMessage,
          shouldPlaySound: !isMessage,
          shouldSetBadge: false,
        };
      },
    });
    // The task gets each message once, wherever the app is. Android keeps to itself what it shows while the app is hidden.
    defineTask<Notifications.FirebaseRemoteMessage>(MESSAGE_TASK, async ({ data }) => {
      await handler(toPushMessage(data));
    });
    // A build without a push service has nothing to register with.
    Notifications.registerTaskAsync(MESSAGE_TASK).catch(() => {});
  },

  onPress(handler) {
    const take = (response: Notifications.NotificationResponse | null) => {
      if (!response) return;
      Notifications.clearLastNotificationResponse();
      const data = Object.entries(response.notification.request.content.data ?? {});
      handler({ data: Object.fromEntries(data.filter(([key]) => !isDeliveryDetail(key))) });
    };
    Notifications.addNotificationResponseReceivedListener(take);
    take(Notifications.getLastNotificationResponse());
  },

  async ensureChannel(id, name) {
    await Notifications.setNotificationChannelAsync(id, {
      name,
      importance: Notifications.AndroidImportance.HIGH,
      lockscreenVisibility: Notifications.AndroidNotificationVisibility.PUBLIC,
      enableVibrate: true,
    });
  },

  /** The library draws no large icon on the app's own notifications. */
  async show({ id, title, body, data }, channelId) {
    // While the app is hidden the library shows some messages itself, under the same id. What it shows right stays,
    // so that the phone rings once; anything else is replaced.
    const presented = await Notifications.getPresentedNotificationsAsync();
    const shown = presented.find(({ request }) => request.identifier === id)?.request.content;
    if (shown?.title === title && shown.body === body) return;
    await Notifications.scheduleNotificationAsync({
      identifier: id,
      content: { title, body, data, priority: Notifications.AndroidNotificationPriority.HIGH },
      trigger: { channelId },
    });
  },

  clearShown: () => Notifications.dismissAllNotificationsAsync(),
};
