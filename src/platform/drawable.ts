/** Phones make a picture of any size smaller. */
export const drawable = async (uri: string): Promise<string> => uri;
