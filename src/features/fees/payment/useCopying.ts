import { useQuestion } from '@/components/useQuestion';
import { copyText } from '@/platform/clipboard';

/** Copies a text and says so. Where nothing can be copied the text stands in the alert, to be copied by hand. */
export function useCopying() {
  const tell = useQuestion();
  return async (label: string, text: string) => {
    const isCopied = await copyText(text).catch(() => false);
    if (isCopied) tell('Copied!', `${label} copied to clipboard`);
    else tell('Info', `${label}: ${text}`);
  };
}
