import { AppState } from 'react-native';
import { askControlPlane } from '@/core/http/askControlPlane';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { getInstalledAppVersion } from '@/platform/appVersion';
import { runAfterInteractions } from '@/platform/interactions';
import { openStorePage } from '@/platform/openUrl';

const LONGEST_WAIT_MS = 20000;
const ALERT_DELAY_MS = 150;

type VersionReply = {
  status?: string;
  data?: {
    latest_version?: string | number;
    needs_update?: unknown;
    force_update?: unknown;
    store_url?: string;
    update_message?: string;
  };
};
type Update = { isForced: boolean; storeUrl: string; message: string };

const textOf = (value: unknown) => String(value ?? '').trim();

const isTruthyServerFlag = (value: unknown) =>
  value === true ||
  value === 1 ||
  (typeof value === 'string' && ['true', '1', 'yes'].includes(textOf(value).toLowerCase()));

/** "ver2.0" reads as 2.0, and so does "2.0.0-beta". */
const numbersOf = (version: string) =>
  version.split('.').map((piece) => Number.parseInt(piece.replace(/^\D+/, ''), 10) || 0);

/** Above zero when the first version is the newer one. */
function compareSemver(first: string, second: string): number {
  const [a, b] = [numbersOf(first), numbersOf(second)];
  for (let index = 0; index < Math.max(a.length, b.length); index++) {
    const difference = (a[index] ?? 0) - (b[index] ?? 0);
    if (difference) return difference;
  }
  return 0;
}

export function findUpdate({ status, data }: VersionReply, installedVersion: string): Update | null {
  const latestVersion = textOf(data?.latest_version);
  if (!data || !latestVersion) return null;
  if (textOf(status) && textOf(status).toLowerCase() !== 'success') return null;
  if (!isTruthyServerFlag(data.needs_update) && compareSemver(latestVersion, installedVersion) <= 0) return null;
  return {
    isForced: isTruthyServerFlag(data.force_update),
    storeUrl: textOf(data.store_url),
    message: textOf(data.update_message),
  };
}

async function askForUpdate(): Promise<Update | null> {
  const installedVersion = getInstalledAppVersion();
  const query = new URLSearchParams({ current_version: installedVersion, platform: 'android' });
  const reply = await askControlPlane(`/api/app/version-check?${query}`, LONGEST_WAIT_MS);
  return reply ? findUpdate(reply, installedVersion) : null;
}

async function openStore(storeUrl: string) {
  if (!storeUrl) return;
  try {
    await openStorePage(storeUrl);
  } catch {
    showAlert(
      i18n.t('appUpdate.title'),
      i18n.t('appUpdate.openUrlFailed', 'Could not open the update link. Please open it manually in your browser.'),
    );
  }
}

let isOffered = false;

function offerUpdate({ isForced, storeUrl, message }: Update) {
  // Whoever comes back to an offer that is still open finds that one, not a second one behind it.
  if (isOffered) return;
  isOffered = true;
  const button = (labelKey: string, onPress?: () => void) => ({
    text: i18n.t(labelKey),
    onPress() {
      isOffered = false;
      onPress?.();
    },
  });
  const update = button('appUpdate.update', () => void openStore(storeUrl));
  const cancel = { ...button('common.cancel'), style: 'cancel' as const };
  showAlert(i18n.t('appUpdate.title'), message || i18n.t('appUpdate.prompt'), isForced ? [update] : [cancel, update], {
    cancelable: !isForced,
  });
}

let isChecking = false;

async function runVersionCheck() {
  if (isChecking) return;
  isChecking = true;
  const update = await askForUpdate().catch(() => null);
  isChecking = false;
  if (update) runAfterInteractions(() => setTimeout(() => offerUpdate(update), ALERT_DELAY_MS));
}

export const checkForAppUpdateOnLaunch = (): void => void runVersionCheck();

let subscription: { remove(): void } | undefined;

/** Checks again whenever the app comes back to the foreground, for example from the store. */
export function subscribeAppVersionCheckOnAppActive(): () => void {
  // A new window begins with this. Android has closed the last one with its alert, so no button was pressed there.
  isOffered = false;
  subscription?.remove();
  const added = AppState.addEventListener('change', (state) => {
    if (state === 'active') void runVersionCheck();
  });
  subscription = added;
  return () => added.remove();
}
