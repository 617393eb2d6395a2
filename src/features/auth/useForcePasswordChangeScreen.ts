import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { PASSWORD_UNANSWERED } from './authApi';
import { performPasswordChange, TOKEN_REFUSED, validatePasswordChangeForm } from './forcePasswordChangeLogic';
import { useIsOpen } from './useIsOpen';
import { usePasswordScreen } from './usePasswordScreen';

/** After these the form cannot be sent again. */
const REASONS_TO_LEAVE: Record<string, string | undefined> = {
  [PASSWORD_UNANSWERED]: 'profile.changePasswordUnanswered',
  [TOKEN_REFUSED]: 'auth.sessionEnded',
};

export function useForcePasswordChangeScreen(currentPassword: string, onPasswordChanged: () => Promise<void>) {
  const { t } = useAppTranslation();
  const isOpen = useIsOpen();
  /** The only way on is a new sign-in. Where the old password still stands, that leads here again. */
  const leaveWith = (title: string, message: string) => {
    // Somebody else may have signed in since, and ending the change removes tokens.
    if (!isOpen()) return;
    const endChange = { text: t('common.ok'), onPress: () => void (isOpen() && onPasswordChanged()) };
    showAlert(title, message, [endChange], { cancelable: false });
  };
  return usePasswordScreen({
    initial: { oldPassword: currentPassword, newPassword: '', confirmPassword: '' },
    validate: validatePasswordChangeForm,
    async send(change) {
      const failure = await performPasswordChange(change);
      const reason = REASONS_TO_LEAVE[failure];
      if (!reason) return failure;
      leaveWith(t('common.error'), t(reason));
      return t(reason);
    },
    onSuccess: () =>
      leaveWith(t('auth.forcePasswordChange.successTitle'), t('auth.forcePasswordChange.successMessage')),
  });
}
