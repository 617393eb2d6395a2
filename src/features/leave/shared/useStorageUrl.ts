import { useEffect, useState } from 'react';
import { ENV, STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import { resolveStorageAssetUrl } from './leaveAttachments';

/** Gives a stored file's full address; an empty text until the device has said which school it belongs to. */
export function useStorageUrl() {
  const [baseUrl, setBaseUrl] = useState('');
  useEffect(() => {
    const remember = (url?: string | null) => setBaseUrl(url || ENV.API_BASE_URL);
    store.getItem(STORAGE_KEYS.API_BASE_URL).then(remember, () => remember());
  }, []);
  return (path: string) => (baseUrl ? resolveStorageAssetUrl(path, baseUrl) : '');
}
