// The newer interface does not tell with which status a server answered.
import { cacheDirectory, createDownloadResumable, deleteAsync } from 'expo-file-system/legacy';
import type { WithDownload } from './downloadTypes';
import { secureUrl } from './secureUrl';

/** Absent where the browser keeps files by itself. */
export const withDownload: WithDownload | undefined = async (url, name, use) => {
  const uri = `${cacheDirectory}${name}`;
  try {
    // `downloadAsync` never ends where the line breaks within the file.
    const reply = await createDownloadResumable(secureUrl(url), uri).downloadAsync();
    if (reply?.status !== 200) throw new Error(`The server answered with ${reply?.status}.`);
    await use(uri);
  } finally {
    await deleteAsync(uri, { idempotent: true }).catch(() => undefined);
  }
};
