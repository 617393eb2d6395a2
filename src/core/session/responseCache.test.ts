import { store } from '@/platform/store';
import { STORAGE_KEYS } from './config';
import {
  clearAllCache,
  enforceCacheSizeLimit,
  getCachedData,
  getCacheEntry,
  isCacheStale,
  saveCacheConfig,
  setCachedData,
} from './responseCache';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-02T08:00:00Z') }));
afterEach(() => jest.useRealTimers());

const passMinutes = (minutes: number) => jest.setSystemTime(Date.now() + minutes * 60_000);
const signIn = (school: string, userId: number) =>
  store.multiSet([
    [STORAGE_KEYS.API_BASE_URL, school],
    [STORAGE_KEYS.USER_DATA, JSON.stringify({ id: userId })],
  ]);

it.each([
  { config: undefined, minutes: 4, isServed: true, isStale: false },
  { config: undefined, minutes: 6, isServed: true, isStale: true },
  { config: undefined, minutes: 31, isServed: false, isStale: true },
  { config: undefined, minutes: -1, isServed: false, isStale: true },
  { config: { ttl_minutes: 10, refresh_interval_minutes: 1 }, minutes: 2, isServed: true, isStale: true },
  { config: { ttl_minutes: 10 }, minutes: 11, isServed: false, isStale: true },
  { config: { refresh_interval_minutes: 1 }, minutes: 31, isServed: false, isStale: true },
  { config: { ttl_minutes: 90 }, minutes: 6, isServed: true, isStale: true },
])('after $minutes minutes with $config: served $isServed, stale $isStale', async (expected) => {
  if (expected.config) await saveCacheConfig(expected.config);
  await setCachedData('profile', { name: 'Daw Hla' });
  passMinutes(expected.minutes);
  expect(await getCachedData('profile')).toEqual(expected.isServed ? { name: 'Daw Hla' } : null);
  expect(await isCacheStale('profile')).toBe(expected.isStale);
  expect(await getCacheEntry('profile')).not.toBeNull();
});

it('is empty for everybody but the account that the data were loaded for', async () => {
  await signIn('https://lotus.example/', 7);
  await setCachedData('guardian_students', ['Su Su']);
  const readAs = async (school: string, userId: number) => {
    await signIn(school, userId);
    return getCachedData('guardian_students');
  };
  expect(await readAs('https://lotus.example/', 8)).toBeNull();
  expect(await readAs('https://jasmine.example/', 7)).toBeNull();
  expect(await readAs('https://lotus.example/', 7)).toEqual(['Su Su']);
});

it('drops the oldest entries once it outgrows its limit, and all of them when it is cleared', async () => {
  await saveCacheConfig({ max_cache_size_mb: 1 });
  for (let day = 1; day <= 7; day++) {
    await setCachedData(`day_${day}`, 'x'.repeat(80_000));
    passMinutes(1);
  }
  await store.setItem('@tavenor_cache_broken', '{');
  await enforceCacheSizeLimit();
  const listKeys = async () => [...(await store.getAllKeys())].sort();
  expect(await listKeys()).toEqual(
    [...[3, 4, 5, 6, 7].map((day) => `@tavenor_cache_day_${day}`), STORAGE_KEYS.CACHE_CONFIG].sort(),
  );
  await clearAllCache();
  expect(await listKeys()).toEqual([]);
});
