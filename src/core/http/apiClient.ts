// What src/shell/appServices.ts offers for requests.

export { STORAGE_KEYS } from '../session/config';
export { handleApiError, isNetworkError } from './apiErrors';
export { client, mainClient } from './client';
