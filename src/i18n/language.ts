import { PLAIN_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import { i18n } from './i18n';
import { type LanguageCode, normalizeLanguageCode } from './languageCode';
import { secondaryTranslations, toSecondaryLanguage } from './secondary';

/** Switches all texts to a language and keeps the choice; fails when it cannot be kept. */
export async function syncAppLanguage(code: string): Promise<LanguageCode> {
  const language = normalizeLanguageCode(code);
  await i18n.changeLanguage(language);
  await store.setItem(PLAIN_KEYS.LANGUAGE, language);
  await secondaryTranslations.setLanguage(toSecondaryLanguage(language));
  return language;
}

export const changeAppLanguage = syncAppLanguage;

const LANGUAGE_NAMES: Record<LanguageCode, string> = {
  en: 'settings.english',
  mm: 'settings.myanmar',
  zh: 'settings.chinese',
};

// Alerts are built after the change, so they speak the new language.
export const getLanguageChangeSuccessAlert = () => ({
  title: i18n.t('common.success'),
  message: i18n.t('settings.languageChanged', { language: i18n.t(LANGUAGE_NAMES[i18n.language ?? 'en']) }),
  ok: i18n.t('common.ok'),
});

export const getLanguageChangeErrorAlert = () => ({
  title: i18n.t('common.error'),
  message: i18n.t('settings.languageError'),
});

export const getThemeChangeSuccessAlert = (isDark: boolean) => ({
  title: i18n.t('common.success'),
  message: i18n.t('settings.themeChanged', { theme: i18n.t(isDark ? 'profile.dark' : 'profile.light') }),
});

export const getThemeChangeErrorAlert = () => ({
  title: i18n.t('common.error'),
  message: i18n.t('settings.themeError'),
});
