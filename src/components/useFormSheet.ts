import { useState } from 'react';
import { useForgetDraft } from '@/core/session/useDraft';

/** For the sheet that holds the form. */
export type FormSheetProps = {
  visible: boolean;
  /** For its `useDraft`. */
  draftKey: string;
  isSending: boolean;
  onClose: () => void;
  /** Throws away what was entered, unless it is on its way. */
  onCancel: () => void;
};

/** A form that opens as a sheet over its list. What was entered is there again when it opens the next time. */
export function useFormSheet(draftKey: string, isSending: boolean) {
  const forgetDraft = useForgetDraft(draftKey);
  const [{ number, isOpen }, setSheet] = useState({ number: 0, isOpen: false });
  const close = () => setSheet((last) => ({ ...last, isOpen: false }));
  /** Once it was sent, or thrown away. */
  const forget = () => {
    close();
    forgetDraft();
  };
  const sheet: FormSheetProps = {
    visible: isOpen,
    draftKey,
    isSending,
    onClose: close,
    // What is on its way may still come back.
    onCancel: isSending ? close : forget,
  };
  return {
    /** As the sheet's `key`: each opening draws it anew, without the errors of the last. */
    number,
    sheet,
    open: () => setSheet((last) => ({ number: last.number + 1, isOpen: true })),
    forget,
  };
}
