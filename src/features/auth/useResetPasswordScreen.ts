import { useRef, useState } from 'react';
import { PASSWORD_UNANSWERED } from './authApi';
import { performResetPassword, validatePasswords } from './resetPasswordLogic';
import { usePasswordScreen } from './usePasswordScreen';

const SUCCESS_SHOWN_MS = 2000;

export function useResetPasswordScreen(otpToken: string, onSuccess: () => void) {
  const [isDone, setIsDone] = useState(false);
  const isInDoubt = useRef(false);
  const form = usePasswordScreen({
    initial: { newPassword: '', confirmPassword: '' },
    validate: validatePasswords,
    async send(passwords) {
      const failure = await performResetPassword(otpToken, passwords);
      isInDoubt.current ||= failure === PASSWORD_UNANSWERED;
      // The token holds once: a refusal may only mean that the try without an answer has set the password.
      return failure && isInDoubt.current ? PASSWORD_UNANSWERED : failure;
    },
    onSuccess() {
      setIsDone(true);
      // Also for somebody who goes back meanwhile: nothing on the older screens can be used any more.
      setTimeout(onSuccess, SUCCESS_SHOWN_MS);
    },
  });
  return { ...form, isDone };
}
