import { controlPlaneUrl } from '../session/config';
import { fetchJson } from './fetchJson';

/** Asks the control plane something that needs no session. Gives nothing when it refuses, and fails after the longest wait. */
export const askControlPlane = (path: string, longestWaitMs: number, request?: { method: 'POST'; body: string }) =>
  fetchJson(controlPlaneUrl(path), longestWaitMs, {
    ...request,
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
  });
