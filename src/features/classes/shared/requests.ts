import { isAxiosError } from 'axios';
import { client } from '@/core/http/client';
import type { ApiResponse } from '@/core/session/types';

export const get = async <Data>(path: string, params?: object): Promise<ApiResponse<Data>> =>
  (await client.get(path, { params })).data;

/** Where there is nothing yet, the server answers with 404. */
export async function getOr<Data>(nothing: Data, path: string, params?: object): Promise<ApiResponse<Data>> {
  try {
    return await get<Data>(path, params);
  } catch (error) {
    if (!isAxiosError(error) || error.response?.status !== 404) throw error;
    return { success: true, data: nothing };
  }
}
