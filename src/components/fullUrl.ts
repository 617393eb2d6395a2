import { STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';

/** The school's server gives some pictures as paths of its own. */
export async function getFullUrl(url: string): Promise<string> {
  if (!url.startsWith('/')) return url;
  const schoolUrl = await store.getItem(STORAGE_KEYS.API_BASE_URL);
  return schoolUrl ? new URL(url, schoolUrl).href : url;
}
