import { getAttachmentPath } from '@/components/attachments/attachmentUrls';
import { MediaStore } from '@/components/attachments/MediaStore';
import { withDownload } from '@/platform/download';

/** A browser shows photos, but lets no page put them anywhere. */
export const canSavePhotos = !!withDownload;

const extensionOf = (url: string) => /^\w+:\/\/[^/]+\/.*\.([a-z\d]+)$/i.exec(getAttachmentPath(url))?.[1] ?? 'jpg';

/** Puts a photo into the gallery, which takes only files that lie on the phone. */
export async function savePhoto(url: string, fileName: string) {
  if (!/^https?:\/\//i.test(url)) return MediaStore.saveImageToGallery(url);
  const name = [fileName, Date.now(), Math.floor(Math.random() * 1000)].join('_');
  await withDownload?.(url, `${name}.${extensionOf(url)}`, MediaStore.saveImageToGallery);
}
