import type { PickedFile } from './formFileTypes';

export type PickedPicture = PickedFile & {
  /** In bytes; 0 when the device does not say. */
  size: number;
};

export type PictureRequest = {
  /** How many pictures at most; the camera takes one. */
  limit?: number;
  /** How much of a picture's detail is kept, from 0 to 1. */
  quality?: number;
  /** Pictures that are wider or taller, in pixels, are made smaller. */
  longestSide?: number;
};

/**
 * "refused" says that the app may not use the camera or the pictures, "unopened" that the device showed neither, and
 * "failed" that nothing of what was chosen could be read.
 */
export type PicturePick =
  | { status: 'picked'; pictures: PickedPicture[]; areSomeMissing?: boolean }
  | { status: 'cancelled' | 'refused' | 'failed' }
  | { status: 'unopened'; reason: string };
