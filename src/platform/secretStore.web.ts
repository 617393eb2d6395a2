import type { SecretStore } from './secretStoreType';

const refuse = () => Promise.reject(new Error('A browser has no secure store.'));

/** A browser has nothing safer than its ordinary store, so everything lies there. */
export const secretStore: SecretStore = { holds: () => false, get: refuse, set: refuse, remove: refuse };
