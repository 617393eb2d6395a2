import { ENV, STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';

/** Where the school answers: its files lie there, too. */
export const readFileRoot = async () => (await store.getItem(STORAGE_KEYS.API_BASE_URL)) || ENV.API_BASE_URL;

/** Servers give many pictures and files as paths of their own, such as "/storage/a.jpg". */
export const isFilePath = (url: string) => /^(\/|storage\/)/.test(url);

/** In place of a person's picture some schools send the letters to show. */
export const isPicture = (avatar: string) => /^(http|\/)/.test(avatar);

/** Such a path lies below the address of the school's requests, or beside it where that ends in "/api". */
export function fileAddress(url: string, fileRoot: string) {
  const root = fileRoot.replace(/\/$/, '').replace(/\/api$/, '');
  return isFilePath(url) ? `${root}/${url.replace(/^\//, '')}` : url;
}

export const getFullUrl = async (url: string) => (isFilePath(url) ? fileAddress(url, await readFileRoot()) : url);
