import type { DraftFiles } from './draftFilesType';

/** Where this page reads the files that the kept drafts name. */
const addresses = new Map<string, string>();

const isOfPage = (uri: string) => uri.startsWith('blob:');
const pathOf = (kept: string) => kept.slice(kept.lastIndexOf('/'));
/** Browsers lack it where the app doesn't come over a secure connection. */
const openCache = async () => caches.open('drafts');

async function keepFile(uri: string, kept: string) {
  const cache = await openCache();
  if (!(await cache.match(pathOf(kept)))) await cache.put(pathOf(kept), await fetch(uri));
}

/** The address of a file ends with its page, so the file itself is kept, under the first address that it had. */
export const draftFiles: DraftFiles = {
  keep(uri) {
    if (!isOfPage(uri)) return uri;
    const [kept] = [...addresses].find(([, address]) => address === uri) ?? [uri];
    addresses.set(kept, uri);
    // What could not be kept is missed when the draft is read again.
    keepFile(uri, kept).catch(() => undefined);
    return kept;
  },

  async find(kept) {
    const known = isOfPage(kept) ? addresses.get(kept) : kept;
    if (known) return known;
    const file = await openCache()
      .then((cache) => cache.match(pathOf(kept)))
      .catch(() => undefined);
    // Another window may have added it just now: its address holds here as long as that window is open.
    const address = URL.createObjectURL(await (file ?? (await fetch(kept))).blob());
    addresses.set(kept, address);
    return address;
  },

  async clear() {
    if (addresses.size === 0) return;
    const cache = await openCache();
    for (const { url } of await cache.keys()) {
      const isNamed = Object.values(localStorage).some((text) => text.includes(new URL(url).pathname));
      if (!isNamed) await cache.delete(url);
    }
  },
};
