import { isPicture } from '@/components/fullUrl';

/** Servers send a picture's address or a few letters in one field; without either the name's first letter stands there. */
export function toAvatar(sent: string, name: string) {
  const initial = [...name][0]?.toUpperCase() ?? '';
  if (isPicture(sent)) return { avatar: initial, avatarUrl: sent };
  return { avatar: sent || initial, avatarUrl: null };
}
