import { usePasswordForm } from '@/components/usePasswordForm';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { PASSWORD_UNANSWERED, performPasswordChange, validatePasswordChangeForm } from './forcePasswordChangeLogic';
import { useIsOpen } from './useIsOpen';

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
  return usePasswordForm({
    initial: { oldPassword: currentPassword, newPassword: '', confirmPassword: '' },
    validate: validatePasswordChangeForm,
    async send(change) {
      const failure = await performPasswordChange(change);
      if (failure === PASSWORD_UNANSWERED) leaveWith(t('common.error'), t('profile.changePasswordUnanswered'));
      return failure;
    },
    onSuccess: () =>
      leaveWith(t('auth.forcePasswordChange.successTitle'), t('auth.forcePasswordChange.successMessage')),
  });
}
