import type { PicturePick } from '@/platform/pictureTypes';

/** As large as a receipt has to be read; it travels inside JSON. */
export const RECEIPT_PICTURE = { longestSide: 1024 };

/** What to tell a guardian whose receipt could not be picked. */
export function problemOfReceipt(pick: PicturePick): string | undefined {
  if (pick.status === 'refused') return 'Failed to select image: The app is not allowed to use the camera.';
  if (pick.status === 'unopened') return `Failed to open image picker: ${pick.reason}`;
  return pick.status === 'failed' ? 'Failed to process image. Please try again.' : undefined;
}
