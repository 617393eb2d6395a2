import { ENV, STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';

/** Where the paths of attachments begin. */
export const readFileRoot = async () => (await store.getItem(STORAGE_KEYS.API_BASE_URL)) || ENV.API_BASE_URL;

/** Some attachments come as paths, which lie below the address of the school's requests. */
export function fileAddress(url: string, fileRoot: string) {
  const address = url.trim();
  return /^(\/|storage\/)/.test(address) ? `${fileRoot.replace(/\/$/, '')}/${address.replace(/^\//, '')}` : address;
}
