import { showAlert } from '@/platform/alert';

export const LEAVE_PICTURE = { quality: 0.8, longestSide: 1920 };

type PictureQuestion = { title: string; message: string; camera: string; gallery: string; cancel: string };

/** Asks from where a picture comes. */
export const askForPicture = (texts: PictureQuestion, onChosen: (source: 'camera' | 'library') => void) =>
  showAlert(texts.title, texts.message, [
    { text: texts.camera, onPress: () => onChosen('camera') },
    { text: texts.gallery, onPress: () => onChosen('library') },
    { text: texts.cancel, style: 'cancel' },
  ]);
