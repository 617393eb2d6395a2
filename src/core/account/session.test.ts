import { store } from '@/platform/store';
import { onLogout } from '../session/authEvents';
import { PLAIN_KEYS, STORAGE_KEYS } from '../session/config';
import { setCachedData } from '../session/responseCache';
import type { AppRole, SelectedStudent, UserSession } from '../session/types';
import { coalesceSessionRole, getActiveRole, getAuthToken, getUserData, logout, saveUserSession } from './session';

const aChild = (id: number | string, isPrimary = false): SelectedStudent => ({
  id,
  name: `Child ${id}`,
  is_primary: isPrimary ? 1 : 0,
});
const aSession = (more: UserSession = {}): UserSession => ({ token: 'token', refresh_token: 'refresh', ...more });
const aUser = (id: number, students?: SelectedStudent[]) => ({ id, name: `User ${id}`, students });

const storedChild = async () => JSON.parse((await store.getItem(STORAGE_KEYS.SELECTED_STUDENT)) ?? 'null')?.id;

it.each<[AppRole, string[]]>([
  ['guardian', ['access_token', 'user_data', 'selected_student']],
  ['teacher', ['@tavenor_user_data']],
  ['admin', ['@tavenor_user_data']],
  ['staff', ['user_data', 'selected_student']],
])('leaves only the keys of a %s session', async (role, expected) => {
  const keys = ['access_token', 'user_data', 'selected_student', '@tavenor_user_data'];
  await store.multiSet(keys.map((key) => [key, '{"id":"old"}']));
  await saveUserSession(aSession({ user: aUser(1, [aChild(1), aChild(2, true)]) }), role);
  const stored = await store.multiGet(keys);
  expect(keys.filter((key) => stored[key])).toEqual(expect.arrayContaining(expected));
  expect(keys.filter((key) => stored[key])).toHaveLength(expected.length);
  expect([await getActiveRole(), (await getUserData())?.id]).toEqual([role, 1]);
});

it.each([
  ['https://a.school/api/v1', 'https://a.school/api/v1/'],
  ['https://a.school/api/v1/v1//', 'https://a.school/api/v1/'],
  [undefined, 'https://before.school/'],
])('stores the school address %s as %s', async (url, expected) => {
  await store.setItem(STORAGE_KEYS.API_BASE_URL, 'https://before.school/');
  await saveUserSession(aSession({ api_endpoints: { base_url: url } }), 'teacher');
  expect(await store.getItem(STORAGE_KEYS.API_BASE_URL)).toBe(expected);
});

it.each([
  ['null', null, 'guardian'],
  ['an empty object', {}, 'guardian'],
  ['an object of rows', { 1: { membership_id: 7, role: 'Teacher' } }, 'teacher'],
])('takes a session whose lists the server sends as %s', async (_what, list, role) => {
  const odd = { user: { ...aUser(1), roles: list, students: list }, contexts: list } as unknown as UserSession;
  expect(await coalesceSessionRole('guardian', aSession(odd))).toBe(role);
  await saveUserSession(aSession(odd), 'guardian');
  expect(await getUserData()).toMatchObject({ name: 'User 1' });
});

it('finds nobody else when the device has lost the tokens of the last session', async () => {
  await saveUserSession(aSession({ user: aUser(1) }), 'teacher');
  await store.multiRemove([STORAGE_KEYS.AUTH_TOKEN, STORAGE_KEYS.REFRESH_TOKEN]);
  await saveUserSession(aSession(), 'staff');
  expect(await getUserData()).toBeNull();
});

it('opens with the role of the membership that it chooses, also when the school does not switch to that', async () => {
  school.reply('POST /auth/switch-context', 422, {});
  const session = { ...school.signIn('both@sample.school'), default_context_id: 'm-5-parent' };
  await saveUserSession(session, 'admin');
  expect(await getActiveRole()).toBe('teacher');
});

it('refuses a session without a token before writing anything', async () => {
  await expect(saveUserSession({ user: aUser(1) }, 'teacher')).rejects.toThrow('Token not found in response');
  expect(await getUserData()).toBeNull();
});

describe('the chosen child', () => {
  const family = aSession({ user: aUser(1, [aChild(1, true), aChild(2)]) });

  it('stays chosen when the session is saved again', async () => {
    await saveUserSession(family, 'guardian');
    expect(await storedChild()).toBe(1);
    await store.setItem(STORAGE_KEYS.SELECTED_STUDENT, JSON.stringify(aChild('2')));
    await saveUserSession(family, 'guardian');
    expect(await storedChild()).toBe('2');
  });

  it('is not handed to the next guardian after a session that expired', async () => {
    await saveUserSession(family, 'guardian');
    await store.multiRemove([STORAGE_KEYS.AUTH_TOKEN, PLAIN_KEYS.ACCESS_TOKEN]);
    await saveUserSession(aSession({ user: aUser(9, [aChild(8)]) }), 'guardian');
    expect(await storedChild()).toBeUndefined();
  });
});

it('keeps the user when a reply names none, also under another role', async () => {
  await saveUserSession(aSession({ user: aUser(1) }), 'staff');
  for (const role of ['staff', 'teacher', 'guardian'] as const) {
    await saveUserSession(aSession(), role);
    expect(await getUserData()).toMatchObject({ name: 'User 1' });
  }
});

it('raises the role of a sign-in to the highest that it finds', async () => {
  const teacher = aSession({ contexts: [{ membership_id: 1, role: 'teacher' }] });
  expect(await coalesceSessionRole('guardian', teacher)).toBe('teacher');
  await store.setItem(STORAGE_KEYS.ACTIVE_ROLE, 'admin');
  expect(await coalesceSessionRole('guardian', teacher)).toBe('admin');
});

it('removes everything of the session on sign-out and nothing else', async () => {
  const lasting = ['app_language', 'app_theme', STORAGE_KEYS.REMEMBER_ME, STORAGE_KEYS.PUBLIC_FAVORITE_SCHOOLS].sort();
  await store.multiSet(lasting.map((key) => [key, 'kept']));
  await saveUserSession(school.signIn('both@sample.school'), 'teacher');
  await setCachedData('profile', { id: 5 });
  const listener = jest.fn();
  const unsubscribe = onLogout(listener);

  await logout();
  unsubscribe();
  expect([...(await store.getAllKeys())].sort()).toEqual(lasting);
  expect(await getAuthToken()).toBeNull();
  expect(listener).toHaveBeenCalledTimes(1);
});
