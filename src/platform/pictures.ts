import { manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { drawable } from './drawable';
import { fileSize } from './fileSize';
import type { PickedPicture, PicturePick, PictureRequest } from './pictureTypes';

/** Is told when something was chosen, which then takes its time to be made ready. */
export type OnChosen = (pick: Promise<PicturePick>) => void;

/** Nobody can read a long screenshot that is narrower. */
const LEAST_WIDTH = 430;

const formatOf = (type?: string) => (type === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG);

/** Phones also take pictures that no school can read. What is sent is a PNG or a JPEG, and says so. */
async function toPicture(picture: ImagePicker.ImagePickerAsset, request: PictureRequest): Promise<PickedPicture> {
  const { longestSide = Number.POSITIVE_INFINITY, quality = 1 } = request;
  const source = await drawable(picture.uri);
  const { width, height } = picture.width ? picture : await manipulateAsync(source, []);
  const [shorter, longer] = [Math.min(width, height), Math.max(width, height)];
  const longest = Math.max(longestSide, Math.round((LEAST_WIDTH * longer) / shorter));
  const isTooLarge = longer > longest;
  const resize = width >= height ? { width: longest } : { height: longest };
  const format = formatOf(picture.mimeType);
  const { uri } = await manipulateAsync(source, isTooLarge ? [{ resize }] : [], { format, compress: quality });
  const name = picture.fileName?.replace(/\.\w+$/, '') || `photo_${Date.now()}`;
  const ending = format === SaveFormat.PNG ? 'png' : 'jpg';
  return { uri, name: `${name}.${ending}`, type: `image/${format}`, size: await fileSize(uri) };
}

/** Browsers cannot read what some phones take, but the school may: it goes out as it is. */
async function toOriginal({ uri, fileName, mimeType }: ImagePicker.ImagePickerAsset) {
  if (!fileName || !/\.hei[cf]$/i.test(fileName)) return undefined;
  return { uri, name: fileName, type: mimeType || 'image/heic', size: await fileSize(uri) };
}

/** One after the other: several at once are more than the memory of a cheap phone holds. */
async function makeReady(assets: ImagePicker.ImagePickerAsset[], request: PictureRequest): Promise<PicturePick> {
  const pictures: PickedPicture[] = [];
  const chosen = assets.slice(0, request.limit ?? 1);
  for (const picture of chosen) {
    const read = await toPicture(picture, request)
      .catch(() => toOriginal(picture))
      .catch(() => undefined);
    if (read) pictures.push(read);
  }
  if (pictures.length === 0) return { status: 'failed' };
  return { status: 'picked', pictures, ...(pictures.length < assets.length && { areSomeMissing: true }) };
}

function toPick(result: ImagePicker.ImagePickerResult, request: PictureRequest, onChosen?: OnChosen) {
  if (result.canceled) return { status: 'cancelled' } as const;
  const pick = makeReady(result.assets, request);
  onChosen?.(pick);
  return pick;
}

/** Nothing when the app may not use the camera. */
async function openPicker(source: 'camera' | 'library', { limit = 1 }: PictureRequest) {
  if (source === 'library') {
    const several = { allowsMultipleSelection: limit > 1, selectionLimit: limit };
    return ImagePicker.launchImageLibraryAsync({ mediaTypes: 'images', ...several });
  }
  const { granted } = await ImagePicker.requestCameraPermissionsAsync();
  return granted ? ImagePicker.launchCameraAsync({ mediaTypes: 'images' }) : undefined;
}

/** Lets the user take a picture, or choose some of those on the device. */
export async function pickPictures(
  source: 'camera' | 'library',
  request: PictureRequest = {},
  onChosen?: OnChosen,
): Promise<PicturePick> {
  try {
    const result = await openPicker(source, request);
    return result ? await toPick(result, request, onChosen) : { status: 'refused' };
  } catch (error) {
    return { status: 'unopened', reason: String(error) };
  }
}

/** Pictures that were chosen among the phone's files go out like those from its gallery. */
export async function shrinkPictures(
  pick: PicturePick,
  request: PictureRequest,
  onChosen?: OnChosen,
): Promise<PicturePick> {
  if (pick.status !== 'picked') return pick;
  const assets = pick.pictures.map((file) => ({
    uri: file.uri,
    fileName: file.name,
    mimeType: file.type,
    // A file does not tell.
    width: 0,
    height: 0,
  }));
  return toPick({ canceled: false, assets }, { ...request, limit: assets.length }, onChosen);
}

/** What was picked while the phone ended the app. It gives that once. */
export async function takeUpPictures(request: PictureRequest, onChosen?: OnChosen): Promise<PicturePick | undefined> {
  const result = await ImagePicker.getPendingResultAsync();
  return result && 'assets' in result ? toPick(result, request, onChosen) : undefined;
}

/** For a picture that travels inside JSON. */
export async function toDataUrl({ uri, type }: Pick<PickedPicture, 'uri' | 'type'>, quality = 1): Promise<string> {
  const { base64 } = await manipulateAsync(uri, [], { format: formatOf(type), compress: quality, base64: true });
  if (!base64) throw new Error('The picture is empty');
  return `data:${type};base64,${base64}`;
}
