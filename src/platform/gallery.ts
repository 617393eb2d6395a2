import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { GalleryPermissionError, type GalleryWriter } from './galleryTypes';

/** Absent where the device has no gallery that an app may write to. */
export const galleryWriter: GalleryWriter | undefined = {
  async saveImageToGallery(uri) {
    const { granted } = await requestPermissionsAsync(true);
    if (!granted) throw new GalleryPermissionError();
    await Asset.create(uri);
  },
};
