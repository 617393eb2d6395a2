import type { ApiResponse } from '../session/types';
import { ExplainedError } from './apiErrors';

export { isList, listOf } from '../session/listOf';
export { textOf } from './readers';

/** What a successful reply brings; a reply without it fails with the server's own words. */
export async function dataOf<Data>(reply: ApiResponse<Data> | Promise<ApiResponse<Data>>): Promise<Data> {
  const { success, message, data } = await reply;
  if (success !== true || data === undefined || data === null) throw new ExplainedError(message);
  return data;
}

/** For replies that bring nothing: fails with the server's own words unless it says that all went well. */
export async function confirm<Data>(reply: ApiResponse<Data> | Promise<ApiResponse<Data>>): Promise<ApiResponse<Data>> {
  const answer = await reply;
  if (answer?.success !== true) throw new ExplainedError(answer?.message);
  return answer;
}
