import { useMemo, useState } from 'react';
import { useSending } from '@/core/http/useSending';
import { rememberSession } from '@/core/session/rememberSession';
import { getActiveRole } from '@/core/session/storedSession';
import type { PickedFile } from '@/platform/formFileTypes';
import type { PickedPicture } from '@/platform/pictureTypes';
import type { ChatMessageBody } from '../sendMessageForm';
import { type ImageSource, pickChatImages } from './chatImages';
import type { ChatSection } from './chatText';

/** Pictures take their time. What is still waiting must not go out for whoever signs in next, nor in another role. */
async function rememberSender() {
  const isSameSession = rememberSession();
  const role = await getActiveRole();
  return async () => (await getActiveRole()) === role && isSameSession();
}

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
  /** Stays the same object until other words are written. */
  const textAlone = useMemo((): ChatMessageBody => ({ content }), [content]);

  const removePicture = (picture: PickedFile) => setPictures((last) => last.filter((one) => one !== picture));

  /** A picture goes out in a message of its own, the first with the text. What has gone out leaves the composer. */
  const submit = () =>
    send(async () => {
      const bodies: ChatMessageBody[] = pictures.map((image, index) => ({
        content: index === 0 ? content : '',
        image,
      }));
      const isSameSender = await rememberSender();
      let hasFailed = false;
      for (const body of bodies.length ? bodies : [textAlone]) {
        if (!(await isSameSender())) return;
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
