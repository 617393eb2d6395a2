import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import type { PickedPicture, PicturePick } from '@/platform/pictureTypes';

/** What was picked. Says so where nothing could be had; whoever has changed their mind needs no word. */
export function picturesIn(pick: PicturePick): PickedPicture[] {
  const isPicked = pick.status === 'picked';
  if (isPicked ? pick.areSomeMissing : pick.status !== 'cancelled') {
    showAlert(i18n.t('common.error'), i18n.t('common.pictureFailed'));
  }
  return isPicked ? pick.pictures : [];
}
