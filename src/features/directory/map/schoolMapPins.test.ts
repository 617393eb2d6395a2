import { STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import { readSchools } from '../directoryTypes';
import { buildSchoolMapPins, type SchoolMapPin, type SettledSchools } from './schoolMapPins';

const SEARCH = 'GET /search';
const keyOf = (id: string) => `@public_school_geocode:v2:${id}`;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function build(ids: string[]) {
  const run = { isWanted: true, isDone: false, settled: [] as (SchoolMapPin | undefined)[] };
  const onSettled = (news: SettledSchools) => void run.settled.push(...news.values());
  const schools = readSchools(ids.map((id) => ({ id, short_name: `School ${id}` })));
  const ended = buildSchoolMapPins(schools, 'Yangon', { isWanted: () => run.isWanted, onSettled });
  return Object.assign(run, { ended });
}
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);

it('places what the phone remembers without a request, and asks for one of the others after the other', async () => {
  await store.setItem(STORAGE_KEYS.AUTH_TOKEN, 'left-behind');
  await store.setItem(keyOf('102'), JSON.stringify({ address: 'Hlaing', latitude: 16.5, longitude: 96.5 }));
  await store.setItem(keyOf('101'), JSON.stringify({ address: 'No. 12, School Road, Bahan Township, Yangon' }));
  const run = build(['101', '102', '103', 'unknown']);
  await wait(10);
  const remembered = { id: '102', short_name: 'School 102', address: 'Hlaing', latitude: 16.5, longitude: 96.5 };
  expect(run.settled[0]).toMatchObject(remembered);
  expect(new Set(run.settled.map((pin) => pin?.id))).toEqual(new Set(['102', undefined, 101]));
  await wait(1080);
  expect(school.requestsTo(SEARCH)).toHaveLength(1);
  await wait(20);
  await run.ended;
  expect(run.settled[3]).toMatchObject({ id: 103, latitude: expect.closeTo(16.83, 1) });
  expect(JSON.parse((await store.getItem(keyOf('103'))) ?? '')).toMatchObject({ latitude: run.settled[3]?.latitude });
  expect(school.requestsTo('GET /api/app/bypass/schools/102')).toEqual([]);
  expect(school.requestsTo(SEARCH)[0]).toMatchObject({
    query: { format: 'json', limit: '5', addressdetails: '0' },
    headers: { 'user-agent': 'Tavenor/1.0 (public map)' },
  });
  expect(school.requests.filter(({ headers }) => 'authorization' in headers)).toEqual([]);
  await wait(1100);
});

it('places each school as soon as its own record has come, and asks for no more records than it can search for', async () => {
  const recordsAsked = () => school.requests.filter(({ path }) => path.includes('/bypass/schools/')).length;
  const run = build(['104', '105', '106', '107', '108', '109']);
  await wait(10);
  expect(run.settled).toHaveLength(1);
  expect(recordsAsked()).toBeLessThanOrEqual(5);
  await wait(1200);
  expect(run.settled).toHaveLength(2);
  expect(recordsAsked()).toBeLessThanOrEqual(6);
  run.isWanted = false;
  await wait(2000);
  await run.ended;
});

it('keeps the pace over all runs, and one that was superseded only stores the answer that is on its way', async () => {
  const release = school.hold(SEARCH);
  const first = build(['104', '105']);
  await wait(10);
  first.isWanted = false;
  const second = build(['106', '107']);
  await wait(5000);
  expect(school.requestsTo(SEARCH)).toHaveLength(1);
  release();
  await wait(1090);
  expect(await store.getItem(keyOf('104'))).toContain('Tamwe');
  expect(school.requestsTo(SEARCH)).toHaveLength(1);
  await wait(1200);
  await second.ended;
  const queries = school.requestsTo(SEARCH).map(({ query }) => query.q);
  expect(queries).toEqual([4, 6, 7].map((number) => expect.stringContaining(`No. ${number},`)));
});

it('fails when the directory tells nothing about any school', async () => {
  school.reply('GET /api/app/bypass/schools/112', 503, {});
  await expect(build(['112']).ended).rejects.toThrow();
});
