import { type ReactNode, useEffect } from 'react';
import type { DimensionValue } from 'react-native';
import { BottomSheet } from '../BottomSheet';
import { getFullUrl } from '../fullUrl';
import { AttachmentViewerModal } from './AttachmentViewerModal';
import { useAttachmentViewer } from './useAttachmentViewer';

export type OpenAttachment = (url: string, name: string) => void;

type DetailSheetProps<Item> = {
  /** The sheet is open as long as there is one. */
  item: Item | undefined;
  /** Without it the sheet is as high as its content. */
  height?: DimensionValue;
  /** Stands above the content; the sheet can be pulled down by it. */
  header?: ReactNode;
  onClose: () => void;
  /** To open an attachment closes the sheet first. */
  children: (item: Item, openAttachment: OpenAttachment) => ReactNode;
};

/** The sheet in which a record is read, with the viewer that shows its pictures when the sheet has gone. */
export function DetailSheet<Item>({ item, height, header, onClose, children }: DetailSheetProps<Item>) {
  const viewer = useAttachmentViewer();
  const { openAttachmentFromModal, syncParentModalVisible } = viewer;
  const isOpen = item !== undefined;
  useEffect(() => syncParentModalVisible(isOpen), [isOpen, syncParentModalVisible]);
  return (
    <>
      <BottomSheet hasCloseButton visible={isOpen} height={height} header={header} onClose={onClose}>
        {isOpen
          ? children(item, async (url, name) => openAttachmentFromModal(await getFullUrl(url), name, onClose))
          : null}
      </BottomSheet>
      <AttachmentViewerModal
        visible={viewer.attachmentViewerVisible}
        imageUrl={viewer.attachmentImageUrl}
        title={viewer.attachmentTitle}
        onClose={viewer.closeAttachment}
      />
    </>
  );
}
