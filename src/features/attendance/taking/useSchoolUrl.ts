import { useEffect, useState } from 'react';
import { STORAGE_KEYS } from '@/core/config';
import { store } from '@/platform/store';

/** Makes addresses of paths on the school's server; other addresses stay as they are. */
export function useSchoolUrl() {
  const [baseUrl, setBaseUrl] = useState<string | null>(null);
  useEffect(() => {
    store.getItem(STORAGE_KEYS.API_BASE_URL).then(setBaseUrl, () => undefined);
  }, []);
  return (url: string | null) => {
    if (!url?.startsWith('/')) return url;
    return baseUrl && new URL(url, baseUrl).href;
  };
}
