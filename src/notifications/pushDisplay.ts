import { push } from '@/platform/push';
import type { PushMessage } from '@/platform/pushTypes';

const FCM_NOTIFICATION_CHANNEL_ID = 'default';
const FCM_DEFAULT_NOTIFICATION_TITLE = 'Tavenor';

/** What a message says, from wherever its sender wrote it; null when there is nothing to show. */
function extractPushNotificationContent({ notification, data }: PushMessage) {
  const title = notification?.title ?? data?.title ?? data?.notification_title;
  const body = notification?.body ?? data?.body ?? data?.message ?? data?.notification_body;
  if (!title && !body) return null;
  return { title: String(title ?? FCM_DEFAULT_NOTIFICATION_TITLE), body: String(body ?? '') };
}

/**
 * Android never changes what the user has set for a channel, and deleting one takes its notifications off the screen:
 * so an existing channel is left standing.
 */
export const ensureDefaultNotificationChannel = () =>
  push.ensureChannel(FCM_NOTIFICATION_CHANNEL_ID, 'Default Channel');

/** Shows a message on the phone's screen; false when it has nothing to show. */
export async function displayPushNotification(message: PushMessage): Promise<boolean> {
  const content = extractPushNotificationContent(message);
  if (!content) return false;
  await ensureDefaultNotificationChannel();
  await push.show(
    { id: message.id, ...content, data: message.data ?? {}, largeIcon: message.notification?.imageUrl ?? undefined },
    FCM_NOTIFICATION_CHANNEL_ID,
  );
  return true;
}
