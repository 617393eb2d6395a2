import { type ReactNode, useEffect } from 'react';
import { AttachmentViewerModal } from '@/components/attachments/AttachmentViewerModal';
import { useAttachmentViewer } from '@/components/attachments/useAttachmentViewer';
import { BottomSheet } from '@/components/BottomSheet';
import type { OpenAttachment } from './AttachmentRows';

type LeaveDetailSheetProps<Request> = {
  /** The sheet is open as long as there is one. */
  request: Request | undefined;
  onClose: () => void;
  /** Draws a `LeaveDetail`. To open an attachment closes the sheet first. */
  children: (request: Request, openAttachment: OpenAttachment) => ReactNode;
};

/** The sheet in which a leave request is read, with the viewer that shows its pictures when the sheet has gone. */
export function LeaveDetailSheet<Request>({ request, onClose, children }: LeaveDetailSheetProps<Request>) {
  const viewer = useAttachmentViewer();
  const { openAttachmentFromModal, syncParentModalVisible } = viewer;
  const isOpen = request !== undefined;
  useEffect(() => syncParentModalVisible(isOpen), [isOpen, syncParentModalVisible]);
  return (
    <>
      <BottomSheet visible={isOpen} onClose={onClose}>
        {isOpen ? children(request, (url, name) => openAttachmentFromModal(url, name, onClose)) : null}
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
