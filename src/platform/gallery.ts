import { Asset, requestPermissionsAsync } from 'expo-media-library';

/** Absent where the device has no gallery that an app may write to. */
export const galleryWriter: { saveImageToGallery(uri: string): Promise<void> } | undefined = {
  async saveImageToGallery(uri) {
    const { granted } = await requestPermissionsAsync(true);
    if (!granted) throw new Error('Permission to save pictures was not given.');
    await Asset.create(uri);
  },
};
