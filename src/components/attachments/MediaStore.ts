import { galleryWriter } from '@/platform/gallery';

export const MediaStore = {
  /** Puts the picture at a local address into the device's gallery. */
  async saveImageToGallery(uri: string) {
    if (!galleryWriter) {
      throw new Error('MediaStoreModule is not available. Make sure the native module is properly linked.');
    }
    return galleryWriter.saveImageToGallery(uri);
  },
};
