import { useRef, useState } from 'react';
import { useArePicturesComing, usePicturePicking } from '@/components/attachments/usePicturePicking';
import { useSending } from '@/core/http/useSending';
import { rememberSession } from '@/core/session/rememberSession';
import { getActiveRole } from '@/core/session/storedSession';
import { useDraft } from '@/core/session/useDraft';
import { pickDocuments } from '@/platform/documents';
import type { PickedFile } from '@/platform/formFileTypes';
import { type OnChosen, shrinkPictures } from '@/platform/pictures';
import type { PickedPicture, PicturePick, PictureRequest } from '@/platform/pictureTypes';
import type { ChatMessageBody } from '../sendMessageForm';
import { acceptPictures, CHAT_PICTURES, type ImageSource } from './chatImages';
import type { ChatSection } from './chatText';
import type { Outcome } from './useConversation';

export type ComposerOptions = {
  /** Names the conversation, and as whom the user takes part in it. */
  place: string;
  section: ChatSection;
  /** Whether the next message can be written while the last one is on its way. */
  canWriteAhead: boolean;
  sendMessage: (id: string, body: ChatMessageBody, onArrived: () => void) => Promise<Outcome>;
};

type Writing = {
  text: string;
  /** The text that has been sent off, until it has arrived. After a failure it stands before the other one again. */
  departed?: string;
  /** Names the message from its first letter on: if the app ends while it is sent, the next try looks for this one. */
  id?: string;
};

const EMPTY: Writing = { text: '' };
const newId = () => String(Date.now());

/** Pictures take their time. What is still waiting must not go out for whoever signs in next, nor in another role. */
async function rememberSender() {
  const isSameSession = rememberSession();
  const role = await getActiveRole();
  return async () => (await getActiveRole()) === role && isSameSession();
}

const pickFiles = async (...asked: [PictureRequest, OnChosen]) =>
  shrinkPictures(await pickDocuments('image/*'), ...asked);

/** What is written but has not arrived yet. */
export function useComposer({ place, section, canWriteAhead, sendMessage }: ComposerOptions, onSent: () => void) {
  const [writing = EMPTY, setWriting] = useDraft<Writing | undefined>(`${place}/text`, undefined);
  const [pictures = [], setPictures] = useDraft<PickedPicture[] | undefined>(`${place}/pictures`, undefined);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [failures, setFailures] = useState(0);
  const { isLoading: isSending, send } = useSending(place);

  const wholeText = [writing.departed, writing.text].filter(Boolean).join('\n');
  const isWritingAhead = isSending && canWriteAhead;
  const text = isWritingAhead ? writing.text : wholeText;
  const canWrite = !isSending || canWriteAhead;

  /** Where nothing is written, nothing is kept. */
  const changeWriting = (update: (last: Writing) => Writing) =>
    setWriting((last = EMPTY) => {
      const next = update(last);
      return next.text || next.departed ? next : undefined;
    });
  const setText = (next: string) => {
    if (isWritingAhead) changeWriting((last) => ({ ...last, text: next }));
    else if (canWrite) changeWriting(({ id = newId() }) => ({ text: next, id }));
  };

  const removePicture = ({ uri }: PickedFile) =>
    setPictures((last = []) => {
      const others = last.filter((one) => one.uri !== uri);
      return others.length ? others : undefined;
    });

  /** A picture goes out in a message of its own, the first with the text. What has arrived leaves the composer. */
  const sendAll = async () => {
    const { id = newId() } = writing;
    // What could not be sent goes out as it was: the school may have it. What was written meanwhile is the next message.
    const next = writing.departed ? writing.text : '';
    const departed = (next ? (writing.departed ?? '') : wholeText).trim();
    changeWriting(() => ({ text: next, departed, id }));
    const isSameSender = await rememberSender();
    let hasFailed = false;
    for (const [index, image] of (pictures.length ? pictures : [undefined]).entries()) {
      if (!(await isSameSender())) return;
      // Each lies under the draft that it is part of.
      const key = image ? `pictures/${image.name}/${image.size}` : `text/${id}`;
      const outcome = await sendMessage(key, { content: index === 0 ? departed : '', image }, () => {
        if (index === 0) changeWriting((last) => ({ text: last.text, id: newId() }));
        if (image) removePicture(image);
      });
      if (outcome !== 'sent') hasFailed = true;
      if (image && outcome === 'arrivedEarlier') removePicture(image);
      // The next one could be taken for it.
      if (outcome === 'unknown' || outcome === 'arrivedEarlier') break;
    }
    if (hasFailed) setFailures((last) => last + 1);
    else onSent();
  };

  /** A photo that was taken while the phone had ended the app comes from the camera. */
  const source = useRef<ImageSource>('camera');
  const addPictures = (pick: PicturePick) => {
    const accepted = acceptPictures(pick, source.current, section);
    if (accepted.length) setPictures((last = []) => [...last, ...accepted]);
  };
  const picturesKey = `${place}/pictures`;
  const pickPictures = usePicturePicking(picturesKey, CHAT_PICTURES, addPictures);
  const arePicturesComing = useArePicturesComing(picturesKey);

  return {
    text,
    /** What has left the field and is on its way. */
    departedText: isWritingAhead ? writing.departed : undefined,
    canWrite,
    setText,
    /** How often something has come back that could not be sent. */
    failures,
    pictures,
    removePicture,
    /** The words to a photo can be written while it is made ready, but do not leave without it. */
    isBusy: isSending || arePicturesComing,
    hasContent: !!text.trim() || pictures.length > 0,
    submit: () => send(sendAll),
    isSheetOpen,
    openSheet: () => setIsSheetOpen(true),
    closeSheet: () => setIsSheetOpen(false),
    async pick(from: ImageSource) {
      source.current = from;
      await pickPictures(from === 'file' ? pickFiles : from);
    },
  };
}
