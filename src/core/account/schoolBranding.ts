import { store } from '@/platform/store';
import { STORAGE_KEYS } from '../session/config';
import { parseStored } from '../session/storedSession';

export type SchoolBranding = { name: string; logo: string; updatedAt: string };

/** What headers show while no school is known. */
export const DEFAULT_SCHOOL_DISPLAY_NAME = 'Tavenor';

const textOf = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

/** The school that headers show before any request has been answered. */
export async function getPersistedSchoolBranding(): Promise<SchoolBranding | null> {
  const stored = await store.getItem(STORAGE_KEYS.SCHOOL_BRANDING).catch(() => null);
  const branding = parseStored<Record<keyof SchoolBranding, unknown>>(stored);
  const name = textOf(branding?.name);
  return name ? { name, logo: textOf(branding?.logo), updatedAt: textOf(branding?.updatedAt) } : null;
}

export async function savePersistedSchoolBranding(school: { name?: string | null; logo?: string | null }) {
  const name = textOf(school.name);
  if (!name) return;
  const branding: SchoolBranding = { name, logo: textOf(school.logo), updatedAt: new Date().toISOString() };
  await store.setItem(STORAGE_KEYS.SCHOOL_BRANDING, JSON.stringify(branding)).catch(() => undefined);
}

export const clearPersistedSchoolBranding = () => store.removeItem(STORAGE_KEYS.SCHOOL_BRANDING).catch(() => undefined);
