/** A browser decides by itself what is secure enough. */
export const secureUrl = (url: string) => url;
