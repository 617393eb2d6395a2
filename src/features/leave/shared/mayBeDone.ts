import { isAxiosError } from 'axios';
import { isNetworkError } from '@/core/http/apiErrors';

/** After a lost answer the school may have done what it was asked for; asked again, it no longer finds the request. */
export const mayBeDone = (error: unknown) =>
  isNetworkError(error) || (isAxiosError(error) && error.response?.status === 404);
