import { signInAs } from '@tests/signInAs';
import { logout } from '@/core/account/session';
import { push } from '@/platform/push';
import { browserPush } from '@/platform/push.web';
import { store } from '@/platform/store';
import { deleteFCMToken, disableNotifications, enableNotifications, getFCMToken, initializeFCM } from './pushService';

const storedToken = () => store.getItem('fcm_token');

beforeEach(() => {
  browserPush.token = 'first';
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('deletes the token at the next start when that failed while switching off', async () => {
  await signInAs('guardian');
  expect(await getFCMToken()).toBe('first');
  jest.spyOn(push, 'deleteToken').mockRejectedValueOnce(new Error('offline'));
  await disableNotifications();
  expect([await getFCMToken(), await storedToken()]).toEqual([null, 'first']);

  await initializeFCM();
  expect(await storedToken()).toBeNull();
  expect(browserPush.token).not.toBe('first');
  expect(await enableNotifications()).toBe(true);
  expect(await storedToken()).toBe(browserPush.token);
});

it('leaves the next person on the phone neither token nor notifications, even if the first cannot be deleted', async () => {
  await signInAs('guardian');
  await initializeFCM();
  await browserPush.receive({ data: { title: 'Homework' } });
  expect(browserPush.shown).toHaveLength(1);
  jest.spyOn(push, 'deleteToken').mockRejectedValueOnce(new Error('offline'));
  await logout();
  expect(browserPush.shown).toEqual([]);
  expect(await getFCMToken()).not.toBe('first');
});

it('gets another token after a build for another push project', async () => {
  await store.setItem('fcm_sender_id', 'an earlier project');
  expect(await getFCMToken()).not.toBe('first');
  expect(await getFCMToken()).toBe(browserPush.token);
});

it('finds no token where push is not permitted or not available', async () => {
  browserPush.isPermitted = false;
  expect(await enableNotifications()).toBe(false);
  browserPush.isPermitted = true;
  browserPush.token = null;
  expect(await enableNotifications()).toBe(false);
  expect(await storedToken()).toBeNull();
});

it('lets a sign-in go on after ten seconds when the push service does not answer, also soon after a sign-out', async () => {
  jest.useFakeTimers();
  for (const method of ['deleteToken', 'getToken'] as const) {
    jest.spyOn(push, method).mockReturnValue(new Promise<never>(() => {}));
  }
  await signInAs('guardian');
  void deleteFCMToken();
  const token = getFCMToken();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await token).toBeNull();
});
