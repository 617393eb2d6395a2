/** Whether the query occurs in one of the texts. Blanks find everybody. */
export function isFoundBy(query: string, ...texts: string[]) {
  const words = query.trim().toLowerCase();
  return texts.some((text) => text.toLowerCase().includes(words));
}
