import { useState } from 'react';
import { useSending } from '@/core/http/useSending';
import type { PickedFile } from '@/platform/formFileTypes';
import type { PickedPicture } from '@/platform/pictureTypes';
import type { ChatMessageBody } from '../sendMessageForm';
import { type ImageSource, pickChatImages } from './chatImages';
import type { ChatSection } from './chatText';

/** What is written but not sent yet. */
export function useComposer(
  section: ChatSection,
  sendMessage: (body: ChatMessageBody) => Promise<boolean>,
  onSent: () => void,
) {
  const [text, setText] = useState('');
  const [pictures, setPictures] = useState<PickedPicture[]>([]);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const { isLoading: isSending, send } = useSending();
  const content = text.trim();

  const removePicture = (picture: PickedFile) => setPictures((last) => last.filter((one) => one !== picture));

  /** A picture goes out in a message of its own, the first with the text. What has gone out leaves the composer. */
  const submit = () =>
    send(async () => {
      const bodies: ChatMessageBody[] = pictures.map((image, index) => ({
        content: index === 0 ? content : '',
        image,
      }));
      let hasFailed = false;
      for (const body of bodies.length ? bodies : [{ content }]) {
        if (!(await sendMessage(body))) {
          hasFailed = true;
          continue;
        }
        if (body.content) setText('');
        if (body.image) removePicture(body.image);
      }
      if (!hasFailed) onSent();
    });

  return {
    text,
    /** The text on its way must still be here if it fails. */
    setText: (next: string) => !isSending && setText(next),
    pictures,
    removePicture,
    isSending,
    hasContent: !!content || pictures.length > 0,
    submit,
    isSheetOpen,
    openSheet: () => setIsSheetOpen(true),
    closeSheet: () => setIsSheetOpen(false),
    pick: async (source: ImageSource) => {
      const picked = await pickChatImages(source, section);
      setPictures((last) => [...last, ...picked]);
    },
  };
}
