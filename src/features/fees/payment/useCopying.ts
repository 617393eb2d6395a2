import { showAlert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';

/** Copies a text and says so. Where nothing can be copied the text stands in the alert, to be copied by hand. */
export function useCopying() {
  return async (label: string, text: string) => {
    const isCopied = await copyText(text).catch(() => false);
    if (isCopied) showAlert('Copied!', `${label} copied to clipboard`);
    else showAlert('Info', `${label}: ${text}`);
  };
}
