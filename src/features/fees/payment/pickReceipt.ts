import { showAlert } from '@/platform/alert';
import { pickPictures } from '@/platform/pictures';
import type { PicturePick } from '@/platform/pictureTypes';

function problemOf(pick: PicturePick): string | undefined {
  if (pick.status === 'refused') return 'Failed to select image: The app may not use the camera.';
  if (pick.status === 'unopened') return `Failed to open image picker: ${pick.reason}`;
  const isUnreadable =
    pick.status === 'failed' || (pick.status === 'picked' && pick.pictures.some((one) => !one.dataUrl));
  return isUnreadable ? 'Failed to process image. Please try again.' : undefined;
}

/** The photo of a receipt as a data URL; nothing when there is none, which the guardian has been told. */
export async function pickReceipt(source: 'camera' | 'library'): Promise<string | undefined> {
  const pick = await pickPictures(source, { quality: 0.8, longestSide: 1024, withDataUrl: true });
  const problem = problemOf(pick);
  if (problem) showAlert('Error', problem);
  return pick.status === 'picked' ? pick.pictures[0]?.dataUrl : undefined;
}
