/** The same letters, however a keyboard has put their signs in order, as Myanmar ones do. */
export const searchable = (text: string) => text.normalize('NFC').toLowerCase();

/** Whether the query occurs in one of the texts. Blanks find everybody. */
export function isFoundBy(query: string, ...texts: string[]) {
  const words = searchable(query.trim());
  return texts.some((text) => searchable(text).includes(words));
}
