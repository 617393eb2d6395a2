import { setToday } from '@tests/clock';
import { isRefusal } from '@/core/http/fetchJson';
import { STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import { fetchAllSchools, fetchSchoolDetail, fetchSchools, fetchSchoolsByRegion } from './directoryClient';

const LIST = 'GET /api/app/bypass/schools';
const MINUTE = 60_000;

afterEach(() => jest.useRealTimers());

it('keeps lists for five minutes, but never a failure', async () => {
  // A token that was left behind is nobody's business here.
  await store.setItem(STORAGE_KEYS.AUTH_TOKEN, 'left-behind');
  school.reply(LIST, 503, {}, 1);
  await expect(fetchSchools('GOV', 'Nay Pyi Taw')).rejects.toThrow();
  const schools = await fetchSchools('GOV', 'Nay Pyi Taw');
  expect(schools).toHaveLength(3);
  expect(await fetchSchools('GOV', 'nay pyi taw')).toBe(schools);
  expect(school.requestsTo(LIST)).toHaveLength(2);
  expect(school.requestsTo(LIST)[1]?.query).toEqual({ category: 'GOV', region: 'nay pyi taw' });

  setToday(new Date(Date.now() + 5 * MINUTE + 1000));
  await fetchSchools('GOV', 'Nay Pyi Taw');
  expect(school.requestsTo(LIST)).toHaveLength(3);
  expect(school.requests.filter(({ headers }) => 'authorization' in headers)).toEqual([]);
});

it('joins what came of several lists, each school once', async () => {
  school.reply(LIST, 500, {});
  await expect(fetchSchoolsByRegion('Bago')).rejects.toThrow();
  school.reply(LIST, 200, { data: null });
  await expect(fetchSchoolsByRegion('Bago')).rejects.toThrow();
  school.reply(LIST, 200, { data: [{ id: 1, short_name: 'Lotus' }, null, { id: '1', short_name: 'Lotus again' }] });
  expect(await fetchSchoolsByRegion('Bago')).toEqual({
    schools: [expect.objectContaining({ id: 1, short_name: 'Lotus' })],
    isComplete: true,
  });

  school.restore(LIST);
  school.reply(LIST, 500, {}, 1);
  const { schools, isComplete } = await fetchAllSchools();
  expect(schools).toContainEqual(expect.objectContaining({ region: 'Mandalay', category: 'IS' }));
  expect(isComplete).toBe(false);
});

it('asks once for each school, and tells those without a record from those of which no answer came', async () => {
  const [known] = await fetchSchools('IS', 'Mandalay');
  const id = known?.id ?? 0;
  expect(await fetchSchoolDetail(id)).toEqual(expect.objectContaining({ id }));
  await fetchSchoolDetail(String(id));
  expect(school.requestsTo(`GET /api/app/bypass/schools/${id}`)).toHaveLength(1);

  school.reply('GET /api/app/bypass/schools/1', 200, { data: [] });
  school.reply('GET /api/app/bypass/schools/2', 503, {});
  const isRefused = (other: string) => fetchSchoolDetail(other).then(() => undefined, isRefusal);
  expect(await Promise.all(['unknown', '1', '2'].map(isRefused))).toEqual([true, true, false]);
  await isRefused('unknown');
  expect(school.requestsTo('GET /api/app/bypass/schools/unknown')).toHaveLength(2);
});
