import { Linking } from 'react-native';

/** People write "www.school.example" or "school.example/news", where phones want the whole address. */
const completeAddress = (url: string) =>
  url.trim().replace(/^(www\.|([\w-]+\.)+[a-z]{2,}(:\d+)?\/)/i, (beginning) => `https://${beginning}`);

export const isWebAddress = (url: string) => /^https?:\/\//i.test(completeAddress(url));

/**
 * Opens an address that a server sent, and fails when nothing opens it: whoever asks before hears "no" of many that would open.
 * Anything but a web address could start other apps with data of its choice.
 */
export async function openWebAddress(url: string): Promise<void> {
  if (!isWebAddress(url)) throw new Error('Not a web address');
  await Linking.openURL(completeAddress(url));
}

type ContactAddress = `tel:${string}` | `mailto:${string}`;

/** Opens the dialer or the mail app; fails when there is none. */
export const openContact = (address: ContactAddress) => Linking.openURL(address);

/** For after a failure only: before one, phones also say "no" of what would open. */
export const canOpenContact = (address: ContactAddress) => Linking.canOpenURL(address).catch(() => false);

/** Opens the app's page in the store, by its web address or by the store's own. */
export const openStorePage = (url: string) =>
  url.startsWith('market://') ? Linking.openURL(url) : openWebAddress(url);
