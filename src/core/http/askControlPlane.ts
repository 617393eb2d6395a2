import type { Reader } from '../reading/readers';
import { controlPlaneUrl } from '../session/config';
import { fetchJson } from './fetchJson';

type Question = { longestWaitMs: number; body?: object };

/** Asks the control plane something that needs no session, and reads what it says. Fails when it refuses. */
export async function askControlPlane<Value>(
  path: string,
  read: Reader<Value>,
  { longestWaitMs, body }: Question,
): Promise<Value> {
  const headers = { Accept: 'application/json' };
  // A question that names the type of what it doesn't hold makes browsers ask for leave first.
  const request = body
    ? { method: 'POST', body: JSON.stringify(body), headers: { ...headers, 'Content-Type': 'application/json' } }
    : { headers };
  return read(await fetchJson(controlPlaneUrl(path), longestWaitMs, request));
}
