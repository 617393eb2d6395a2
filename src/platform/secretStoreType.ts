/** Holds what nobody but this app may read, where the device has such a place. */
export type SecretStore = {
  holds(key: string): boolean;
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
};
