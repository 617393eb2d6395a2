/** Fetches a file into the cache under a name, where it lies only until `use` is done with it. */
export type WithDownload = (url: string, name: string, use: (uri: string) => Promise<void>) => Promise<void>;
