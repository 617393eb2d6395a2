import { isSilent } from './apiErrors';

export class Refused extends Error {
  readonly response: { status: number };
  constructor(status: number) {
    super(`The server refused with ${status}.`);
    this.response = { status };
  }
}

/** The server has answered, and would say the same again. */
export const isRefusal = (error: unknown) => error instanceof Refused && !isSilent(error);

/** Asks any server without a session. Fails when it refuses, and after the longest wait. */
export async function fetchJson(url: string, longestWaitMs: number, request?: RequestInit): Promise<unknown> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), longestWaitMs);
  try {
    const reply = await fetch(url, { ...request, signal: abort.signal });
    if (!reply.ok) throw new Refused(reply.status);
    return JSON.parse(await reply.text());
  } finally {
    clearTimeout(timer);
  }
}
