import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { pause } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { getActiveRole } from '@/core/account/session';
import { STORAGE_KEYS } from '@/core/session/config';
import { setCachedData } from '@/core/session/responseCache';
import { browserPush } from '@/platform/push.web';
import { store } from '@/platform/store';
import { SettingsScreen } from '../settings/SettingsScreen';
import { AdminProfileScreen, StaffProfileScreen, StaffProfileTab, TeacherProfileScreen } from './ProfileScreen';

const PROFILE = 'GET /auth/profile';
const refused = { success: false, message: 'Closed' };
const textsOf = () => screen.getAllByText(/./).map(({ children }) => children.join(''));

it.each`
  login        | Screen                  | answer       | lines
  ${'teacher'} | ${TeacherProfileScreen} | ${'given'}   | ${['UK', 'U Kyaw Zin Htet', 'Mathematics', 'Teacher ID: T-201']}
  ${'staff'}   | ${StaffProfileTab}      | ${'given'}   | ${['MT', 'Ma Thandar Win', 'Office', 'Staff ID: E-301']}
  ${'teacher'} | ${TeacherProfileScreen} | ${'refused'} | ${['UK', 'U Kyaw Zin Htet', 'Department', 'Teacher ID: N/A']}
  ${'admin'}   | ${AdminProfileScreen}   | ${'refused'} | ${['US', 'U Soe Moe Thu', 'Administrator', 'Settings']}
`('shows who is signed in as $login when the profile is $answer', async (example) => {
  const { login, Screen, answer, lines } = example;
  if (answer === 'refused') school.reply(PROFILE, 422, refused);
  await renderScreen(Screen, undefined, { as: login });
  await screen.findByText(lines[1]);
  expect(textsOf().slice(1, 5)).toEqual(lines);
  expect(alerts()).toEqual([]);
});

it('asks for nothing while the kept profile is fresh, and never shows that of somebody else', async () => {
  await signInAs('teacher');
  await setCachedData('teacher_profile', { id: '2', name: 'Kept Name' });
  await renderScreen(TeacherProfileScreen);
  await screen.findByText('Kept Name');
  expect(school.requestsTo(PROFILE)).toEqual([]);
  screen.unmount();

  // An older version did not write whose profile it is.
  const entry = { data: { id: 9, name: 'Somebody Else' }, timestamp: new Date().toISOString(), ttl_minutes: 30 };
  await store.setItem('@tavenor_cache_teacher_profile', JSON.stringify(entry));
  await renderScreen(TeacherProfileScreen);
  await screen.findByText('U Kyaw Zin Htet');
  expect(screen.queryByText('Somebody Else')).toBeNull();
});

it('knows without the server what the other screens have shown', async () => {
  await signInAs('teacher');
  await setCachedData('profile', { id: 2, name: 'U Kyaw Zin Htet', department: 'Mathematics' });
  school.reply(PROFILE, 422, refused);
  await renderScreen(TeacherProfileScreen);
  expect(await screen.findByText('Mathematics')).toBeVisible();
});

it('takes a teacher who is also in the office to the guardian side', async () => {
  await renderScreen(TeacherProfileScreen, undefined, { as: 'three' });
  await screen.findByText('Switch to Guardian Portal');
  press('Switch to Guardian Portal');
  press('Switch to Guardian Portal');
  await waitFor(() => expect(alerts()).toEqual([['Switch Role', 'Switch to Guardian role?']]));
  await act(async () => pressInAlert('Switch'));
  await waitFor(async () => expect(await getActiveRole()).toBe('guardian'));
  expect(alerts()).toHaveLength(1);
});

it('says so when there is no other side, and offers none in the tab of the office', async () => {
  await signInAs('three');
  const contexts = JSON.parse((await store.getItem(STORAGE_KEYS.CONTEXTS)) ?? '');
  await store.setItem(STORAGE_KEYS.CONTEXTS, JSON.stringify(contexts.slice(0, 2)));
  await renderScreen(StaffProfileScreen);
  await screen.findByText('Switch to Guardian Portal');
  press('Switch to Guardian Portal');
  const message = 'No other role available. You only have access to the Teacher role.';
  await waitFor(() => expect(alerts()).toEqual([['Error', message]]));
  expect(school.requestsTo('POST /auth/switch-context')).toEqual([]);
  screen.unmount();

  await renderScreen(StaffProfileTab);
  await pause();
  expect(screen.queryByText('Switch to Guardian Portal')).toBeNull();
});

it.each([
  ['teacher', TeacherProfileScreen, 'Failed to update notification settings'],
  ['guardian', SettingsScreen, 'Failed to enable notifications. Please check your permissions.'],
])('switches the messages of a %s off, and on again only if the phone allows them', async (login, Screen, refusal) => {
  browserPush.token = null;
  await renderScreen(Screen, undefined, { as: login });
  const notifications = await screen.findByLabelText('Notifications');
  const toggle = (isOn: boolean) => fireEvent(notifications, 'valueChange', isOn);
  toggle(false);
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', 'Push notifications disabled']));
  toggle(true);
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', refusal]));
  expect(notifications).toHaveProp('on', false);

  browserPush.token = 'a-phone';
  toggle(true);
  await waitFor(() =>
    expect(alerts().at(-1)?.[1]).toMatch(/enabled\nNotifications will return after your next sign-in/),
  );
  expect(notifications).toHaveProp('on', true);
});

it('signs out after a question, and stays as it was when that fails', async () => {
  await renderScreen(StaffProfileTab, undefined, { as: 'staff' });
  await screen.findByText('Ma Thandar Win');
  const remove = jest.spyOn(store, 'multiRemove').mockRejectedValue(new Error('The device is full'));
  const signOut = () => {
    press('Logout');
    fireEvent.press(screen.getAllByRole('button', { name: 'Logout' }).at(-1) as never);
  };
  signOut();
  await waitFor(() => expect(alerts()).toEqual([['Error', 'Failed to logout. Please try again.']]));
  expect(screen.getByText('Ma Thandar Win')).toBeVisible();

  remove.mockRestore();
  signOut();
  await waitFor(() => expect(screen.queryByText('Ma Thandar Win')).not.toBeOnTheScreen());
  const keys = await store.getAllKeys();
  expect(keys.filter((key) => key.startsWith('@tavenor_cache_'))).toEqual([]);
});
