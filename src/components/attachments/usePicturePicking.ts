import { useCallback, useEffect, useRef } from 'react';
import { useIsOnItsWay } from '@/core/http/deliver';
import { ownedStore } from '@/core/session/ownedStore';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { pickPictures, takeUpPictures } from '@/platform/pictures';
import type { PicturePick, PictureRequest } from '@/platform/pictureTypes';

/** Holds the form for which a picker is open. */
const KEY = '@tavenor_open_picker';

/**
 * Lets the user add pictures to the form with this draft key. Weak phones end the app while the camera is open: what was
 * taken meanwhile comes to the same form when it opens again.
 */
export function usePicturePicking(draftKey: string, request: PictureRequest, onPicked: (pick: PicturePick) => void) {
  const isSending = useIsOnItsWay(draftKey);
  const latest = useRef({ request, onPicked, isSending });
  latest.current = { request, onPicked, isSending };

  useEffect(() => {
    const takeUp = async () => {
      if ((await ownedStore.read(KEY)) !== draftKey) return;
      await ownedStore.remove(KEY);
      const pick = await takeUpPictures(latest.current.request);
      if (pick) latest.current.onPicked(pick);
    };
    void takeUp().catch(() => undefined);
  }, [draftKey]);

  return useCallback(
    async (source: 'camera' | 'library') => {
      await ownedStore.write(KEY, draftKey).catch(() => undefined);
      const pick = await pickPictures(source, latest.current.request);
      // A cheap phone takes seconds to shrink it: the form may have been sent meanwhile.
      if (pick.status === 'picked' && latest.current.isSending) {
        showAlert(i18n.t('common.error'), i18n.t('common.pictureTooLate'));
      }
      latest.current.onPicked(pick);
      await ownedStore.remove(KEY).catch(() => undefined);
    },
    [draftKey],
  );
}
