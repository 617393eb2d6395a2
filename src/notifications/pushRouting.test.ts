import { waitFor } from '@testing-library/react-native';
import { pause } from '@tests/clock';
import { signInAs } from '@tests/signInAs';
import { logout } from '@/core/account/session';
import { STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import { navigationRef } from '@/routing/navigationRef';
import { notificationAPI } from './notificationAPI';
import { handlePushNotificationOpen, processPendingNotificationNavigation } from './pushRouting';

let navigate: jest.SpyInstance;
let markAsRead: jest.SpyInstance;
let now = Date.now();
const ROUTES = ['MainTabs', 'GuardianHomework', 'TeacherHomework', 'AdminHomework', 'StudentLeaveRequests'];
const stand = (isReady: boolean, routeNames = ROUTES) => {
  const routes = [{ name: 'MainTabs', state: { routeNames: ['Announce'] } }];
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(isReady);
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue({ routeNames, routes } as never);
};

beforeEach(() => {
  navigate = jest.spyOn(navigationRef, 'navigate').mockReturnValue(undefined);
  now += 60_000;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  markAsRead = jest.spyOn(notificationAPI, 'markAsRead').mockResolvedValue({ success: true });
  stand(true);
});
afterEach(() => jest.restoreAllMocks());

it('opens the target of a launch once, though several signs of readiness come together', async () => {
  await signInAs('guardian');
  stand(false);
  await handlePushNotificationOpen({ type: 'homework', id: 42 });
  expect(navigate).not.toHaveBeenCalled();

  stand(true);
  await Promise.all([processPendingNotificationNavigation(), processPendingNotificationNavigation()]);
  await processPendingNotificationNavigation();
  await handlePushNotificationOpen({ type: 'homework', id: 42 });
  expect(navigate.mock.calls).toEqual([['GuardianHomework', undefined]]);
  expect(markAsRead.mock.calls).toEqual([['42']]);
});

it('counts a tap that two sources report within three seconds once', async () => {
  await signInAs('guardian');
  const tap = { type: 'homework', id: '42' };
  await Promise.all([handlePushNotificationOpen(tap), handlePushNotificationOpen({ ...tap, body: '' })]);
  now += 2999;
  await handlePushNotificationOpen(tap);
  expect(navigate).toHaveBeenCalledTimes(1);
  now += 1;
  await handlePushNotificationOpen(tap);
  expect(navigate).toHaveBeenCalledTimes(2);
});

it('keeps a tap until somebody is signed in and opens it for the role of that session', async () => {
  await handlePushNotificationOpen({ type: 'leave' });
  await signInAs('teacher');
  // The session is stored already, but the sign-in screens still stand.
  stand(true, ['Login']);
  await processPendingNotificationNavigation();
  expect(navigate).not.toHaveBeenCalled();

  stand(true);
  await processPendingNotificationNavigation();
  expect(navigate.mock.calls).toEqual([['StudentLeaveRequests', undefined]]);
});

it('opens the target again after the sign-in that an ended session asks for', async () => {
  await signInAs('teacher');
  school.endSessions();
  markAsRead.mockRestore();
  await handlePushNotificationOpen({ type: 'leave', id: 1 });
  await waitFor(async () => expect(await store.getAllKeys()).toContain('@tavenor_pending_push_navigation'));

  jest.spyOn(notificationAPI, 'markAsRead').mockResolvedValue({ success: true });
  await signInAs('teacher');
  await processPendingNotificationNavigation();
  expect(navigate.mock.calls).toEqual([
    ['StudentLeaveRequests', undefined],
    ['StudentLeaveRequests', undefined],
  ]);
});

it('forgets the tap when the user signs out before it is marked', async () => {
  await signInAs('teacher');
  markAsRead.mockRestore();
  const answer = school.hold('POST /notifications/1/read');
  await handlePushNotificationOpen({ type: 'leave', id: 1 });
  await waitFor(() => expect(school.requestsTo('POST /notifications/1/read')).toHaveLength(1));
  await logout();
  answer();
  await pause();
  expect(await store.getAllKeys()).not.toContain('@tavenor_pending_push_navigation');
});

it('opens the list of notifications where the role lacks the screen that a message names', async () => {
  await signInAs('teacher');
  for (const screen of ['Announce', 'Home', 'Exam']) await handlePushNotificationOpen({ screen });
  expect(navigate.mock.calls.map(([route]) => route)).toEqual([
    'MainTabs',
    'TeacherNotification',
    'TeacherNotification',
  ]);
});

it.each([
  ['the default role of the user', { default_role: 'assistant_teacher', roles: ['parent'] }, 'TeacherHomework'],
  ['the first role of the user', { roles: ['admin'] }, 'AdminHomework'],
  ['guardian', {}, 'GuardianHomework'],
])('takes %s when no role is active', async (_what, user, screen) => {
  await signInAs('admin');
  await store.removeItem(STORAGE_KEYS.ACTIVE_ROLE);
  await store.setItem(STORAGE_KEYS.USER_DATA, JSON.stringify(user));
  await handlePushNotificationOpen({ type: 'homework' });
  expect(navigate).toHaveBeenCalledWith(screen, undefined);
});
