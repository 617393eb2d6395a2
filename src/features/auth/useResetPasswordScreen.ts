import { useState } from 'react';
import { PASSWORD_UNANSWERED } from './authApi';
import { performResetPassword, validatePasswords } from './resetPasswordLogic';
import { usePasswordScreen } from './usePasswordScreen';

const SUCCESS_SHOWN_MS = 2000;

export function useResetPasswordScreen(otpToken: string, onSuccess: () => void) {
  const [isDone, setIsDone] = useState(false);
  const form = usePasswordScreen({
    initial: { newPassword: '', confirmPassword: '' },
    validate: validatePasswords,
    send: (passwords) => performResetPassword(otpToken, passwords),
    unanswered: PASSWORD_UNANSWERED,
    onSuccess() {
      setIsDone(true);
      // Also for somebody who goes back meanwhile: nothing on the older screens can be used any more.
      setTimeout(onSuccess, SUCCESS_SHOWN_MS);
    },
  });
  return { ...form, isDone };
}
