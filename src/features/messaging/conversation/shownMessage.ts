import { fileAddress } from '@/components/fullUrl';
import { normalizeAppSessionRole, ROLE_NAMES } from '@/core/session/roles';
import type { AppRole } from '@/core/session/types';
import type { ChatAttachment, ChatMessage } from '../chatTypes';

export type ShownAttachment = { url: string; name: string; isImage: boolean };

/** A message as it is drawn. */
export type ShownMessage = {
  isOwn: boolean;
  senderRole: string;
  senderName: string;
  senderPicture: string;
  text: string;
  /** What was written before it was translated. */
  originalText: string;
  attachments: ShownAttachment[];
  /** Empty where there is nothing to copy. */
  copyText: string;
};

const IMAGE_ENDING = /\.(jpe?g|png|gif|webp)$/i;

function showAttachment({ url, file_name: name, mime_type: mimeType, type }: ChatAttachment, fileRoot: string) {
  const address = fileAddress(url, fileRoot);
  const isImage = /^image(\/|$)/.test(type) || mimeType.startsWith('image/') || IMAGE_ENDING.test(address);
  return { url: address, name: name || 'File', isImage };
}

export const firstImageUrl = ({ attachments }: Pick<ShownMessage, 'attachments'>) =>
  attachments.find(({ isImage }) => isImage)?.url ?? '';

/** What both sides show alike. A sender without a type counts as of `usualType`, and one without a name has to get one. */
export function showMessage(
  message: ChatMessage,
  fileRoot: string,
  usualType: AppRole,
  nameUnnamed = (type: AppRole) => ROLE_NAMES[type],
): ShownMessage {
  const { sender, content } = message;
  const senderType = sender.type ? (normalizeAppSessionRole(sender.type) ?? 'teacher') : usualType;
  const translation = content.is_translated ? content.translated_text : '';
  const text = translation || content.original_text;
  return {
    isOwn: !!message.is_own_message,
    senderRole: ROLE_NAMES[senderType],
    senderName: sender.name || nameUnnamed(senderType),
    senderPicture: sender.avatar,
    text,
    originalText: translation && content.original_text,
    attachments: message.attachments.map((attachment) => showAttachment(attachment, fileRoot)),
    copyText: text,
  };
}
