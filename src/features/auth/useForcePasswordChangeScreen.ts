import { usePasswordForm } from '@/components/usePasswordForm';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { performPasswordChange, validatePasswordChangeForm } from './forcePasswordChangeLogic';
import { useIsOpen } from './useIsOpen';

export function useForcePasswordChangeScreen(currentPassword: string, onPasswordChanged: () => Promise<void>) {
  const { t } = useAppTranslation();
  const isOpen = useIsOpen();
  return usePasswordForm({
    initial: { oldPassword: currentPassword, newPassword: '', confirmPassword: '' },
    validate: validatePasswordChangeForm,
    send: performPasswordChange,
    onSuccess() {
      // Somebody else may have signed in since, and ending the change removes tokens.
      if (!isOpen()) return;
      const endChange = { text: t('common.ok'), onPress: () => void (isOpen() && onPasswordChanged()) };
      const message = t('auth.forcePasswordChange.successMessage');
      // The old password is gone: the only way on is a new sign-in.
      showAlert(t('auth.forcePasswordChange.successTitle'), message, [endChange], { cancelable: false });
    },
  });
}
