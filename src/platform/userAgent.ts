/** The header by which a public service knows who asks. */
export const userAgent = (name: string): Record<string, string> => ({ 'User-Agent': name });
