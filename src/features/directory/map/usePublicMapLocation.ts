import { useEffect, useRef, useState } from 'react';
import { useNewestRun } from '@/core/http/useNewestRun';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { findPosition } from '@/platform/location';
import { afterLocating, UNKNOWN_LOCATION } from './mapRegions';

/** Where the visitor is, as far as the map needs to know. Only the newest search for the position counts. */
export function usePublicMapLocation() {
  const { t } = useAppTranslation();
  const [location, setLocation] = useState(UNKNOWN_LOCATION);
  const [isLocating, setIsLocating] = useState(true);
  const beginSearch = useNewestRun();

  /** A double tap begins two searches, but asks once: the answer belongs to the newest. */
  const answer = useRef((_mayAsk: boolean) => {});
  const explain = () =>
    new Promise<boolean>((resolve) => {
      answer.current(false);
      answer.current = resolve;
      showAlert(t('public.map.permissions.title'), t('public.map.permissions.message'), [
        { text: t('public.map.permissions.askLater'), onPress: () => answer.current(false) },
        { text: t('public.map.permissions.cancel'), onPress: () => answer.current(false), style: 'cancel' },
        { text: t('public.map.permissions.ok'), onPress: () => answer.current(true) },
      ]);
    });

  const refreshLocation = async () => {
    const isNewest = beginSearch();
    setIsLocating(true);
    setLocation((last) => ({ ...last, noticeKey: undefined }));
    const found = await findPosition(explain);
    if (!isNewest()) return;
    setLocation((last) => afterLocating(last, found));
    setIsLocating(false);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the map opens.
  useEffect(() => {
    void refreshLocation();
  }, []);

  return { location, isLocating, refreshLocation };
}
