import { getDocumentAsync } from 'expo-document-picker';
import type { PicturePick } from './pictureTypes';

/** Lets the user choose files of one kind, such as "image/*", wherever the device keeps some. */
export async function pickDocuments(kind: string, { multiple = true } = {}): Promise<PicturePick> {
  try {
    const { assets } = await getDocumentAsync({ type: kind, multiple, base64: false });
    if (!assets?.length) return { status: 'cancelled' };
    const pictures = assets.map(({ uri, name, mimeType = 'image/jpeg', size = 0 }) => ({
      uri,
      name,
      type: mimeType,
      size,
    }));
    return { status: 'picked', pictures };
  } catch {
    return { status: 'failed' };
  }
}
