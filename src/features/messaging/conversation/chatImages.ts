import { writeFileSize } from '@/components/attachments/writeFileSize';
import { i18n } from '@/i18n/i18n';
import type { PickedPicture, PicturePick, PictureRequest } from '@/platform/pictureTypes';
import { tell } from '../chatAlerts';
import { type ChatSection, chatText } from './chatText';

export const CHAT_MAX_IMAGE_SIZE_MB = 5;
const CHAT_MAX_IMAGE_BYTES = CHAT_MAX_IMAGE_SIZE_MB * 1024 * 1024;
const CHAT_ALLOWED_IMAGE_MIME_TYPES = ['image/jpeg', 'image/jpg', 'image/png'];

type ChatImageValidation =
  | { isValid: true }
  | { isValid: false; errorCode: 'type_not_allowed' }
  | { isValid: false; errorCode: 'size_exceeded'; formattedSize: string };

/** Whether a picture can be sent. Its name does not matter, and it may hide its size. */
export function validateChatImage({ type, size }: Pick<PickedPicture, 'type' | 'size'>): ChatImageValidation {
  if (!CHAT_ALLOWED_IMAGE_MIME_TYPES.includes(type.toLowerCase())) {
    return { isValid: false, errorCode: 'type_not_allowed' };
  }
  if (size <= CHAT_MAX_IMAGE_BYTES) return { isValid: true };
  return { isValid: false, errorCode: 'size_exceeded', formattedSize: writeFileSize(size) };
}

/** Why a picture cannot be sent; nothing for one that can. */
function describeRefusal(picture: PickedPicture, section: ChatSection) {
  const validation = validateChatImage(picture);
  if (validation.isValid) return '';
  if (validation.errorCode === 'type_not_allowed') return chatText(section, 'imageTypeNotAllowed');
  return chatText(section, 'imageSizeExceeded', { size: validation.formattedSize, maxMb: CHAT_MAX_IMAGE_SIZE_MB });
}

export type ImageSource = 'camera' | 'library' | 'file';

export const CHAT_PICTURES: PictureRequest = { limit: 5, quality: 0.8, longestSide: 1920 };

/** Gives the picked pictures that can be sent, and says what is wrong with the others. */
export function acceptPictures(pick: PicturePick, source: ImageSource, section: ChatSection): PickedPicture[] {
  if (pick.status === 'cancelled') return [];
  if (pick.status !== 'picked') {
    tell(i18n.t('common.error'), chatText(section, 'pickImageFailed'));
    return [];
  }
  const checked = pick.pictures.map((picture) => ({ picture, refusal: describeRefusal(picture, section) }));
  const refused = checked.filter(({ refusal }) => refusal);
  const errors = refused.map(({ picture, refusal }) => `${picture.name || 'Image'}: ${refusal}`);
  if (pick.areSomeMissing) errors.push(i18n.t('common.pictureFailed'));
  if (errors.length > 0) {
    const ofSeveral = chatText(section, 'someImagesNotAdded', { errors: errors.join('\n') });
    tell(i18n.t('common.error'), (source === 'camera' && refused[0]?.refusal) || ofSeveral);
  }
  return checked.filter(({ refusal }) => !refusal).map(({ picture }) => picture);
}
