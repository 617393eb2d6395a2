/** Servers send a picture's address or a few letters in one field; without either the name's first letter stands there. */
export function toAvatar(sent: unknown, name?: string | null) {
  const text = String(sent ?? '').trim();
  const initial = [...String(name ?? '').trim()][0]?.toUpperCase() ?? '';
  if (/^(http|\/)/.test(text)) return { avatar: initial, avatarUrl: text };
  return { avatar: text || initial, avatarUrl: null };
}
