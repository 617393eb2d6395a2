/** A browser silently takes spaces out of an e-mail field, so a mistyped address would pass here and not on a phone. */
export const emailKeyboard = 'default' as const;
