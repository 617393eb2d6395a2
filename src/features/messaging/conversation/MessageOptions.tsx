import Copy from 'lucide-react-native/icons/copy';
import ImageDown from 'lucide-react-native/icons/image-down';
import Trash from 'lucide-react-native/icons/trash-2';
import { ChoiceSheet, type SheetChoice } from '@/components/ChoiceSheet';
import { useSending } from '@/core/http/useSending';
import type { RecordId } from '@/core/session/types';
import { showAlert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';
import { useTheme } from '@/theme';
import { tell } from '../chatAlerts';
import type { ConversationWords } from './conversationWords';
import type { HeldMessage } from './MessageRow';
import { firstImageUrl } from './shownMessage';

type MessageOptionsProps = {
  /** None while the sheet is closed. */
  message?: HeldMessage;
  words: ConversationWords;
  isSaving: boolean;
  onSave: (url: string) => void;
  deleteMessage: (id: RecordId) => Promise<boolean>;
  onClose: () => void;
};

/** What can be done with one message. */
export function MessageOptions({ message, words, isSaving, onSave, deleteMessage, onClose }: MessageOptionsProps) {
  const { colors } = useTheme();
  const { isLoading: isDeleting, send } = useSending();
  if (!message) return <ChoiceSheet visible={false} choices={[]} onClose={onClose} />;

  const copy = async () => {
    await copyText(message.copyText);
    tell(...words.copied);
  };
  const deleteIt = () =>
    send(async () => {
      const isDeleted = await deleteMessage(message.id);
      onClose();
      if (isDeleted) tell(...words.deleted);
    });
  const askToDelete = () =>
    showAlert(...words.askToDelete, [
      { text: words.cancel, style: 'cancel' },
      { text: words.delete, style: 'destructive', onPress: deleteIt },
    ]);

  const imageUrl = firstImageUrl(message);
  const choices: (SheetChoice | false)[] = [
    !!message.copyText && { label: words.copy, Icon: Copy, onChoose: copy },
    !!imageUrl && { label: words.save, Icon: ImageDown, disabled: isSaving, onChoose: () => onSave(imageUrl) },
    message.isOwn && {
      label: words.delete,
      Icon: Trash,
      color: colors.error,
      disabled: isDeleting,
      staysOpen: true,
      onChoose: askToDelete,
    },
  ];
  return (
    <ChoiceSheet
      visible
      title={words.options}
      choices={choices.filter((choice) => choice !== false)}
      cancelLabel={words.cancel}
      onClose={onClose}
    />
  );
}
