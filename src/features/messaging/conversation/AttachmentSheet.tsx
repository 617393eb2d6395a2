import Camera from 'lucide-react-native/icons/camera';
import FolderOpen from 'lucide-react-native/icons/folder-open';
import Images from 'lucide-react-native/icons/images';
import { ChoiceSheet } from '@/components/ChoiceSheet';
import { CHAT_MAX_IMAGE_SIZE_MB, type ImageSource } from './chatImages';
import { type ChatSection, chatText } from './chatText';

type AttachmentSheetProps = {
  visible: boolean;
  section: ChatSection;
  onPick: (source: ImageSource) => void;
  onClose: () => void;
};

/** Asks where the pictures for a message come from. */
export function AttachmentSheet({ visible, section, onPick, onClose }: AttachmentSheetProps) {
  return (
    <ChoiceSheet
      visible={visible}
      title="Add Attachment"
      hint={chatText(section, 'attachmentLimits', { maxMb: CHAT_MAX_IMAGE_SIZE_MB })}
      cancelLabel="Cancel"
      onClose={onClose}
      choices={[
        { label: 'Camera', Icon: Camera, onChoose: () => onPick('camera') },
        { label: chatText(section, 'photoLibrary'), Icon: Images, onChoose: () => onPick('library') },
        { label: chatText(section, 'chooseFile'), Icon: FolderOpen, onChoose: () => onPick('file') },
      ]}
    />
  );
}
