import type { DraftFiles } from './draftFilesType';
import { fileSize } from './fileSize';

/** What a phone's pickers leave stays where it is, until the phone clears it by itself. */
export const draftFiles: DraftFiles = {
  keep: (uri) => uri,
  find: async (uri) => (!uri.startsWith('file:') || (await fileSize(uri)) ? uri : undefined),
  clear: async () => undefined,
};
