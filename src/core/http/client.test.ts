import { createSchool } from '@school/createSchool';
import { setToday } from '@tests/clock';
import { todayKey } from '@/dates/calendar';
import { store } from '@/platform/store';
import { STORAGE_KEYS } from '../session/config';
import { markSessionEnded } from '../session/rememberSession';
import { client, mainClient } from './client';

const form = () => {
  const body = new FormData();
  body.append('reason', 'Fever');
  return body;
};

/** Answers arrive over real turns of the event loop while the clock stands still. */
async function wait(ms: number) {
  const settle = async () => {
    for (let turn = 0; turn < 20; turn += 1) await new Promise((resolve) => setImmediate(resolve));
  };
  await settle();
  if (ms) jest.advanceTimersByTime(ms);
  await settle();
}

beforeEach(() => store.setItem(STORAGE_KEYS.AUTH_TOKEN, 'lasting'));

it.each([
  { phone: 'a day behind', now: new Date(2027, 2, 9, 22, 10) },
  { phone: 'years ahead', now: new Date(2030, 0, 1) },
  { phone: 'right', now: new Date(2027, 2, 10, 8, 7) },
  {
    phone: 'right, and the server takes local time for UTC',
    now: new Date(2027, 2, 10, 18),
    told: new Date(2027, 2, 11, 0, 32),
  },
])('learns the day from the school when the clock of the phone is $phone', async ({ now, told }) => {
  setToday(now);
  globalThis.school = createSchool({ now: () => told ?? new Date(2027, 2, 10, 8, 10) });
  school.answer('GET /lists', []);
  await client.get('/lists');
  expect(todayKey()).toBe('2027-03-10');
  jest.useRealTimers();
});

it('goes on trusting the clock of a phone that has slept over an answer', async () => {
  const evening = new Date(2027, 2, 9, 22);
  setToday(evening);
  globalThis.school = createSchool({ now: () => evening });
  school.answer('GET /lists', []);
  const release = school.hold('GET /lists');
  const answer = client.get('/lists');
  await wait(0);
  jest.setSystemTime(new Date(2027, 2, 10, 8));
  release();
  await answer;
  expect(todayKey()).toBe('2027-03-10');
  jest.useRealTimers();
});

it('learns no day from an answer that the phone has kept since yesterday', async () => {
  setToday(new Date(2027, 2, 12, 8));
  let schoolTime = new Date(2027, 2, 12, 8);
  globalThis.school = createSchool({ now: () => schoolTime });
  school.answer('GET /lists', []);
  await client.get('/lists');
  schoolTime = new Date(2027, 2, 11, 20);
  await client.get('/lists');
  expect(todayKey()).toBe('2027-03-12');
  jest.useRealTimers();
});

describe('sending again', () => {
  beforeEach(() => {
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  });
  afterEach(() => jest.useRealTimers());

  it('waits 1, 2 and 3 seconds between the sends, then gives up', async () => {
    school.reply('GET /lists', 503, { message: 'Busy' });
    const failure = client.get('/lists').catch((error) => error.response.status);
    const sends: number[] = [];
    for (const ms of [0, 999, 1, 1999, 1, 2999, 1, 60_000]) {
      await wait(ms);
      sends.push(school.requestsTo('GET /lists').length);
    }
    expect(sends).toEqual([1, 1, 2, 2, 3, 3, 4, 4]);
    expect(await failure).toBe(503);
  });

  it('sends one of many again for a minute when a server counts them', async () => {
    school.reply('POST /marks', 429, {}, 10);
    const outcome = client.post('/marks', {}, { waitsForRoom: true }).catch(() => undefined);
    for (let seconds = 0; seconds <= 10; seconds += 1) await wait(seconds * 1000);
    await outcome;
    expect(school.requestsTo('POST /marks')).toHaveLength(11);
  });

  it('ends with the session that the request was made in', async () => {
    school.reply('GET /lists', 503, {});
    const outcome = client.get('/lists').catch(() => undefined);
    await wait(500);
    markSessionEnded();
    await wait(500);
    await outcome;
    expect(school.requestsTo('GET /lists')).toHaveLength(1);
  });

  const LOST = 0;
  it.each`
    what                        | method    | status  | options                   | body             | sends
    ${'a lost GET'}             | ${'GET'}  | ${LOST} | ${{}}                     | ${undefined}     | ${2}
    ${'a missing record'}       | ${'GET'}  | ${404}  | ${{}}                     | ${undefined}     | ${1}
    ${'a payment put off'}      | ${'POST'} | ${429}  | ${{}}                     | ${{ amount: 5 }} | ${2}
    ${'a payment in a jam'}     | ${'POST'} | ${503}  | ${{}}                     | ${{ amount: 5 }} | ${1}
    ${'a lost payment'}         | ${'POST'} | ${LOST} | ${{}}                     | ${{ amount: 5 }} | ${1}
    ${'a payment that crashed'} | ${'POST'} | ${500}  | ${{}}                     | ${{ amount: 5 }} | ${1}
    ${'a lost attendance mark'} | ${'POST'} | ${LOST} | ${{ isRepeatable: true }} | ${{ id: 5 }}     | ${2}
    ${'an upload'}              | ${'POST'} | ${429}  | ${{}}                     | ${form()}        | ${1}
  `('$what goes out $sends times', async ({ method, status, options, body, sends }) => {
    const route = `${method} /things`;
    if (status === LOST) school.drop(route, 1);
    else school.reply(route, status, {}, 1);
    const outcome = client.request({ url: '/things', method, data: body, ...options }).catch(() => undefined);
    await wait(1000);
    await outcome;
    const requests = school.requestsTo(route);
    expect(requests).toHaveLength(sends);
    expect(requests.at(-1)?.body).toEqual(body instanceof FormData ? { reason: 'Fever' } : body);
  });
});

it('talks to the stored school, and to the control plane while there is none', async () => {
  const serversOf = () => school.requestsTo('GET /lists').map(({ server }) => server);
  await client.get('/lists').catch(() => undefined);
  await expect(client.post('auth/switch-context')).rejects.toThrow('Cannot perform role switch');
  await store.setItem(STORAGE_KEYS.API_BASE_URL, 'http://api.sample.school/api/v1');
  await client.get('/lists').catch(() => undefined);
  await mainClient.get('lists').catch(() => undefined);
  expect(serversOf()).toEqual(['controlPlane', 'api', 'controlPlane']);
});

it('sends nothing to a school, and hands nothing over, when nobody is signed in any more', async () => {
  const answer = school.hold('GET /lists');
  const outcome = client.get('/lists');
  await wait(0);
  markSessionEnded();
  answer();
  await expect(outcome).rejects.toMatchObject({ code: 'ERR_CANCELED' });
  await store.removeItem(STORAGE_KEYS.AUTH_TOKEN);
  await expect(client.get('/lists')).rejects.toMatchObject({ code: 'ERR_CANCELED' });
  expect(school.requests).toHaveLength(1);
});

it('names the app and the session, but sends no token with a sign-in', async () => {
  await store.removeItem(STORAGE_KEYS.AUTH_TOKEN);
  await store.setItem(STORAGE_KEYS.TEMP_AUTH_TOKEN, 'temporary');
  await client.get('/lists').catch(() => undefined);
  await store.setItem(STORAGE_KEYS.AUTH_TOKEN, 'lasting');
  await client.post('/lists', form()).catch(() => undefined);
  await mainClient.post('/auth/login', {}).catch(() => undefined);
  const [first, second, signIn] = school.requests.map(({ headers }) => headers);
  expect(first).toMatchObject({
    authorization: 'Bearer temporary',
    accept: 'application/json',
    'x-platform': 'mobile',
    'x-app-version': '1.0.0',
  });
  expect(second).toMatchObject({
    authorization: 'Bearer lasting',
    'content-type': expect.stringMatching(/^multipart\/form-data; ?boundary=/),
  });
  expect(signIn).not.toHaveProperty('authorization');
});
