import { ExplainedError } from '@/core/http/apiErrors';
import type { ApiResponse } from '@/core/session/types';

type Reply<Data> = ApiResponse<Data> | Promise<ApiResponse<Data>>;

/** What an accepted reply brings, if anything. A refused one fails with `refusal`, whatever the server says. */
export async function acceptedData<Data>(reply: Reply<Data>, refusal: string): Promise<Data | undefined> {
  const { success, data } = await reply;
  if (success !== true) throw new ExplainedError(refusal);
  return data ?? undefined;
}

/** The same, but the server's own words come before `refusal`. */
export async function explainedData<Data>(reply: Reply<Data>, refusal: string): Promise<Data | undefined> {
  const answer = await reply;
  return acceptedData(answer, answer.message || refusal);
}

/** For servers that answer with a 404 where nobody has written yet. */
export const emptyWhenMissing = <Data>(reply: Promise<ApiResponse<Data>>): Promise<ApiResponse<Data>> =>
  reply.catch((error) => {
    if (error.response?.status === 404) return { success: true };
    throw error;
  });

/** Counts come as numbers, as texts or not at all. */
export const countOf = (value: unknown) => Math.max(0, Number(value) || 0);

export const sumOfUnread = (rows: { unread_count?: unknown }[]) =>
  rows.reduce((sum, { unread_count: count }) => sum + countOf(count), 0);
