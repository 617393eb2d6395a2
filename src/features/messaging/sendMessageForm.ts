import { post } from '@/core/http/ask';
import { ENV } from '@/core/session/config';
import { appendFile } from '@/platform/formFile';
import type { PickedFile } from '@/platform/formFileTypes';

export type ChatMessageBody = { content: string; image?: PickedFile };

async function buildChatMessageFormData({ content, image }: ChatMessageBody): Promise<FormData> {
  const form = new FormData();
  form.append('content', content);
  // Some pickers give a bare path.
  if (image) await appendFile(form, 'image', { ...image, uri: image.uri.replace(/^\//, 'file:///') });
  return form;
}

export const sendMessageForm = (path: string, body: ChatMessageBody) =>
  post(path, () => buildChatMessageFormData(body), {
    // Only a picture needs the long time that other forms get.
    timeout: body.image ? undefined : ENV.API_TIMEOUT,
  });
