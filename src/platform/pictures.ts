import { manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { fileSize } from './fileSize';
import type { PickedPicture, PicturePick, PictureRequest } from './pictureTypes';

const isTooLarge = ({ width, height }: ImagePicker.ImagePickerAsset, { longestSide }: PictureRequest) =>
  Math.max(width, height) > (longestSide ?? Number.POSITIVE_INFINITY);

async function convert(picture: ImagePicker.ImagePickerAsset, request: PictureRequest) {
  const { longestSide, quality = 1, withDataUrl = false } = request;
  const format = withDataUrl && picture.mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const type = `image/${format}`;
  const resize = picture.width >= picture.height ? { width: longestSide } : { height: longestSide };
  const { uri, base64 } = await manipulateAsync(picture.uri, isTooLarge(picture, request) ? [{ resize }] : [], {
    format,
    compress: quality,
    base64: withDataUrl,
  });
  const dataUrl = base64 && `data:${type};base64,${base64}`;
  return { uri, type, size: await fileSize(uri), ...(dataUrl && { dataUrl }) };
}

const endingOf = (type: string) => type.split('/')[1]?.replace('jpeg', 'jpg') ?? 'jpg';

async function toPicture(picture: ImagePicker.ImagePickerAsset, request: PictureRequest): Promise<PickedPicture> {
  const type = picture.mimeType ?? 'image/jpeg';
  const name = picture.fileName || `photo_${Date.now()}.${endingOf(type)}`;
  if (!isTooLarge(picture, request) && !request.withDataUrl) {
    return { uri: picture.uri, name, type, size: picture.fileSize ?? 0 };
  }
  const converted = await convert(picture, request);
  // The name has to say what the file is now.
  return { ...converted, name: `${name.replace(/\.\w+$/, '')}.${endingOf(converted.type)}` };
}

/** Nothing when the app may not use the camera. */
async function openPicker(source: 'camera' | 'library', { limit = 1, quality = 1 }: PictureRequest) {
  const options = { mediaTypes: 'images', quality } as const;
  if (source === 'library') {
    const several = { allowsMultipleSelection: limit > 1, selectionLimit: limit };
    return ImagePicker.launchImageLibraryAsync({ ...options, ...several });
  }
  const { granted } = await ImagePicker.requestCameraPermissionsAsync();
  return granted ? ImagePicker.launchCameraAsync(options) : undefined;
}

/** Lets the user take a picture, or choose some of those on the device. */
export async function pickPictures(source: 'camera' | 'library', request: PictureRequest = {}): Promise<PicturePick> {
  let result: ImagePicker.ImagePickerResult | undefined;
  try {
    result = await openPicker(source, request);
  } catch (error) {
    return { status: 'unopened', reason: String(error) };
  }
  if (!result) return { status: 'refused' };
  if (result.canceled) return { status: 'cancelled' };
  try {
    const chosen = result.assets.slice(0, request.limit ?? 1);
    return { status: 'picked', pictures: await Promise.all(chosen.map((picture) => toPicture(picture, request))) };
  } catch {
    return { status: 'failed' };
  }
}
