import type { GalleryWriter } from './galleryTypes';

/** A browser has no gallery that a page may write to. */
export const galleryWriter: GalleryWriter | undefined = undefined;
