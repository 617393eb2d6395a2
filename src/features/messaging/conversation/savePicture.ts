import { MediaStore } from '@/components/attachments/MediaStore';
import { withDownload } from '@/platform/download';
import { openWebAddress } from '@/platform/openUrl';

/** Puts a picture into the device's gallery. A browser has none: there it opens the picture, and false comes back. */
export async function savePicture(url: string): Promise<boolean> {
  if (!withDownload) {
    await openWebAddress(url);
    return false;
  }
  if (/^https?:/i.test(url)) await withDownload(url, `chat_save_${Date.now()}.jpg`, MediaStore.saveImageToGallery);
  else await MediaStore.saveImageToGallery(url);
  return true;
}
