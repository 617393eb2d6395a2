import { AppState } from 'react-native';
import { getAuthToken } from '@/core/account/session';
import { withinTime } from '@/core/http/withinTime';
import { onLogout } from '@/core/session/authEvents';
import { readBuildSettings } from '@/platform/buildSettings';
import { push } from '@/platform/push';
import { store } from '@/platform/store';
import { noteNews } from './notificationBadges';
import { displayPushNotification, ensureDefaultNotificationChannel } from './pushDisplay';
import { extractDataFromLocalNotification, handlePushNotificationOpen } from './pushRouting';

const TOKEN_KEY = 'fcm_token';
const SENDER_KEY = 'fcm_sender_id';
const SWITCH_KEY = 'notifications_enabled';

/** Where the push service is blocked it may not answer at all, and a sign-in waits for the token. */
const LONGEST_WAIT_MS = 10_000;

const ignoreFailure = () => {};

let isListening = false;
let lastDeletion = Promise.resolve();

/** Shows arriving messages and follows taps. The app's entry needs it early when the phone starts the app for a message. */
export function listenForPush() {
  if (isListening) return;
  isListening = true;
  push.onMessage(async (message) => {
    // Without a connection a sign-out cannot end the messages: the school goes on sending them.
    if (!(await getAuthToken())) return false;
    noteNews();
    return displayPushNotification(message);
  });
  push.onPress((notification) => {
    handlePushNotificationOpen(extractDataFromLocalNotification(notification)).catch(ignoreFailure);
  });
}

export const areNotificationsEnabled = async (): Promise<boolean> => {
  const value = await store.getItem(SWITCH_KEY).catch(() => null);
  return value !== 'false';
};

function deleteToken() {
  lastDeletion = lastDeletion
    .catch(ignoreFailure)
    .then(() => withinTime(push.deleteToken(), LONGEST_WAIT_MS))
    .then(() => store.removeItem(TOKEN_KEY));
  return lastDeletion;
}

/**
 * Ends all messages to this device, also those that it still shows. After a failure the token stays stored, and the next
 * look at the app tries again.
 */
export async function deleteFCMToken(): Promise<void> {
  await Promise.all([push.clearShown(), deleteToken()].map((work) => work.catch(ignoreFailure)));
}

/** A token belongs to one push project: a build for another project has to get its own. */
async function ensureFcmTokenMatchesCurrentFirebaseProject() {
  const senderId = String(readBuildSettings().FCM_SENDER_ID ?? '');
  const storedId = await store.getItem(SENDER_KEY);
  if (storedId && storedId !== senderId) {
    await withinTime(push.deleteToken(), LONGEST_WAIT_MS).catch(ignoreFailure);
    await store.removeItem(TOKEN_KEY);
  }
  await store.setItem(SENDER_KEY, senderId);
}

export const requestNotificationPermission = async (): Promise<boolean> => {
  try {
    return await push.requestPermission();
  } catch {
    return false;
  }
};

async function requestToken() {
  // The last user's messages still come to a token that could not be deleted: it is not handed to the next user.
  await lastDeletion.catch(deleteToken);
  await ensureFcmTokenMatchesCurrentFirebaseProject();
  return push.getToken();
}

/** The address for the school's messages; null while notifications are off, not allowed or not available. */
export async function getFCMToken(): Promise<string | null> {
  try {
    // Whoever is asked for the permission may take their time.
    if (!(await areNotificationsEnabled()) || !(await requestNotificationPermission())) return null;
    const token = await withinTime(requestToken(), LONGEST_WAIT_MS);
    if (token) await store.setItem(TOKEN_KEY, token);
    return token;
  } catch {
    return null;
  }
}

export async function enableNotifications(): Promise<boolean> {
  try {
    await store.setItem(SWITCH_KEY, 'true');
    return !!(await getFCMToken());
  } catch {
    return false;
  }
}

export async function disableNotifications(): Promise<void> {
  await store.setItem(SWITCH_KEY, 'false').catch(ignoreFailure);
  await deleteFCMToken();
}

/** Prepares the device for messages, once for each start of the app. */
export async function initializeFCM(): Promise<void> {
  try {
    listenForPush();
    // The next person on this phone must not read the last one's messages.
    onLogout(deleteFCMToken);
    push.onTokenRefresh((token) => void store.setItem(TOKEN_KEY, token).catch(ignoreFailure));
    await ensureDefaultNotificationChannel();
    const isWanted = (await areNotificationsEnabled()) && !!(await getAuthToken());
    // Left over from a deletion that failed when notifications were switched off or a session ended.
    if (!isWanted && (await store.getItem(TOKEN_KEY))) await deleteFCMToken();
    AppState.addEventListener('change', (state) => {
      if (state === 'active') lastDeletion.catch(deleteFCMToken);
    });
    await getFCMToken();
  } catch {
    // The app works without push messages.
  }
}
