import { showAlert } from '@/platform/alert';
import { canOpenWebAddress, openWebAddress } from '@/platform/openUrl';
import { getAttachmentDisplayName } from './attachmentUrls';

/** Hands a file to the browser or to whichever app shows files of its kind, and says so when none does. */
export async function openNonImageAttachment(url: string, name?: string | null): Promise<void> {
  try {
    if (await canOpenWebAddress(url)) return await openWebAddress(url);
  } catch {
    // Told below, like an address that nothing can open.
  }
  showAlert('Unable to open file', getAttachmentDisplayName(url, name));
}
