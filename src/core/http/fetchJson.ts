/** Asks any server without a session. Gives nothing when it refuses, and fails after the longest wait. */
export async function fetchJson(url: string, longestWaitMs: number, request?: RequestInit) {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), longestWaitMs);
  try {
    const reply = await fetch(url, { ...request, signal: abort.signal });
    return reply.ok ? JSON.parse(await reply.text()) : undefined;
  } finally {
    clearTimeout(timer);
  }
}
