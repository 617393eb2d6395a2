import { showAlert } from '@/platform/alert';
import type { PickedFile } from '@/platform/formFileTypes';
import { pickPictures } from '@/platform/pictures';

type PictureQuestion = { title: string; message: string; camera: string; gallery: string; cancel: string };

/** Asks from where a picture comes. It gives none when the user, the device or its camera says no. */
export async function askForPicture(texts: PictureQuestion): Promise<PickedFile | undefined> {
  const source = await new Promise<'camera' | 'library' | undefined>((choose) => {
    showAlert(texts.title, texts.message, [
      { text: texts.camera, onPress: () => choose('camera') },
      { text: texts.gallery, onPress: () => choose('library') },
      { text: texts.cancel, style: 'cancel', onPress: () => choose(undefined) },
    ]);
  });
  const pick = source && (await pickPictures(source, { quality: 0.8, longestSide: 1920 }));
  return pick?.status === 'picked' ? pick.pictures[0] : undefined;
}
