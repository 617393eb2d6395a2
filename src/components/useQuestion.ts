import { useCallback, useRef } from 'react';
import { isRecent } from '@/dates/isRecent';
import { showAlert } from '@/platform/alert';
import type { AlertButton, ShowAlert } from '@/platform/alertTypes';
import { DOUBLE_TAP_MS } from '@/platform/repeatedAlert';

/** Also what a tap beside the alert counts as. */
const OK: AlertButton = { text: 'OK', style: 'cancel' };

/** Asks once where somebody taps twice, and takes one answer to each question: to the newest one only. */
export function useQuestion() {
  const open = useRef<{ askedAt: number }>(undefined);
  return useCallback<ShowAlert>((title, message, buttons = [OK], options) => {
    if (open.current && isRecent(open.current.askedAt, DOUBLE_TAP_MS)) return;
    const question = { askedAt: Date.now() };
    open.current = question;
    const answer = (button: AlertButton) => {
      if (open.current !== question) return;
      open.current = undefined;
      button.onPress?.();
    };
    showAlert(
      title,
      message,
      buttons.map((button) => ({ ...button, onPress: () => answer(button) })),
      options,
    );
  }, []);
}
