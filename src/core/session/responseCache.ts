import { store } from '@/platform/store';
import { STORAGE_KEYS } from './config';
import { OWNER_KEYS, ownerIn, readOwner } from './owner';
import { rememberSession } from './rememberSession';
import { parseStored } from './storedSession';
import type { CacheConfig } from './types';

export type CacheEntry<Data = unknown> = {
  data: Data;
  timestamp: string;
  checksum?: string;
  ttl_minutes: number;
  version?: unknown;
  /** The account that the data were loaded for: nobody else gets them. */
  owner?: string;
};

type CacheOptions = { ttlMinutes?: number; checksum?: string; version?: unknown };

/** The configuration lies under the same prefix, so clearing the cache clears it too. */
const PREFIX = '@tavenor_cache_';
const MINUTE_MS = 60 * 1000;
const DEFAULT_CONFIG: CacheConfig = {
  ttl_minutes: 30,
  refresh_interval_minutes: 5,
  offline_retention_days: 7,
  max_cache_size_mb: 50,
};

/** What is kept of the signed-in user's profile. */
export const TEACHER_PORTAL_CACHE_KEYS = [
  'dashboard_profile',
  'teacher_profile',
  'profile',
  'school_info',
  'admin_profile',
  'staff_profile',
];

/** Fields that the server left out take their defaults: data without a life would never be loaded again. */
async function getCacheConfig(): Promise<CacheConfig> {
  const stored = parseStored<Record<string, unknown>>(await store.getItem(STORAGE_KEYS.CACHE_CONFIG).catch(() => null));
  const config = { ...DEFAULT_CONFIG };
  for (const field of Object.keys(config) as (keyof CacheConfig)[]) {
    const value = Number.parseFloat(String(stored?.[field]));
    if (Number.isFinite(value)) config[field] = value;
  }
  return config;
}

/** An entry from the future was written before the clock was set back, so its age is unknown. */
function isOlderThan(minutes: number, entry: CacheEntry) {
  const age = Date.now() - Date.parse(entry.timestamp);
  return !(age >= 0 && age <= minutes * MINUTE_MS);
}

/** The entry, expired or not. */
export async function getCacheEntry<Data>(cacheKey: string): Promise<CacheEntry<Data> | null> {
  const stored = await store.multiGet([PREFIX + cacheKey, ...OWNER_KEYS]).catch(() => null);
  const entry: CacheEntry<Data> | null = stored && parseStored(stored[PREFIX + cacheKey]);
  return entry?.owner === undefined || entry.owner === ownerIn(stored ?? {}) ? entry : null;
}

/** The last reply kept under this key, until it expires. */
export async function getCachedData<Data>(cacheKey: string): Promise<Data | null> {
  const entry = await getCacheEntry<Data>(cacheKey);
  return entry && !isOlderThan(entry.ttl_minutes ?? DEFAULT_CONFIG.ttl_minutes, entry) ? entry.data : null;
}

export async function setCachedData(cacheKey: string, data: unknown, options: CacheOptions = {}): Promise<void> {
  const isSameSession = rememberSession();
  try {
    const entry: CacheEntry = {
      data,
      timestamp: new Date().toISOString(),
      checksum: options.checksum,
      ttl_minutes: options.ttlMinutes ?? (await getCacheConfig()).ttl_minutes,
      version: options.version,
      owner: await readOwner(),
    };
    // Nothing may come into the cache behind a sign-out that has just cleared it.
    if (isSameSession()) await store.setItem(PREFIX + cacheKey, JSON.stringify(entry));
  } catch {
    // What could not be kept is asked for again.
  }
}

/** True when the data may still be shown but should be loaded again. */
export async function isCacheStale(cacheKey: string): Promise<boolean> {
  const [entry, config] = await Promise.all([getCacheEntry(cacheKey), getCacheConfig()]);
  return !entry || isOlderThan(config.refresh_interval_minutes, entry);
}

/** For a server that tells when data have changed. Nothing asks yet. */
export async function hasChecksumChanged(cacheKey: string, checksum: string): Promise<boolean> {
  return (await getCacheEntry(cacheKey))?.checksum !== checksum;
}

export const invalidateCache = (cacheKeys: readonly string[]): Promise<void> =>
  store.multiRemove(cacheKeys.map((key) => PREFIX + key)).catch(() => undefined);

export const clearTeacherPortalCache = () => invalidateCache(TEACHER_PORTAL_CACHE_KEYS);

const listCacheKeys = async () => (await store.getAllKeys()).filter((key) => key.startsWith(PREFIX));

export async function clearAllCache(): Promise<void> {
  await listCacheKeys()
    .then(store.multiRemove)
    .catch(() => undefined);
}

/** Two bytes for each character. */
const sizeOf = (text: string | null) => 2 * (text?.length ?? 0);
const sumOf = (texts: (string | null)[]) => texts.reduce((sum, text) => sum + sizeOf(text), 0);
const readAll = async () => store.multiGet(await listCacheKeys());

/** In bytes. No page shows it yet. */
export const getCacheSize = (): Promise<number> =>
  readAll().then(
    (stored) => sumOf(Object.values(stored)),
    () => 0,
  );

/** Removes the oldest entries when the cache has outgrown its limit, until it fills four fifths of it. Nothing calls it yet. */
export async function enforceCacheSizeLimit(): Promise<void> {
  try {
    const limit = (await getCacheConfig()).max_cache_size_mb * 1024 * 1024;
    const stored = await readAll();
    let size = sumOf(Object.values(stored));
    if (size <= limit) return;

    const entries = Object.entries(stored)
      .filter(([key]) => key !== STORAGE_KEYS.CACHE_CONFIG)
      .map(([key, text]) => ({
        key,
        size: sizeOf(text),
        time: Date.parse(parseStored<CacheEntry>(text)?.timestamp ?? '') || 0,
      }))
      .sort((a, b) => a.time - b.time);
    const outdated: string[] = [];
    for (const entry of entries) {
      const isReadable = entry.time > 0;
      if (isReadable && size <= limit * 0.8) break;
      outdated.push(entry.key);
      size -= entry.size;
    }
    await store.multiRemove(outdated);
  } catch {
    // The next call trims.
  }
}

export const saveCacheConfig = (config: Partial<CacheConfig>): Promise<void> =>
  store.setItem(STORAGE_KEYS.CACHE_CONFIG, JSON.stringify(config)).catch(() => undefined);
