import { waitFor } from '@testing-library/react-native';
import { countEvents } from '@tests/countEvents';
import { signInAs } from '@tests/signInAs';
import { store } from '@/platform/store';
import { client } from '../http/client';
import { createPlainClient } from '../http/plainClient';
import { onRoleSwitched } from '../session/authEvents';
import { STORAGE_KEYS } from '../session/config';
import type { AppRole, MembershipContext } from '../session/types';
import {
  ensureContextMatchesSessionRole,
  getActiveContext,
  getOppositeContext,
  resolveTargetContext,
  switchContext,
} from './contexts';
import { getActiveRole, getAuthToken, logout } from './session';

const SWITCH = 'POST /auth/switch-context';
const PARENT = 'm-5-parent';

/** A teacher who is also a parent, working as a teacher. */
beforeEach(() => signInAs('both'));
const switches = countEvents(onRoleSwitched);

const contextsOf = (...roles: string[]): MembershipContext[] =>
  roles.map((role, index) => ({ membership_id: index + 1, role }));

it.each<[AppRole, string[], Parameters<typeof resolveTargetContext>[2], number | undefined]>([
  ['guardian', ['teacher', 'parent'], {}, 2],
  ['staff', ['hr', 'finance'], {}, 1],
  ['staff', ['hr', 'finance'], { defaultContextId: '2' }, 2],
  ['staff', ['hr', 'finance'], { preferredApiRole: ' finance ' }, 2],
  ['teacher', ['teacher', 'parent'], { defaultContextId: 2 }, 1],
  ['teacher', ['teacher', 'parent'], { defaultContextId: 2, preferredApiRole: 'parent' }, 2],
  ['admin', ['teacher', 'parent'], {}, undefined],
])('finds the membership of a %s among %j with %j', (role, roles, preference, expected) => {
  expect(resolveTargetContext(contextsOf(...roles), role, preference)?.membership_id).toBe(expected);
});

it('finds the other membership: another role first, else the same role elsewhere', async () => {
  expect(await getOppositeContext()).toEqual({ contextId: PARENT, role: 'parent' });
  await store.setItem(STORAGE_KEYS.CONTEXTS, JSON.stringify(contextsOf('teacher', 'teacher')));
  await store.setItem(STORAGE_KEYS.DEFAULT_CONTEXT_ID, '1');
  expect(await getOppositeContext()).toEqual({ contextId: 2, role: 'teacher' });
});

it.each`
  server                                | status | reply
  ${'answers without a token'}          | ${0}   | ${{}}
  ${'tells nothing about the switch'}   | ${200} | ${{ success: true }}
  ${'knows only roles'}                 | ${404} | ${{}}
  ${'renews the token'}                 | ${200} | ${{ success: true, data: { access_token: 'new' } }}
  ${'still names its standing default'} | ${200} | ${{ success: true, data: { token: 'new', default_context_id: 'm-5-teacher', user_type: 'teacher' } }}
`('switches once and for good when the server $server', async ({ status, reply }) => {
  if (status) school.reply(SWITCH, status, reply);
  school.reply('POST /auth/switch-role', 200, { success: true });
  expect(await switchContext(PARENT, 'parent')).not.toBeNull();
  await ensureContextMatchesSessionRole('guardian');

  expect(school.requestsTo(SWITCH).map(({ body }) => body)).toEqual([{ context_id: PARENT, role: 'parent' }]);
  expect([await getActiveRole(), (await getActiveContext())?.membership_id, switches()]).toEqual([
    'guardian',
    PARENT,
    1,
  ]);
  expect(await getAuthToken()).toBe(reply.data ? 'new' : 'access-1');
});

it.each(['GET /auth/contexts', 'GET /auth/switch-context'])(
  'does not wait for a second answer to %s, which does not matter',
  async (question) => {
    school.reply(question, 503, {});
    expect(await switchContext(PARENT, 'parent')).not.toBeNull();
    expect(school.requestsTo(question)).toHaveLength(1);
  },
);

it('changes nothing when the switch is refused', async () => {
  school.reply(SWITCH, 422, { success: false });
  expect(await switchContext(PARENT, 'parent')).toBeNull();
  expect([await getActiveRole(), (await getActiveContext())?.role, switches()]).toEqual(['teacher', 'teacher', 0]);
});

it('goes on in the old role after a lost answer, though the server may have switched', async () => {
  const http = await createPlainClient(await getAuthToken());
  await http.post('auth/switch-context', { context_id: PARENT, role: 'parent' });
  school.drop(SWITCH, 1);
  expect(await switchContext(PARENT, 'parent', http)).toBeNull();
  expect((await client.get('/teacher/attendance/daily')).status).toBe(200);
  expect([await getActiveRole(), switches()]).toEqual(['teacher', 0]);
});

it('gives up where the school is slow, and does not switch after all when it answers', async () => {
  jest.useFakeTimers();
  const answer = school.hold(SWITCH);
  const switching = switchContext(PARENT, 'parent');
  await jest.advanceTimersByTimeAsync(25_000);
  expect(await switching).toBeNull();
  answer();
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect([school.requestsTo(SWITCH).length, await getActiveRole(), switches()]).toEqual([1, 'teacher', 0]);
});

it.each([{}, { token: 'new' }])('does not sign a user back in who has signed out during the switch', async (data) => {
  school.answer(SWITCH, data);
  const answer = school.hold(SWITCH);
  const switching = switchContext(PARENT, 'parent');
  await waitFor(() => expect(school.requestsTo(SWITCH)).toHaveLength(1));
  await logout();
  answer();
  expect(await switching).toBeNull();
  expect(await store.getAllKeys()).toEqual([]);
  expect(await getAuthToken()).toBeNull();
});

it('takes nobody back to the role that they have just left for what is still asked in it', async () => {
  await switchContext(PARENT, 'parent');
  await expect(client.get('/teacher/homework')).rejects.toThrow();
  expect(await getActiveRole()).toBe('guardian');
});
