/** Answers for the store without waiting, where it can. */
export type StoreMemory = {
  has(key: string): boolean;
  get(key: string): string | null;
  set(key: string, value: string | null): void;
  delete(key: string): void;
  clear(): void;
};
