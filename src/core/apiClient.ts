// What src/app/appServices.ts offers for requests.
export { handleApiError, isNetworkError } from './apiErrors';
export { client, mainClient } from './client';
export { STORAGE_KEYS } from './config';
