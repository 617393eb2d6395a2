import { PLAIN_KEYS } from '@/core/session/config';
import { i18n } from '@/i18n/i18n';
import { store } from '@/platform/store';

const { LANGUAGE, THEME, FIRST_LAUNCH } = PLAIN_KEYS;
const DEFAULTS = { language: 'en', theme: 'light' };

const readPreferences = () => store.multiGet([LANGUAGE, THEME, FIRST_LAUNCH]);

async function storePreferences({ language, theme }: typeof DEFAULTS) {
  await store.setItem(LANGUAGE, language);
  await i18n.changeLanguage(language);
  await store.setItem(THEME, theme);
  await store.setItem(FIRST_LAUNCH, 'completed');
}

/** Gives a new installation its language and theme. What the user has chosen meanwhile stays. */
export async function initializeAppDefaults(): Promise<void> {
  try {
    const stored = await readPreferences();
    if (stored[FIRST_LAUNCH]) return;
    await storePreferences({
      language: stored[LANGUAGE] ?? DEFAULTS.language,
      theme: stored[THEME] ?? DEFAULTS.theme,
    });
  } catch {
    // The next launch tries again.
  }
}

export const resetAppDefaults = (): Promise<void> => storePreferences(DEFAULTS).catch(() => undefined);

export async function getAppPreferences() {
  const stored: Record<string, string | null> = await readPreferences().catch(() => ({}));
  return {
    language: stored[LANGUAGE] ?? DEFAULTS.language,
    theme: stored[THEME] ?? DEFAULTS.theme,
    isFirstLaunch: !stored[FIRST_LAUNCH],
  };
}
