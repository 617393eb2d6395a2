import { runAfterInteractions } from '@/platform/interactions';

/** A modal that opens while another still closes may never appear. */
const REST_AFTER_MODAL_MS = 350;

type FlagCell = { current: boolean };

export const waitForModalDismiss = (callback: () => void) =>
  runAfterInteractions(() => {
    setTimeout(callback, REST_AFTER_MODAL_MS);
  });

/** Opens a viewer; a drawer that is open closes first. The flag says meanwhile that an opening is pending. */
export function openImageFromDrawerModal({
  isDrawerOpen,
  pendingOpenRef,
  dismissDrawer,
  onOpen,
}: {
  isDrawerOpen: boolean;
  pendingOpenRef: FlagCell;
  dismissDrawer: () => void;
  onOpen: () => void;
}) {
  const open = () => {
    pendingOpenRef.current = false;
    onOpen();
  };
  if (!isDrawerOpen) return open();
  pendingOpenRef.current = true;
  dismissDrawer();
  waitForModalDismiss(open);
}

/** To be called when a drawer opens or closes: its viewer goes with it, unless the drawer only made way for the viewer. */
export function syncImageViewerWithDrawer(isDrawerOpen: boolean, pendingOpenRef: FlagCell, closeViewer: () => void) {
  if (!isDrawerOpen && !pendingOpenRef.current) closeViewer();
}
