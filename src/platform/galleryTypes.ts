/** Puts the picture at a local address into the device's gallery. */
export type GalleryWriter = { saveImageToGallery(uri: string): Promise<void> };

/** The user does not let the app save pictures. */
export class GalleryPermissionError extends Error {
  constructor() {
    super('Permission to save pictures was not given.');
  }
}
