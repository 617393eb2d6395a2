const wordsOf = (name?: string | null) => (name ?? '').split(/\s+/).filter(Boolean);

export function getUserInitials(name?: string | null): string {
  const [first, second] = wordsOf(name);
  if (!first) return 'U';
  // Spread, since a letter may take two units of the text.
  const letters = second ? [[...first][0], [...second][0]] : [...first].slice(0, 2);
  return letters.join('').toUpperCase();
}

export const getDisplayName = (name?: string | null): string => wordsOf(name)[0] ?? 'User';
