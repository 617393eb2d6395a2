/** Asks any server without a session. Fails when it refuses, and after the longest wait. */
export async function fetchJson(url: string, longestWaitMs: number, request?: RequestInit): Promise<unknown> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), longestWaitMs);
  try {
    const reply = await fetch(url, { ...request, signal: abort.signal });
    if (!reply.ok) throw new Error(`The server refused with ${reply.status}.`);
    return JSON.parse(await reply.text());
  } finally {
    clearTimeout(timer);
  }
}
