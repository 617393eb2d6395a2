import { showAlert } from '@/platform/alert';
import { openWebAddress } from '@/platform/openUrl';
import { getAttachmentDisplayName } from './attachmentUrls';

/** Hands a file to the browser or to whichever app shows files of its kind, and says so when none does. */
export async function openNonImageAttachment(url: string, name?: string | null): Promise<void> {
  try {
    await openWebAddress(url);
  } catch {
    showAlert('Unable to open file', getAttachmentDisplayName(url, name));
  }
}
