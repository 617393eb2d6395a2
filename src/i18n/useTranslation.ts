import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { syncAppLanguage } from './language';
import { secondaryTranslations, toSecondaryLanguage } from './secondary';

/**
 * The smaller texts, for the screens of sign-in and of the class records. Such a screen also brings the main texts to
 * the stored language when it opens. Other screens use `useAppTranslation`.
 */
export function useTranslation() {
  const [language, setLanguage] = useState(secondaryTranslations.getCurrentLanguage);
  const [isReady, setIsReady] = useState(false);
  const hasChosen = useRef(false);

  useEffect(() => {
    const followStoredLanguage = async () => {
      await secondaryTranslations.initializeLanguage();
      // A language button that was pressed meanwhile wins.
      if (!hasChosen.current) {
        const stored = secondaryTranslations.getCurrentLanguage();
        setLanguage(stored);
        await syncAppLanguage(stored);
      }
      setIsReady(true);
    };
    followStoredLanguage().catch(() => undefined);
  }, []);

  const changeLanguage = useCallback(async (code: string) => {
    hasChosen.current = true;
    // On a full device the screen follows all the same.
    await syncAppLanguage(code).catch(() => secondaryTranslations.setLanguage(toSecondaryLanguage(code)));
    setLanguage(secondaryTranslations.getCurrentLanguage());
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new language must give a new function.
  const t = useMemo<typeof secondaryTranslations.t>(
    () =>
      (...args) =>
        secondaryTranslations.t(...args),
    [language],
  );
  return { t, language, changeLanguage, isReady };
}
