import { controlPlaneUrl } from '@/core/config';
import { getInstalledAppVersion } from '@/platform/appVersion';

const LONGEST_WAIT_MS = 15000;

type StartCheck = { is_auth: boolean; message?: string };

/** Asks the control plane whether this installation needs a sign-in. Whatever goes wrong: it does. */
export async function checkAppInitial(): Promise<StartCheck> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), LONGEST_WAIT_MS);
  try {
    const reply = await fetch(controlPlaneUrl('/api/app/initial'), {
      method: 'POST',
      headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
      body: JSON.stringify({ current_version: getInstalledAppVersion(), platform: 'android' }),
      signal: abort.signal,
    });
    if (!reply.ok) return { is_auth: true };
    const { is_auth: isAuth, message } = JSON.parse(await reply.text());
    return { is_auth: typeof isAuth === 'boolean' ? isAuth : true, message };
  } catch {
    return { is_auth: true };
  } finally {
    clearTimeout(timer);
  }
}
