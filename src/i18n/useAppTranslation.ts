import { useMemo, useSyncExternalStore } from 'react';
import { i18n, type Translate } from './i18n';

const currentLanguage = () => i18n.language;

/** Gives `t`, which is a new function after each change of language, so whatever is derived from texts follows it. */
export function useAppTranslation() {
  const language = useSyncExternalStore(i18n.subscribe, currentLanguage, currentLanguage);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new language must give a new function.
  const t = useMemo<Translate>(
    () =>
      (...args) =>
        i18n.t(...args),
    [language],
  );
  return { t, i18n, language };
}
