import type { DraftFiles } from './draftFilesType';

/** Where this page reads the files that the kept drafts name. */
const addresses = new Map<string, string>();

const isOfPage = (uri: string) => uri.startsWith('blob:');

const resultOf = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** Unlike the browser's cache, this store is there without a secure connection, too. */
async function inStore<Result>(ask: (files: IDBObjectStore) => IDBRequest<Result>): Promise<Result> {
  const opening = indexedDB.open('drafts');
  opening.onupgradeneeded = () => opening.result.createObjectStore('files');
  const database = await resultOf(opening);
  try {
    return await resultOf(ask(database.transaction('files', 'readwrite').objectStore('files')));
  } finally {
    database.close();
  }
}

const read = async (uri: string) => (await fetch(uri)).blob();

async function keepFile(uri: string, kept: string) {
  const file = await read(uri);
  await inStore((files) => files.put(file, kept));
}

/** The address of a file ends with its page, so the file itself is kept, under the first address that it had. */
export const draftFiles: DraftFiles = {
  keep(uri) {
    if (!isOfPage(uri)) return uri;
    const known = [...addresses].find(([, address]) => address === uri);
    if (known) return known[0];
    addresses.set(uri, uri);
    // What could not be kept is missed when the draft is read again.
    keepFile(uri, uri).catch(() => undefined);
    return uri;
  },

  async find(kept) {
    const known = isOfPage(kept) ? addresses.get(kept) : kept;
    if (known) return known;
    const file = await inStore<Blob | undefined>((files) => files.get(kept)).catch(() => undefined);
    // Another window may have added it just now: its address holds here as long as that window is open.
    const address = URL.createObjectURL(file ?? (await read(kept)));
    addresses.set(kept, address);
    return address;
  },

  async clear() {
    if (addresses.size === 0) return;
    for (const kept of await inStore((files) => files.getAllKeys())) {
      const isNamed = Object.values(localStorage).some((text) => text.includes(String(kept)));
      if (!isNamed) await inStore((files) => files.delete(kept));
    }
  },
};
