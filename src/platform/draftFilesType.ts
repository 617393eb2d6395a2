/** What lasts of the files in a draft when the app is closed. */
export type DraftFiles = {
  /** Sees to it that the file can be found later. Gives the address by which the kept draft names it. */
  keep(uri: string): string;
  /** Where a file that a kept draft names can be read now, or nothing if it is gone. */
  find(kept: string): Promise<string | undefined>;
  /** Clears those that no kept draft names any more. */
  clear(): Promise<void>;
};
