import { askControlPlane } from '@/core/http/askControlPlane';
import { record, textOf } from '@/core/reading/readers';
import { getInstalledAppVersion } from '@/platform/appVersion';

const LONGEST_WAIT_MS = 15000;

/** Nothing but the value false lets anybody in without an account. */
const readStartCheck = record({ is_auth: (sent) => sent !== false, message: textOf });

/** Asks the control plane whether this installation needs a sign-in. Whatever goes wrong: it does. */
export async function checkAppInitial() {
  try {
    const body = { current_version: getInstalledAppVersion(), platform: 'android' };
    return await askControlPlane('/api/app/initial', readStartCheck, { longestWaitMs: LONGEST_WAIT_MS, body });
  } catch {
    return readStartCheck({});
  }
}
