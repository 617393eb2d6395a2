/** Browsers don't let a page choose it. */
export const userAgent = (_name: string): Record<string, string> => ({});
