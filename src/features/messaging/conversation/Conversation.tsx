import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AttachmentViewerModal } from '@/components/attachments/AttachmentViewerModal';
import type { ListHandle } from '@/components/LoadedList';
import { useSending } from '@/core/http/useSending';
import type { RecordId } from '@/core/session/types';
import { useKeyboardHeight } from '@/platform/keyboard';
import { PlaceKeeper } from '@/platform/PlaceKeeper';
import { Spacing } from '@/theme';
import { tell } from '../chatAlerts';
import type { ChatMessage } from '../chatTypes';
import { Composer } from './Composer';
import type { ConversationWords } from './conversationWords';
import { MessageList } from './MessageList';
import { MessageOptions } from './MessageOptions';
import type { HeldMessage, ShowMessage } from './MessageRow';
import { savePicture } from './savePicture';
import type { ComposerOptions } from './useComposer';

type ConversationProps = Omit<ComposerOptions, 'section'> & {
  messages: ChatMessage[];
  /** Must stay the same function as long as it shows messages the same way. */
  show: ShowMessage;
  words: ConversationWords;
  /** Whether an opened picture can be saved; its message always offers it. */
  canSaveOpened: boolean;
  deleteMessage: (id: RecordId) => Promise<boolean>;
  loadMoreMessages?: () => void;
  isLoadingMore?: boolean;
};

export function Conversation(props: ConversationProps) {
  const { messages, show, words, canSaveOpened, deleteMessage } = props;
  const { bottom } = useSafeAreaInsets();
  const keyboardHeight = useKeyboardHeight();
  const list = useRef<ListHandle<ChatMessage>>(null);
  const [openedPicture, setOpenedPicture] = useState<string>();
  const [heldMessage, setHeldMessage] = useState<HeldMessage>();
  const { isLoading: isSaving, send: runOnce } = useSending();

  const save = (url: string) =>
    runOnce(async () => {
      try {
        if (await savePicture(url)) tell(...words.saved);
      } catch (error) {
        tell(...words.describeFailedSave(error));
      }
    });
  const closePicture = () => setOpenedPicture(undefined);
  // At once: a row that comes meanwhile would stop the list on its way.
  const showNewest = useCallback(() => list.current?.scrollToOffset({ offset: 0, animated: false }), []);

  return (
    <View style={[styles.space, { paddingBottom: Math.max(bottom, 12, keyboardHeight + Spacing.sm) }]}>
      <PlaceKeeper list={list} rows={messages} />
      <MessageList
        ref={list}
        messages={messages}
        show={show}
        onPictureOpened={setOpenedPicture}
        onMessageHeld={setHeldMessage}
        onTopReached={props.loadMoreMessages}
        isLoadingOlder={!!props.isLoadingMore}
      />
      <Composer
        place={props.place}
        section={words.section}
        canWriteAhead={props.canWriteAhead}
        sendMessage={props.sendMessage}
        onWrite={showNewest}
      />
      <MessageOptions
        message={heldMessage}
        words={words}
        isSaving={isSaving}
        onSave={save}
        deleteMessage={deleteMessage}
        onClose={() => setHeldMessage(undefined)}
      />
      <AttachmentViewerModal
        visible={!!openedPicture}
        imageUrl={openedPicture}
        onClose={closePicture}
        onError={() => tell('Error', 'Failed to load image. Please try again.', closePicture)}
        onDownload={canSaveOpened && openedPicture ? () => save(openedPicture) : undefined}
        downloadLabel={words.save}
        isDownloading={isSaving}
      />
    </View>
  );
}

const styles = StyleSheet.create({ space: { flex: 1 } });
