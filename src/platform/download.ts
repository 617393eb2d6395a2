// The newer interface does not tell with which status a server answered.
import { cacheDirectory, deleteAsync, downloadAsync } from 'expo-file-system/legacy';
import type { WithDownload } from './downloadTypes';
import { secureUrl } from './secureUrl';

/** Absent where the browser keeps files by itself. */
export const withDownload: WithDownload | undefined = async (url, name, use) => {
  const uri = `${cacheDirectory}${name}`;
  try {
    const { status } = await downloadAsync(secureUrl(url), uri);
    if (status !== 200) throw new Error(`The server answered with ${status}.`);
    await use(uri);
  } finally {
    await deleteAsync(uri, { idempotent: true }).catch(() => undefined);
  }
};
