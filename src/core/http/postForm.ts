import type { AxiosRequestConfig } from 'axios';
import type { ApiResponse } from '../session/types';
import { client } from './client';

/**
 * Sends a form. When the server refuses it because another membership was active, the client has switched by the time
 * that it fails: then the form, which can be read only once, is built anew and goes out a second time.
 */
export async function postForm<Data>(
  path: string,
  buildForm: () => Promise<FormData>,
  config?: AxiosRequestConfig,
): Promise<ApiResponse<Data>> {
  const post = async () => (await client.post(path, await buildForm(), config)).data;
  try {
    return await post();
  } catch (error) {
    if ((error as { contextSwitched?: boolean }).contextSwitched) return post();
    throw error;
  }
}
