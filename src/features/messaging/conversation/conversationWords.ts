import { i18n } from '@/i18n/i18n';
import { GalleryPermissionError } from '@/platform/galleryTypes';
import { type ChatSection, chatText } from './chatText';

type Alert = [title: string, message?: string];

/** What a conversation says about its messages. */
export type ConversationWords = {
  section: ChatSection;
  options: string;
  copy: string;
  save: string;
  delete: string;
  cancel: string;
  copied: Alert;
  askToDelete: Alert;
  deleted: Alert;
  saved: Alert;
  describeFailedSave: (error: unknown) => Alert;
};

const messageOf = (error: unknown) => String((error as Error | undefined)?.message);

/** In the user's language. */
export function schoolWords(section: ChatSection): ConversationWords {
  const t = (name: string) => chatText(section, name);
  return {
    section,
    options: t('messageOptions'),
    copy: t('copy'),
    save: t('saveToGallery'),
    delete: t('delete'),
    cancel: i18n.t('common.cancel'),
    copied: [t('copySuccess')],
    askToDelete: [t('deleteConfirmTitle'), t('deleteConfirmMessage')],
    deleted: [t('deleteSuccess')],
    saved: [t('saveImageSuccess')],
    describeFailedSave: (error) => [
      t('storagePermissionTitle'),
      t(/permission|denied/i.test(messageOf(error)) ? 'storagePermissionMessage' : 'saveImageFailed'),
    ],
  };
}

const SAVE_FAILURES: [sign: string, text: string][] = [
  ['ENOENT', 'Image not found. The image may have been moved or deleted.'],
  ['network', 'Network error. Please check your internet connection and try again.'],
  ['permission', 'Permission denied. Please allow storage access in settings.'],
  ['404', 'Image not found on server. It may have been removed.'],
];

/** In English for every guardian. */
export const GUARDIAN_WORDS: ConversationWords = {
  section: 'messaging',
  options: 'Message Options',
  copy: 'Copy',
  save: 'Save to Gallery',
  delete: 'Delete',
  cancel: 'Cancel',
  copied: ['Copied', 'Message copied to clipboard'],
  askToDelete: ['Delete Message', 'Are you sure you want to delete this message?'],
  deleted: ['Success', 'Message deleted successfully'],
  saved: ['Success', 'Image saved to gallery successfully!'],
  describeFailedSave(error) {
    if (error instanceof GalleryPermissionError) {
      return ['Permission Required', 'Storage permission is required to save images to your gallery.'];
    }
    const [, text] = SAVE_FAILURES.find(([sign]) => messageOf(error).includes(sign)) ?? [];
    return ['Error', text ?? 'Failed to save image to gallery. Please try again.'];
  },
};
