import { manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { fileSize } from './fileSize';
import type { PickedPicture, PicturePick, PictureRequest } from './pictureTypes';

async function makeSmaller(picture: ImagePicker.ImagePickerAsset, longestSide: number, quality: number) {
  const isWide = picture.width >= picture.height;
  const resize = isWide ? { width: longestSide } : { height: longestSide };
  const { uri } = await manipulateAsync(picture.uri, [{ resize }], { format: SaveFormat.JPEG, compress: quality });
  return { uri, type: 'image/jpeg', size: await fileSize(uri) };
}

async function toPicture(picture: ImagePicker.ImagePickerAsset, request: PictureRequest): Promise<PickedPicture> {
  const { longestSide = Number.POSITIVE_INFINITY, quality = 1 } = request;
  const type = picture.mimeType ?? 'image/jpeg';
  const ending = type.split('/')[1]?.replace('jpeg', 'jpg') ?? 'jpg';
  const name = picture.fileName || `photo_${Date.now()}.${ending}`;
  if (Math.max(picture.width, picture.height) <= longestSide) {
    return { uri: picture.uri, name, type, size: picture.fileSize ?? 0 };
  }
  const smaller = await makeSmaller(picture, longestSide, quality);
  // The name has to say what the file is now.
  return { ...smaller, name: `${name.replace(/\.\w+$/, '')}.jpg` };
}

/** Lets the user take a picture, or choose some of those on the device. */
export async function pickPictures(source: 'camera' | 'library', request: PictureRequest = {}): Promise<PicturePick> {
  const { limit = 1, quality = 1 } = request;
  try {
    if (source === 'camera' && !(await ImagePicker.requestCameraPermissionsAsync()).granted) {
      return { status: 'refused' };
    }
    const options = { mediaTypes: 'images', quality } as const;
    const result =
      source === 'camera'
        ? await ImagePicker.launchCameraAsync(options)
        : await ImagePicker.launchImageLibraryAsync({
            ...options,
            allowsMultipleSelection: limit > 1,
            selectionLimit: limit,
          });
    if (result.canceled) return { status: 'cancelled' };
    const pictures = await Promise.all(result.assets.slice(0, limit).map((picture) => toPicture(picture, request)));
    return { status: 'picked', pictures };
  } catch {
    return { status: 'failed' };
  }
}
