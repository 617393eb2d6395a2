import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { signInAs } from '@tests/signInAs';
import { getOppositeContext, switchContext } from '@/core/account/contexts';
import { logout, saveUserSession } from '@/core/account/session';
import { emitLogin } from '@/core/session/authEvents';
import { PLAIN_KEYS } from '@/core/session/config';
import { handlePushNotificationOpen } from '@/notifications/pushRouting';
import { store } from '@/platform/store';
import { navigationRef } from '@/routing/navigationRef';
import { ThemeProvider } from '@/theme';
import { RootNavigator } from './RootNavigator';

/** Headers load the profile and what is unread: the app comes to rest after each step. */
const step = (action: () => unknown) =>
  act(async () => {
    await action();
    await new Promise((resolve) => setTimeout(resolve, 50));
  });
const start = async () => {
  render(
    <ThemeProvider>
      <RootNavigator />
    </ThemeProvider>,
  );
  await step(() => {});
};
const open = (...route: Parameters<typeof navigationRef.navigate>) => step(() => navigationRef.navigate(...route));
const press = (role: 'tab' | 'button', name: string) => step(() => fireEvent.press(screen.getByRole(role, { name })));
const openRoutes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);
const startChecks = () => school.requestsTo('POST /api/app/initial');

it.each([
  ['true', 200, { is_auth: true }, 'Splash'],
  ['false', 200, { is_auth: false }, 'PublicHome'],
  ['a text', 200, { is_auth: 'false' }, 'Splash'],
  ['nothing about it', 200, {}, 'Splash'],
  ['no object', 200, null, 'Splash'],
  ['an error', 500, { is_auth: false }, 'Splash'],
])('opens the right face when the start-up check answers %s', async (_answer, status, body, route) => {
  school.reply('POST /api/app/initial', status, body);
  await start();
  expect(navigationRef.getCurrentRoute()?.name).toBe(route);
  const [check] = startChecks();
  expect(check?.headers).not.toHaveProperty('authorization');
  expect(check?.body).toEqual({ current_version: expect.any(String), platform: 'android' });
});

it('opens the app without a check for whoever is signed in, until they sign out', async () => {
  await store.setItem(PLAIN_KEYS.ACCESS_TOKEN, 'of an earlier version');
  await start();
  expect(openRoutes()).toEqual(['MainTabs']);
  expect(startChecks()).toEqual([]);
  await step(logout);
  expect(openRoutes()).toEqual(['Splash']);
});

it('opens screens by name from the outside', async () => {
  await signInAs('teacher');
  await start();
  await open('MyClasses');
  await open('ClassDetail');
  await open('MyClasses');
  expect(openRoutes()).toEqual(['MainTabs', 'MyClasses']);

  const params = { activeTab: 'calendar' };
  await open('MainTabs', { screen: 'Announce', params });
  expect(openRoutes()).toEqual(['MainTabs']);
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'Announce', params });

  await open('Message');
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'Message' });

  const warn = jest.spyOn(console, 'error').mockImplementation();
  await open('NoSuchScreen');
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'Message' });
  warn.mockRestore();
});

it('opens another class above the one that is being marked, and returns to one that is open', async () => {
  await signInAs('staff');
  await start();
  for (const classId of ['12', '13', '14']) await open('StaffStudentAttendance', { classId });
  expect(openRoutes()).toEqual(['MainTabs', ...Array(3).fill('StaffStudentAttendance')]);
  await open('StaffStudentAttendance', { classId: 13 });
  expect(openRoutes()).toEqual(['MainTabs', ...Array(2).fill('StaffStudentAttendance')]);
});

it('gives the homework list the whole screen, inside the tab of guardians', async () => {
  await signInAs('guardian');
  await start();
  await press('tab', 'Academic');
  await press('button', 'Homework');
  expect(openRoutes()).toEqual(['MainTabs']);
  expect(screen.queryByRole('tab', { name: 'Academic' })).toBeNull();

  // A notification may lead away from it.
  await open('MainTabs', { screen: 'Announce' });
  expect(screen.getByRole('tab', { name: 'Announcements' })).toBeSelected();
  await open('GuardianHomework');
  expect(openRoutes()).toEqual(['MainTabs', 'GuardianHomework']);
});

it('leads staff back from their Academic menu, which lies above the tabs', async () => {
  await signInAs('staff');
  await start();
  await press('tab', 'Utilities');
  await press('button', 'Academic');
  expect(openRoutes()).toEqual(['MainTabs', 'StaffAcademic']);
  await press('button', 'Go back');
  expect(openRoutes()).toEqual(['MainTabs']);
});

it('begins anew with the tabs of the other role after a switch', async () => {
  await signInAs('both');
  const parent = await getOppositeContext();
  await start();
  await open('MyClasses');
  await step(() => switchContext(parent?.contextId ?? '', 'parent'));
  expect(openRoutes()).toEqual(['MainTabs']);
  await press('tab', 'Academic');
  expect(screen.getByRole('button', { name: 'Class Info' })).toBeVisible();
});

it('opens what a notification speaks of once a sign-in has switched to its membership', async () => {
  await start();
  await handlePushNotificationOpen({ type: 'leave', id: 1 });
  school.people.accounts.find(({ memberships }) => memberships.length > 1)?.memberships.reverse();
  const answer = school.hold('POST /auth/switch-context');
  const signingIn = saveUserSession(school.signIn('both@sample.school'), 'teacher');
  await step(emitLogin);
  expect(openRoutes()).toEqual(['Splash']);

  answer();
  await step(() => signingIn.then(emitLogin));
  expect(openRoutes()).toEqual(['MainTabs', 'LeaveRequest']);
  expect(school.requestsTo('POST /notifications/1/read')).toHaveLength(1);
});
