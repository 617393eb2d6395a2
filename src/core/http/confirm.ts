import { flagOf } from '../reading/readers';
import type { ApiResponse } from '../session/types';
import { ExplainedError, plainText } from './apiErrors';

/** Fails with the server's own words unless it says that all went well. */
export async function confirm<Data>(reply: ApiResponse<Data> | Promise<ApiResponse<Data>>): Promise<ApiResponse<Data>> {
  const answer = await reply;
  if (!flagOf(answer?.success)) throw new ExplainedError(answer?.message);
  // Some servers send a record in place of the text.
  return { ...answer, message: plainText(answer.message) };
}
