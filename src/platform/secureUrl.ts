/** Phones load no pictures from "http://" addresses, which some servers still give. */
export const secureUrl = (url: string) => url.replace(/^http:/i, 'https:');
