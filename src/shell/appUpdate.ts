import { AppState } from 'react-native';
import { askControlPlane } from '@/core/http/askControlPlane';
import { record, textOf } from '@/core/reading/readers';
import { parseStored } from '@/core/session/storedSession';
import { isRecent } from '@/dates/isRecent';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { getInstalledAppVersion } from '@/platform/appVersion';
import { runAfterInteractions } from '@/platform/interactions';
import { openStorePage } from '@/platform/openUrl';
import { store } from '@/platform/store';

const LONGEST_WAIT_MS = 20000;
const ALERT_DELAY_MS = 150;
const REMINDS_AFTER_MS = 24 * 60 * 60_000;
const ANSWERED_KEY = 'answered_update';

/** The control plane writes a yes in more ways than the schools do. */
const isTruthyServerFlag = (sent: unknown) => ['true', '1', 'yes'].includes(String(sent).trim().toLowerCase());

const readVersionReply = record({
  status: textOf,
  data: record({
    latest_version: textOf,
    needs_update: isTruthyServerFlag,
    force_update: isTruthyServerFlag,
    store_url: textOf,
    update_message: textOf,
  }),
});
type Update = { version: string; isForced: boolean; storeUrl: string; message: string };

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

export function findUpdate(sent: unknown, installedVersion: string): Update | null {
  const { status, data } = readVersionReply(sent);
  if (!data.latest_version || (status && status.toLowerCase() !== 'success')) return null;
  if (!data.needs_update && compareSemver(data.latest_version, installedVersion) <= 0) return null;
  return {
    version: data.latest_version,
    isForced: data.force_update,
    storeUrl: data.store_url,
    message: data.update_message,
  };
}

async function askForUpdate(): Promise<Update | null> {
  const installedVersion = getInstalledAppVersion();
  const query = new URLSearchParams({ current_version: installedVersion, platform: 'android' });
  const read = (sent: unknown) => findUpdate(sent, installedVersion);
  return askControlPlane(`/api/app/version-check?${query}`, read, { longestWaitMs: LONGEST_WAIT_MS });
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

/** Whoever has answered is left alone with the same version for a day. */
async function isAnswered(version: string) {
  const answered = parseStored<{ version: string; at: number }>(await store.getItem(ANSWERED_KEY));
  return answered?.version === version && isRecent(answered.at, REMINDS_AFTER_MS);
}
const rememberAnswer = (version: string) => store.setItem(ANSWERED_KEY, JSON.stringify({ version, at: Date.now() }));

let isOffered = false;

function offerUpdate({ version, isForced, storeUrl, message }: Update) {
  // Whoever comes back to an offer that is still open finds that one, not a second one behind it.
  if (isOffered) return;
  isOffered = true;
  const button = (labelKey: string, onPress?: () => void) => ({
    text: i18n.t(labelKey),
    onPress() {
      isOffered = false;
      rememberAnswer(version).catch(() => undefined);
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
  const isDue = update?.isForced || (update && !(await isAnswered(update.version).catch(() => false)));
  isChecking = false;
  if (update && isDue) runAfterInteractions(() => setTimeout(() => offerUpdate(update), ALERT_DELAY_MS));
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
