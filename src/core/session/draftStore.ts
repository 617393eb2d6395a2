import { draftFiles } from '@/platform/draftFiles';
import { otherWindows } from '@/platform/otherWindows';
import { ownedStore } from './ownedStore';

const KEY = '@tavenor_draft/';
/** The oldest of those that nobody has finished go. A large class has one for each child. */
const MOST_DRAFTS = 500;

type KeptDraft = { savedAt: number; draft: unknown };
export type FoundDraft = {
  /** Nothing where none is kept any more. */
  draft?: unknown;
  /** Whether the device has cleared some of its files. */
  isIncomplete: boolean;
};

/** What a draft calls its files now may mean nothing once the app was closed. */
const keepFiles = (draft: unknown) =>
  JSON.parse(JSON.stringify(draft), (name, part) => (name === 'uri' ? draftFiles.keep(part) : part));

/** Leaves out files that are gone: a form would try in vain to send them. */
async function findFiles(kept: unknown): Promise<FoundDraft> {
  const text = JSON.stringify(kept) ?? 'null';
  const uris = new Set(Array.from(text.matchAll(/"uri":"([^"]+)"/g), ([, uri = '']) => uri));
  const find = async (uri: string) => [uri, await draftFiles.find(uri).catch(() => undefined)] as const;
  const found = new Map(await Promise.all([...uris].map(find)));
  const isIncomplete = [...found.values()].includes(undefined);
  if (found.size === 0) return { draft: kept, isIncomplete };
  const draft = JSON.parse(text, (_name, part) => {
    if (Array.isArray(part)) return part.filter(() => true); // Closes the gaps.
    if (!found.has(part?.uri)) return part;
    const uri = found.get(part.uri);
    return uri && { ...part, uri };
  });
  return { draft, isIncomplete };
}

/** Their names when they were read last, as a session began. */
let leftOver: string[] = [];

/** What the device keeps of the drafts. Each lies by itself: all windows of a browser write to the same store. */
export const draftStore = {
  async readAll(): Promise<Record<string, FoundDraft>> {
    const kept = Object.entries(await ownedStore.readAll<KeptDraft>(KEY));
    kept.sort(([, one], [, other]) => other.savedAt - one.savedAt);
    for (const [key] of kept.splice(MOST_DRAFTS)) await draftStore.write(key);
    leftOver = kept.map(([key]) => key);
    const find = async ([key, { draft }]: (typeof kept)[number]) => [key, await findFiles(draft)] as const;
    return Object.fromEntries(await Promise.all(kept.map(find)));
  },

  /** Whether what lies under this key belongs to a draft from before. */
  wasLeftOver: (key: string) => leftOver.some((place) => `${key}/`.startsWith(`${place}/`)),

  read: async (key: string) => findFiles((await ownedStore.read<KeptDraft>(KEY + key))?.draft),

  /** Without a draft, none is kept any more. */
  async write(key: string, draft?: unknown) {
    if (draft !== undefined) return ownedStore.write(KEY + key, { savedAt: Date.now(), draft: keepFiles(draft) });
    await ownedStore.remove(KEY + key);
    await draftFiles.clear();
  },

  /** Tells which draft another window has written or removed. */
  onChange: (listener: (key: string) => void) =>
    otherWindows.onChange((key) => {
      if (key?.startsWith(KEY)) listener(key.slice(KEY.length));
    }),
};
