import { Linking } from 'react-native';

/** People write "www.school.example" or "school.example/news", where phones want the whole address. */
const completeAddress = (url: string) =>
  url.trim().replace(/^(www\.|([\w-]+\.)+[a-z]{2,}(:\d+)?\/)/i, (beginning) => `https://${beginning}`);

const isWebAddress = (address: string) => /^https?:\/\//i.test(address);

/**
 * Opens an address that a server sent, and fails when nothing opens it: whoever asks before hears "no" of many that would open.
 * Anything but a web address could start other apps with data of its choice.
 */
export async function openWebAddress(url: string): Promise<void> {
  const address = completeAddress(url);
  if (!isWebAddress(address)) throw new Error('Not a web address');
  await Linking.openURL(address);
}

/** Opens the dialer or the mail app; fails when there is none. */
export const openContact = (address: `tel:${string}` | `mailto:${string}`) => Linking.openURL(address);

/** Opens the app's page in the store, by its web address or by the store's own. */
export const openStorePage = (url: string) =>
  url.startsWith('market://') ? Linking.openURL(url) : openWebAddress(url);
