import type { AxiosAdapter } from 'axios';

/** Fetches replies of some megabytes. Phones decode a text beside the app: they need nothing special. */
export const longReplies: AxiosAdapter | undefined = undefined;
