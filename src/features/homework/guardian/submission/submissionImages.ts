import type { PickedPicture } from '@/platform/pictureTypes';
import { MAX_FILE_SIZE } from '../../homeworkRules';

export type SubmissionImage = PickedPicture;

const PICTURE_ENDINGS = ['jpg', 'jpeg', 'png'];

/** What stands behind the last dot of a name, unless it is no more than a part of a sentence. */
const endingOf = (name: string) => /\.([a-z]\w*)$/i.exec(name)?.[1]?.toLowerCase();

const isPicture = ({ name, type }: PickedPicture) =>
  type.startsWith('image/') || PICTURE_ENDINGS.includes(endingOf(name) ?? '');

type Selection = { images: SubmissionImage[]; problem?: string };

/** Those of the picked pictures that can be handed in, as many as there is room for, and what to say of the others. */
export function selectImages(picked: PickedPicture[], room: number): Selection {
  const pictures = picked.filter(isPicture).slice(0, room);
  if (picked.length > 0 && pictures.length === 0) {
    return { images: [], problem: 'Only JPG, JPEG, and PNG images are supported.' };
  }
  const images = pictures
    .filter(({ size }) => size <= MAX_FILE_SIZE)
    .map((picture) => {
      const ending = endingOf(picture.name);
      return ending ? { ...picture, type: `image/${ending}` } : picture;
    });
  const skipped = pictures.length - images.length;
  if (skipped === 0) return { images };
  const problem =
    images.length > 0 ? `${skipped} file(s) skipped because size exceeds 5MB.` : 'Selected files exceed 5MB limit.';
  return { images, problem };
}

/** "1.50 MB". */
export const writeSize = (bytes: number) => (bytes ? `${(bytes / 1024 / 1024).toFixed(2)} MB` : '0 MB');
