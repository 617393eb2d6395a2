import { Linking } from 'react-native';

const isWebAddress = (url: string) => /^https?:\/\//i.test(url.trim());

/** Opens an address that a server sent. Anything but a web address could start other apps with data of its choice. */
export async function openWebAddress(url: string): Promise<void> {
  if (!isWebAddress(url)) throw new Error('Not a web address');
  await Linking.openURL(url.trim());
}

export const canOpenWebAddress = async (url: string) => isWebAddress(url) && Linking.canOpenURL(url.trim());

/** Opens the dialer or the mail app; fails when there is none. */
export const openContact = (address: `tel:${string}` | `mailto:${string}`) => Linking.openURL(address);

/** Opens the app's page in the store, by its web address or by the store's own. */
export const openStorePage = (url: string) =>
  url.startsWith('market://') ? Linking.openURL(url) : openWebAddress(url);
