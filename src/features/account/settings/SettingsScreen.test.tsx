import { act, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { pause } from '@tests/clock';
import { countEvents } from '@tests/countEvents';
import { press, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { profileAPI, switchContext } from '@/core/account/contexts';
import { getActiveRole, getAuthToken } from '@/core/account/session';
import { deliver, workAt } from '@/core/http/deliver';
import { onRoleSwitched } from '@/core/session/authEvents';
import { STORAGE_KEYS } from '@/core/session/config';
import type { ApiResponse } from '@/core/session/types';
import { store } from '@/platform/store';
import { SettingsScreen } from './SettingsScreen';

const PROFILE = 'GET /auth/profile';
const STUDENTS = 'GET /guardian/students';
const SWITCH = 'POST /auth/switch-role';
const refused = { success: false, message: 'Closed today' };
const switches = countEvents(onRoleSwitched);

const readChild = async () => JSON.parse((await store.getItem(STORAGE_KEYS.SELECTED_STUDENT)) ?? 'null');
const chosenChild = () => screen.getAllByRole('button', { name: /^Select /, selected: true });
const answer = (button: string) => act(async () => pressInAlert(button));

it('chooses the child for the whole app, and keeps the grade as the school writes it', async () => {
  await signInAs('guardian');
  await store.setItem(STORAGE_KEYS.SELECTED_STUDENT, JSON.stringify({ id: '1003', name: 'Su Myat Oo' }));
  await renderScreen(SettingsScreen);
  await screen.findByText('Grade 5 B • PGS-1035');
  expect(chosenChild()).toEqual([screen.getByRole('button', { name: 'Select Su Myat Oo' })]);

  press('Select Su Myat Aung');
  await waitFor(() => expect(alerts()).toEqual([['Success', 'Switch Student Su Myat Aung']]));
  expect(chosenChild()).toEqual([screen.getByRole('button', { name: 'Select Su Myat Aung' })]);
  expect(await readChild()).toEqual({
    id: 1035,
    name: 'Su Myat Aung',
    student_id: 'PGS-1035',
    grade: 'Grade 5',
    section: 'B',
    profile_image: '',
    relationship: 'parent',
    is_primary: 1,
  });
});

it('shows what was kept without asking again, also as an older version kept it', async () => {
  await signInAs('guardian');
  const keep = (key: string, data: unknown) =>
    store.setItem(
      `@tavenor_cache_${key}`,
      JSON.stringify({ data, timestamp: new Date().toISOString(), ttl_minutes: 30 }),
    );
  await keep('guardian_profile', { id: '1', name: 'Kept Name' });
  await keep('guardian_students', [{ id: 7, name: 'May', grade: 'Five A', rollNo: 'S-7', isSelected: true }]);
  await renderScreen(SettingsScreen);
  await screen.findByText('Kept Name');
  expect(screen.getByText('Five A • S-7')).toBeVisible();
  expect(school.requestsTo(PROFILE)).toEqual([]);
  press('Select May');
  await waitFor(async () => expect(await readChild()).toMatchObject({ grade: 'Five', section: 'A' }));
});

it('keeps the page when a later load fails', async () => {
  await renderScreen(SettingsScreen, undefined, { as: 'guardian' });
  await screen.findByText('Daw Khin Mar Aye');
  press('Select Su Myat Oo');
  await waitFor(() => expect(alerts()).toHaveLength(1));
  school.reply(PROFILE, 422, refused);
  school.reply(STUDENTS, 422, refused);
  press('Language');
  press('English');
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', 'Language changed to English']));
  await answer('OK');
  await waitFor(() => expect(school.requestsTo(PROFILE)).toHaveLength(2));
  await screen.findByText('Daw Khin Mar Aye');
  expect(chosenChild()).toEqual([screen.getByRole('button', { name: 'Select Su Myat Oo' })]);
});

it.each([
  ['refuses the profile', () => school.reply(PROFILE, 422, refused, 1), 'Closed today', true],
  ['says no', () => school.reply(PROFILE, 200, refused, 1), 'Login failed', true],
  ['does not answer', () => school.drop(PROFILE, 4), 'Network request failed', false],
])('offers to try again or to sign out when the server %s', async (_problem, prepare, title, isHintShown) => {
  prepare();
  await renderScreen(SettingsScreen, undefined, { as: 'guardian' });
  await screen.findByText(title);
  expect(screen.queryByText('Please login first') !== null).toBe(isHintShown);
  expect(screen.getByRole('button', { name: 'Logout' })).toBeVisible();
  press('Retry');
  expect(await screen.findByText('Daw Khin Mar Aye')).toBeVisible();
});

it('lets people sign out while the school takes its time, and shows the page when it answers', async () => {
  const release = school.hold(PROFILE);
  const { setTimeout } = globalThis;
  const clock = jest.spyOn(globalThis, 'setTimeout');
  clock.mockImplementation((work, delay) => setTimeout(work, delay === 15_000 ? 10 : delay));
  await renderScreen(SettingsScreen, undefined, { as: 'guardian' });
  expect(await screen.findByRole('button', { name: 'Logout' })).toBeVisible();
  expect(screen.queryByText('Please login first')).toBeNull();
  clock.mockRestore();
  release();
  expect(await screen.findByText('Daw Khin Mar Aye')).toBeVisible();
});

describe('a parent who also teaches', () => {
  beforeEach(async () => {
    await signInAs('both');
    await switchContext('m-5-parent', 'parent');
    await renderScreen(SettingsScreen);
    await screen.findByText('Switch to Teacher');
    press('Switch to Teacher');
    expect(alerts()).toEqual([['Switch Role', 'Switch to Teacher portal?']]);
  });

  it('becomes a teacher once all has arrived, and stays one without the app opening anew once more', async () => {
    const arrivals: (() => void)[] = [];
    const send = () => new Promise<ApiResponse>((resolve) => arrivals.push(() => resolve({ success: true })));
    void workAt('conversation/guardian/5020', async () => {
      for (const picture of [1, 2]) await deliver({ key: `picture ${picture}`, send, isDone: async () => true });
    });
    await answer('Switch');
    for (const count of [1, 2]) {
      await waitFor(() => expect(arrivals).toHaveLength(count));
      await pause();
      expect(school.requestsTo(SWITCH)).toEqual([]);
      arrivals.at(-1)?.();
    }
    await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', 'Switched to Teacher role successfully!']));
    expect(school.requestsTo(SWITCH).map(({ body }) => body)).toEqual([{ role: 'teacher' }]);
    const switchesSoFar = switches();
    await profileAPI.getProfile();
    expect([await getActiveRole(), switches()]).toEqual(['teacher', switchesSoFar]);

    // The old refresh token has to go on in the new role.
    school.expireTokens();
    await profileAPI.getProfile();
    expect([await getActiveRole(), switches()]).toEqual(['teacher', switchesSoFar]);
  });

  it.each([
    [422, refused, 'Closed today'],
    [200, { success: true, message: 'Done' }, 'Failed to switch role'],
    [200, { success: true, data: { token: 5, user: {} } }, 'Failed to switch role'],
    [200, { success: true, data: { token: 'new', user: [] } }, 'Failed to switch role'],
  ])('stays a parent after the answer %i %j', async (status, reply, message) => {
    school.reply(SWITCH, status, reply);
    await answer('Switch');
    await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', message]));
    expect([await getActiveRole(), await getAuthToken()]).toEqual(['guardian', 'access-1']);
  });
});
