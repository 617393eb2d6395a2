import { PLAIN_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import { i18n } from './i18n';
import en from './secondary/en.json';
import my from './secondary/my.json';
import zh from './secondary/zh.json';

/** Myanmar is "my" here and "mm" in the main texts. */
export type SecondaryLanguage = 'en' | 'my' | 'zh';
type Texts = { [name: string]: string | Texts };

// Only the language in force and English are ever read from the bundle.
const CATALOGUES: Record<SecondaryLanguage, () => Texts> = { en: () => en, my: () => my, zh: () => zh };

export const toSecondaryLanguage = (code?: string | null): SecondaryLanguage => {
  if (code === 'mm' || code === 'my') return 'my';
  return code === 'zh' ? 'zh' : 'en';
};

let chosen: SecondaryLanguage | undefined;
/** A full device cannot keep the choice: then it holds until the app is closed. */
let isKept = true;

const find = (language: SecondaryLanguage, key: string) =>
  key
    .split('.')
    .reduce<Texts | string | undefined>(
      (node, name) => (typeof node === 'object' && Object.hasOwn(node, name) ? node[name] : undefined),
      CATALOGUES[language](),
    );

/** The smaller texts of sign-in and of the class records, with placeholders written "{name}". */
export const secondaryTranslations = {
  t(key: string, values: Record<string, string | number> = {}): string {
    const text = find(secondaryTranslations.getCurrentLanguage(), key) ?? find('en', key);
    if (typeof text !== 'string') return key;
    return Object.entries(values).reduce(
      (filled, [name, value]) => filled.replace(`{${name}}`, () => `${value}`),
      text,
    );
  },

  /** Until a language is chosen here, it is that of the main texts. */
  getCurrentLanguage: (): SecondaryLanguage => chosen ?? toSecondaryLanguage(i18n.language),

  async setLanguage(language: SecondaryLanguage): Promise<void> {
    chosen = language;
    isKept = await store.setItem(PLAIN_KEYS.LANGUAGE, language).then(
      () => true,
      () => false,
    );
  },

  /** Takes up the stored choice, which either set of texts may have written. */
  async initializeLanguage(): Promise<void> {
    if (!isKept) return;
    const stored = await store.getItem(PLAIN_KEYS.LANGUAGE).catch(() => null);
    if (stored && ['en', 'my', 'mm', 'zh'].includes(stored)) chosen = toSecondaryLanguage(stored);
  },

  getTranslations: () => CATALOGUES[secondaryTranslations.getCurrentLanguage()](),

  hasTranslation: (key: string) => typeof find(secondaryTranslations.getCurrentLanguage(), key) === 'string',
};
