import { client } from '@/core/http/client';
import type { ApiResponse } from '@/core/session/types';

/**
 * Sends a form. When the server refuses it because another membership was active, the client has switched by the time
 * that it fails: then the form, which can be read only once, is built anew and goes out a second time.
 */
export async function postForm<Data>(path: string, buildForm: () => Promise<FormData>): Promise<ApiResponse<Data>> {
  const post = async () => (await client.post(path, await buildForm())).data;
  try {
    return await post();
  } catch (error) {
    if ((error as { contextSwitched?: boolean }).contextSwitched) return post();
    throw error;
  }
}
