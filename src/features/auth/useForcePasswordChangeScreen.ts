import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { performPasswordChange, validatePasswordChangeForm } from './forcePasswordChangeLogic';
import { usePasswordForm } from './usePasswordForm';

export function useForcePasswordChangeScreen(currentPassword: string, onPasswordChanged: () => Promise<void>) {
  const { t } = useAppTranslation();
  return usePasswordForm({
    initial: { oldPassword: currentPassword, newPassword: '', confirmPassword: '' },
    validate: validatePasswordChangeForm,
    send: performPasswordChange,
    onSuccess() {
      const endChange = { text: t('common.ok'), onPress: () => void onPasswordChanged() };
      const message = t('auth.forcePasswordChange.successMessage');
      // The old password is gone: the only way on is a new sign-in.
      showAlert(t('auth.forcePasswordChange.successTitle'), message, [endChange], { cancelable: false });
    },
  });
}
