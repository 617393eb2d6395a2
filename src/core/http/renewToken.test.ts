import { waitFor } from '@testing-library/react-native';
import { store } from '@/platform/store';
import { switchContext } from '../account/contexts';
import { getActiveRole, getAuthToken, logout, saveUserSession } from '../account/session';
import { onLogout, onRoleSwitched } from '../session/authEvents';
import { PLAIN_KEYS, STORAGE_KEYS } from '../session/config';
import { client, mainClient } from './client';

const REFRESH = 'POST /auth/refresh';
const SWITCH = 'POST /auth/switch-context';
const PARENT = 'm-5-parent';
const TOKEN_KEYS = [STORAGE_KEYS.AUTH_TOKEN, STORAGE_KEYS.REFRESH_TOKEN, PLAIN_KEYS.ACCESS_TOKEN];

const events: string[] = [];
const stopListening = [onLogout(() => events.push('logout')), onRoleSwitched(() => events.push('role_switched'))];
afterAll(() => {
  for (const stop of stopListening) stop();
});

const signIn = async () => {
  await saveUserSession(school.signIn('both@sample.school'), 'teacher');
  events.length = 0;
};
beforeEach(signIn);

const statusOf = (request: Promise<{ status: number }>) =>
  request.then(
    ({ status }) => status,
    (error) => error.response?.status ?? 'no answer',
  );

const refreshRequested = () => waitFor(() => expect(school.requestsTo(REFRESH)).toHaveLength(1));
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 5));

describe('an expired token', () => {
  beforeEach(() => school.expireTokens());

  it('is renewed once for all requests, also for those that start meanwhile', async () => {
    const [answerRefresh, refuseLater] = [school.hold(REFRESH), school.hold('GET /events')];
    const early = [client.get('/auth/contexts'), client.get('auth/profile')].map(statusOf);
    const refusedLater = statusOf(client.get('/events'));
    await refreshRequested();
    const late = statusOf(client.post('/auth/switch-context', { context_id: PARENT }));
    answerRefresh();
    expect(await Promise.all([...early, late])).toEqual([200, 200, 200]);
    refuseLater();
    expect(await refusedLater).toBe(404);

    const [refresh, ...others] = school.requestsTo(REFRESH);
    expect([refresh?.body, others]).toEqual([{ refresh_token: 'refresh-1' }, []]);
    expect(refresh?.headers).not.toHaveProperty('authorization');
    expect(school.requestsTo(SWITCH).map(({ headers }) => headers.authorization)).toEqual(['Bearer access-2']);
  });

  it.each([
    ['success: false', 200, { success: false }],
    ['an answer without a token', 200, { success: true }],
    ['an error', 422, {}],
  ])('ends the session when the server refuses to renew it by %s', async (_answer, status, body) => {
    school.reply(REFRESH, status, body);
    expect(await Promise.all([client.get('/auth/contexts'), client.get('/auth/contexts')].map(statusOf))).toEqual([
      'no answer',
      'no answer',
    ]);
    expect([await getAuthToken(), await store.getItem(STORAGE_KEYS.API_BASE_URL), events]).toEqual([
      null,
      null,
      ['logout'],
    ]);

    await signIn();
    expect(await statusOf(client.get('/auth/contexts'))).toBe(200);
  });

  it.each([
    ['a lost connection', 0, {}],
    ['a crash', 500, { success: false }],
    ['a busy server', 429, {}],
    ['a web page', 200, '<html></html>'],
  ])('survives %s', async (_trouble, status, body) => {
    if (status) school.reply(REFRESH, status, body, 1);
    else school.drop(REFRESH, 1);
    expect(await statusOf(client.get('/auth/contexts'))).not.toBe(200);
    expect(events).toEqual([]);
    expect(await statusOf(client.get('/auth/contexts'))).toBe(200);
    // What went wrong until then must not count for the next time.
    expect(await store.getItem(STORAGE_KEYS.FAILED_RENEWALS)).toBeNull();
  });

  it.each([
    { access_token: 'renewed', refresh_token: 'next' },
    { tokens: { access_token: 'renewed', refresh_token: 'next' } },
  ])('is renewed by %j', async (data) => {
    school.answer(REFRESH, data);
    await statusOf(client.get('/auth/contexts'));
    expect(Object.values(await store.multiGet(TOKEN_KEYS))).toEqual(['renewed', 'next', null]);
  });

  it.each([
    [20, 'crashes', 500, false],
    [600, 'crashes', 500, true],
    [600, 'is slow', 504, false],
    [600, 'is busy', 503, false],
    [600, 'lies behind the page of a network', 200, false],
  ])(
    'after %i minutes in which the school %s (%i), another sign-in is asked for: %s',
    async (last, _trouble, status, isAsked) => {
      school.reply(REFRESH, status, '<html></html>');
      const clock = jest.spyOn(Date, 'now');
      const begin = Date.now();
      for (const minutes of [0, 1, 2, 3, 4, 4.5, last]) {
        expect(events).toEqual([]);
        clock.mockReturnValue(begin + minutes * 60_000);
        await statusOf(client.get('/auth/contexts'));
      }
      expect(events).toEqual(isAsked ? ['logout'] : []);
      clock.mockRestore();
    },
  );

  it.each([
    ['here', logout, ['logout']],
    ['in another window', async () => store.multiRemove([...(await store.getAllKeys()), ...TOKEN_KEYS]), []],
  ])('is not renewed for somebody who signs out %s meanwhile', async (_where, signOut, expectedEvents) => {
    const answerRefresh = school.hold(REFRESH);
    const refused = statusOf(client.get('/auth/contexts'));
    await refreshRequested();
    const waiting = statusOf(client.get('/guardian/students'));
    await aMoment();
    await signOut();
    answerRefresh();
    expect([await refused, await waiting, await getAuthToken(), events]).toEqual([
      'no answer',
      'no answer',
      null,
      expectedEvents,
    ]);
    expect(school.requests.filter(({ method }) => method === 'GET')).toHaveLength(1);
  });

  it('does not hold up whoever signs in after that', async () => {
    const answerRefresh = school.hold(REFRESH);
    const refused = statusOf(client.get('/auth/contexts'));
    await refreshRequested();
    await logout();
    await signIn();
    expect(await statusOf(client.get('/auth/contexts'))).toBe(200);
    answerRefresh();
    expect(await refused).toBe('no answer');
    expect([await getAuthToken(), events]).toEqual(['access-2', []]);
  });

  it('leaves a sign-in alone that is on its way when it ends', async () => {
    const [answerRefresh, answerLogin] = [school.hold(REFRESH), school.hold('POST /auth/login')];
    const refused = statusOf(client.get('/auth/contexts'));
    await refreshRequested();
    await logout();
    const signingIn = statusOf(mainClient.post('/auth/login', { login: 'both@sample.school', password: 'wrong' }));
    await waitFor(() => expect(school.requestsTo('POST /auth/login')).toHaveLength(1));
    answerRefresh();
    await refused;
    answerLogin();
    expect(await signingIn).toBe(401);
  });

  it.each(['tokens only', 'the standing default membership', 'that and then nothing'])(
    'leaves the user in the chosen membership when the server answers %s',
    async (answer) => {
      await switchContext(PARENT, 'parent').then(() => school.expireTokens());
      if (answer !== 'tokens only') {
        const session = school.signIn('both@sample.school');
        const contexts = [{ membership_id: 'elsewhere', role: 'parent' }, ...session.contexts];
        school.answer(REFRESH, { ...session, contexts });
      }
      if (answer === 'that and then nothing') school.drop(SWITCH, 1);
      events.length = 0;
      expect(await statusOf(client.get('/guardian/students'))).toBe(200);
      const membership = await store.getItem(STORAGE_KEYS.DEFAULT_CONTEXT_ID);
      expect([await getActiveRole(), membership, events]).toEqual(['guardian', PARENT, []]);
      expect(school.requestsTo(SWITCH).at(-1)?.body).toEqual({ context_id: PARENT, role: 'parent' });
    },
  );

  it('moves a user on who has lost the role', async () => {
    const { contexts, ...session } = school.signIn('both@sample.school');
    const parent = { contexts: contexts.slice(1), user: { roles: ['parent'] }, user_type: 'parent' };
    school.answer(REFRESH, { ...session, ...parent, default_context_id: PARENT });
    await client.get('/auth/contexts');
    expect([await getActiveRole(), events]).toEqual(['guardian', ['role_switched']]);
  });
});

it('hands a refused temporary token to the caller and keeps the way to the school', async () => {
  await logout();
  await store.setItem(STORAGE_KEYS.API_BASE_URL, 'http://api.sample.school/api/v1');
  await store.setItem(STORAGE_KEYS.TEMP_AUTH_TOKEN, 'temporary');
  events.length = 0;
  expect(await statusOf(client.post('/auth/change-password', {}))).toBe(401);
  expect(school.requestsTo('POST /auth/change-password')).toHaveLength(1);
  expect([await store.getItem(STORAGE_KEYS.API_BASE_URL), events]).toEqual(['http://api.sample.school/api/v1', []]);
});
