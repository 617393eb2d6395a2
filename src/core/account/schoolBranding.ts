import { store } from '@/platform/store';
import { STORAGE_KEYS } from '../session/config';
import { parseStored } from '../session/storedSession';

const { SCHOOL_BRANDING } = STORAGE_KEYS;

export type SchoolBranding = { name: string; logo: string; updatedAt: string };

/** What headers show while no school is known. */
export const DEFAULT_SCHOOL_DISPLAY_NAME = 'Tavenor';

const textOf = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

function readBranding(stored: string | null | undefined): SchoolBranding | null {
  const branding = parseStored<Record<keyof SchoolBranding, unknown>>(stored);
  const name = textOf(branding?.name);
  return name ? { name, logo: textOf(branding?.logo), updatedAt: textOf(branding?.updatedAt) } : null;
}

/** The school that headers show before any request has been answered. */
export const getPersistedSchoolBranding = async () =>
  readBranding(await store.getItem(SCHOOL_BRANDING).catch(() => null));

/** The same, unless it has to be waited for. */
export const peekPersistedSchoolBranding = () => readBranding(store.peek([SCHOOL_BRANDING])?.[SCHOOL_BRANDING]);

export async function savePersistedSchoolBranding(school: { name?: string | null; logo?: string | null }) {
  const name = textOf(school.name);
  if (!name) return;
  const branding: SchoolBranding = { name, logo: textOf(school.logo), updatedAt: new Date().toISOString() };
  await store.setItem(SCHOOL_BRANDING, JSON.stringify(branding)).catch(() => undefined);
}

export const clearPersistedSchoolBranding = () => store.removeItem(SCHOOL_BRANDING).catch(() => undefined);
