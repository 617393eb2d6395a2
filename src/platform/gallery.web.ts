/** A browser has no gallery that a page may write to. */
export const galleryWriter: { saveImageToGallery(uri: string): Promise<void> } | undefined = undefined;
