import { getActiveRole, getAuthToken, getUserData } from '@/core/account/session';
import { onTokenExpired } from '@/core/session/authEvents';
import { normalizeAppSessionRole } from '@/core/session/roles';
import type { AppRole } from '@/core/session/types';
import { isRecent } from '@/dates/isRecent';
import type { LocalNotification } from '@/platform/pushTypes';
import { store } from '@/platform/store';
import { navigationRef } from '@/routing/navigationRef';
import { notificationAPI } from './notificationAPI';
import { noteRead } from './notificationBadges';
import {
  getNotificationId,
  type NavigationTarget,
  type NotificationPayload,
  openCentre,
  resolveNavigationTarget,
} from './notificationTargets';

const PENDING_KEY = '@tavenor_pending_push_navigation';
const REPEAT_MS = 3000;

let lastTap = { key: '', time: 0 };
let lastReplay = Promise.resolve();

function normalizePushData(data: unknown): NotificationPayload {
  const entries = data && typeof data === 'object' ? Object.entries(data) : [];
  const present = entries.filter(([, value]) => value !== undefined && value !== null && value !== '');
  return Object.fromEntries(present.map(([key, value]) => [key, String(value)]));
}

export const extractDataFromLocalNotification = ({ data }: Pick<LocalNotification, 'data'>) => normalizePushData(data);

/** For whoever opens the app anew, as a change of roles does: it begins with this. */
export const savePendingNavigation = (data: NotificationPayload) => store.setItem(PENDING_KEY, JSON.stringify(data));
const clearPendingNavigation = () => store.removeItem(PENDING_KEY);

async function loadPendingNavigation(): Promise<NotificationPayload | undefined> {
  const value = await store.getItem(PENDING_KEY);
  try {
    return value ? normalizePushData(JSON.parse(value)) : undefined;
  } catch {
    return undefined;
  }
}

/** A session is stored a moment before the signed-in screens stand, and the sign-in screens would swallow the tap. */
const isSignedInFaceReady = () =>
  navigationRef.isReady() && navigationRef.getRootState()?.routeNames.includes('MainTabs');

const canNavigate = async () => !!(await getAuthToken()) && isSignedInFaceReady();

async function getActiveUserRole(): Promise<AppRole> {
  const activeRole = await getActiveRole();
  if (activeRole) return activeRole;
  const user = await getUserData();
  return normalizeAppSessionRole(user?.default_role || user?.roles?.[0]) ?? 'guardian';
}

/** A message may name a screen that this role does not have. */
function isThere(target: NavigationTarget) {
  const { routeNames = [], routes = [] } = navigationRef.getRootState() ?? {};
  if (target.kind === 'stack') return routeNames.includes(target.screen);
  // Missing until the tabs stand.
  const tabNames = routes.find(({ name }) => name === 'MainTabs')?.state?.routeNames;
  return !tabNames || tabNames.includes(target.tab);
}

async function markAsReadSilently(notificationId: string, data: NotificationPayload) {
  // When the session turns out to have expired, the screen that the tap opened goes: the tap waits for the next sign-in.
  const stopWaiting = onTokenExpired(() => void savePendingNavigation(data).catch(() => {}));
  await notificationAPI.markAsRead(notificationId).then(noteRead, () => {});
  stopWaiting();
}

/** Opens what the data speaks of, or keeps them until somebody is signed in and the screens stand. */
async function openTarget(data: NotificationPayload) {
  if (!(await canNavigate())) return savePendingNavigation(data);
  const role = await getActiveUserRole();
  // A switch of roles may have taken the screens away meanwhile.
  if (!isSignedInFaceReady()) return savePendingNavigation(data);
  const notificationId = getNotificationId(data);
  const named = resolveNavigationTarget(role, data);
  const target = isThere(named) ? named : openCentre(role, notificationId);
  if (target.kind === 'tab') navigationRef.navigate('MainTabs', { screen: target.tab, params: target.params });
  else navigationRef.navigate(target.screen, target.params);

  if (notificationId) void markAsReadSilently(notificationId, data);
  await clearPendingNavigation();
}

const rememberTap = (data: NotificationPayload) => {
  lastTap = { key: JSON.stringify(data), time: Date.now() };
};

/** Follows the tap on a notification. Several sources may report one tap: only the first of them counts. */
export async function handlePushNotificationOpen(input: unknown): Promise<void> {
  const data = normalizePushData(input);
  if (JSON.stringify(data) === lastTap.key && isRecent(lastTap.time, REPEAT_MS)) return;
  rememberTap(data);
  await openTarget(data);
}

async function replayPendingNavigation() {
  const data = await loadPendingNavigation();
  // Left alone while it cannot be followed: a newer tap may be taking its place.
  if (!data || !(await canNavigate())) return;
  rememberTap(data);
  await openTarget(data);
}

/**
 * Follows a tap that had to wait. Several signs of readiness come together at a launch, so replays go one after the
 * other: the first that can follow the tap removes it.
 */
export function processPendingNotificationNavigation(): Promise<void> {
  lastReplay = lastReplay.then(replayPendingNavigation).catch(() => {});
  return lastReplay;
}
