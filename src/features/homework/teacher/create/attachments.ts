import type { PickedPicture } from '@/platform/pictureTypes';
import { MAX_FILE_SIZE } from '../../homeworkRules';
import type { LocalAttachment } from './homeworkDraft';

const PHOTO_ENDINGS = ['jpg', 'jpeg', 'png', 'heic', 'heif'];

/** Whatever the device calls an image passes, and so does what it knows nothing about. */
function isPhoto({ name, type }: PickedPicture) {
  const ending = /\.([^.]*)$/.exec(name)?.[1]?.toLowerCase();
  return PHOTO_ENDINGS.includes(ending ?? '') || type.toLowerCase().startsWith('image/') || (!type && !ending);
}

type Selection = { photos: LocalAttachment[]; problem?: 'unsupported' | 'tooLarge' };

/** Those of the picked pictures that can be sent, and the one thing to say of the others. */
export function selectPhotos(picked: PickedPicture[]): Selection {
  const supported = picked.filter(isPhoto);
  const photos = supported
    .filter(({ size }) => size <= MAX_FILE_SIZE)
    .map(({ uri, name, size }): LocalAttachment => {
      return { uri, name: name.trim().replace(/\.hei[cf]$/i, '.jpg'), type: 'photo', size };
    });
  if (photos.length === 0 && supported.length < picked.length) return { photos, problem: 'unsupported' };
  return { photos, problem: photos.length < supported.length ? 'tooLarge' : undefined };
}
