import { controlPlaneUrl } from '../session/config';

/** Asks the control plane something that needs no session. Gives nothing when it refuses, and fails after the longest wait. */
export async function askControlPlane(path: string, longestWaitMs: number, request?: { method: 'POST'; body: string }) {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), longestWaitMs);
  try {
    const reply = await fetch(controlPlaneUrl(path), {
      ...request,
      headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
      signal: abort.signal,
    });
    return reply.ok ? JSON.parse(await reply.text()) : undefined;
  } finally {
    clearTimeout(timer);
  }
}
