import { askControlPlane } from '@/core/http/askControlPlane';
import { getInstalledAppVersion } from '@/platform/appVersion';

const LONGEST_WAIT_MS = 15000;

type StartCheck = { is_auth: boolean; message?: string };

/** Asks the control plane whether this installation needs a sign-in. Whatever goes wrong: it does. */
export async function checkAppInitial(): Promise<StartCheck> {
  try {
    const body = JSON.stringify({ current_version: getInstalledAppVersion(), platform: 'android' });
    const { is_auth: isAuth, message } = await askControlPlane('/api/app/initial', LONGEST_WAIT_MS, {
      method: 'POST',
      body,
    });
    return { is_auth: typeof isAuth === 'boolean' ? isAuth : true, message };
  } catch {
    return { is_auth: true };
  }
}
