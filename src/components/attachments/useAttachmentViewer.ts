import { useMemo, useRef, useState } from 'react';
import { isImageAttachmentUrl } from './attachmentUrls';
import { openNonImageAttachment } from './openNonImageAttachment';
import { openImageFromDrawerModal, syncImageViewerWithDrawer } from './waitForModalDismiss';

type Viewer = { visible: boolean; imageUrl?: string; title?: string };
type Text = string | null | undefined;

const CLOSED: Viewer = { visible: false };

/** Opens a screen's attachments: pictures in an `AttachmentViewerModal`, everything else outside the app. */
export function useAttachmentViewer() {
  const [viewer, setViewer] = useState(CLOSED);
  const pendingOpenRef = useRef(false);

  const actions = useMemo(() => {
    const close = () => setViewer(CLOSED);

    function openAttachment(url: Text, title?: Text) {
      if (!url?.trim()) return;
      if (isImageAttachmentUrl(url)) setViewer({ visible: true, imageUrl: url, title: title?.trim() || undefined });
      else void openNonImageAttachment(url, title);
    }

    return {
      openAttachment,
      /** For an attachment in a drawer or dialog, which has to be gone before the attachment can open. */
      openAttachmentFromModal(url: Text, title: Text, closeParent: () => void) {
        if (!url?.trim()) return;
        openImageFromDrawerModal({
          isDrawerOpen: true,
          pendingOpenRef,
          dismissDrawer: closeParent,
          onOpen: () => openAttachment(url, title),
        });
      },
      /** To be called whenever the drawer or dialog opens or closes. */
      syncParentModalVisible: (parentVisible: boolean) =>
        syncImageViewerWithDrawer(parentVisible, pendingOpenRef, close),
      closeAttachment() {
        pendingOpenRef.current = false;
        close();
      },
    };
  }, []);

  return {
    attachmentViewerVisible: viewer.visible,
    attachmentImageUrl: viewer.imageUrl,
    attachmentTitle: viewer.title,
    ...actions,
  };
}
