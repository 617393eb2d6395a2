import { createInstance, type TOptions } from 'i18next';
import { PLAIN_KEYS } from '@/core/session/config';
import { setDocumentLanguage } from '@/platform/documentLanguage';
import { store } from '@/platform/store';
import { type LanguageCode, normalizeLanguageCode } from './languageCode';

type Values = Record<string, unknown> & { defaultValue?: string; count?: number; lng?: string };

/** Takes a key and, if need be, a default text and the values of the text's placeholders. */
export type Translate = (key: string, defaultOrValues?: string | Values, values?: Values) => string;

const runtime = createInstance();
void runtime.init({
  fallbackLng: 'en',
  load: 'currentOnly',
  resources: {},
  initAsync: false,
  // Texts that servers send are looked up too: a colon in them means nothing.
  nsSeparator: false,
  returnedObjectHandler: (key) => key,
  interpolation: { escapeValue: false },
  missingInterpolationHandler: (_text: string, match: string[]) => match[0],
});

// A language's texts are read from the bundle when they are first needed: most people only ever use one.
const readTexts: Record<LanguageCode, () => object> = {
  en: () => require('./main/en'),
  mm: () => require('./main/mm'),
  zh: () => require('./main/zh'),
};
function provideTexts(code: string) {
  if (Object.hasOwn(readTexts, code) && !runtime.hasResourceBundle(code, 'translation')) {
    runtime.addResourceBundle(code, 'translation', readTexts[code as LanguageCode](), false, false, { skipCopy: true });
  }
}

const translate: Translate = (key, defaultOrValues, lastValues) => {
  const hasDefaultText = typeof defaultOrValues === 'string';
  const values = (hasDefaultText ? lastValues : defaultOrValues) ?? {};
  const { defaultValue = hasDefaultText ? defaultOrValues : undefined, count, lng } = values;
  const options: TOptions = { defaultValue, count, replace: values, nest: false };
  // A placeholder may be called "lng" too, and then it is a longitude, as a number or as a text.
  if (typeof lng === 'string' && Number.isNaN(Number(lng))) {
    provideTexts(lng);
    options.lng = lng;
  }
  provideTexts('en');
  return runtime.t(key, options);
};

const listeners = new Set<() => void>();

/** The texts of the app in the language in force. Screens use `useAppTranslation`, which follows a change of language. */
export const i18n = {
  t: translate,
  /** None until the stored choice has been read; texts are English until then. */
  get language() {
    return runtime.language as LanguageCode | undefined;
  },
  async changeLanguage(code: string) {
    const language = normalizeLanguageCode(code);
    provideTexts(language);
    await runtime.changeLanguage(language);
    setDocumentLanguage(language);
    void store.setItem(PLAIN_KEYS.LANGUAGE, language).catch(() => undefined);
    for (const listener of [...listeners]) listener();
  },
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};

/** Takes up the language that was chosen last. */
export async function loadStoredLanguage() {
  const stored = await store.getItem(PLAIN_KEYS.LANGUAGE).catch(() => null);
  await i18n.changeLanguage(normalizeLanguageCode(stored));
}
