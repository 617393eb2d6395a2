import { isUnanswered, serverMessageOf } from '@/core/http/apiErrors';
import { authApi, PASSWORD_UNANSWERED } from './authApi';
import { MIN_PASSWORD_LENGTH } from './authValidators';

type NewPassword = { newPassword: string; confirmPassword: string };

function validateNewPassword(password: string) {
  if (!password.trim()) return 'auth.forgotPassword.passwordRequired';
  return password.length < MIN_PASSWORD_LENGTH ? 'auth.forgotPassword.passwordMinLength' : '';
}

function validateConfirmation(confirmation: string, password: string) {
  if (!confirmation.trim()) return 'auth.forgotPassword.passwordRequired';
  return confirmation === password ? '' : 'auth.forgotPassword.passwordsNotMatch';
}

export const validatePasswords = ({ newPassword, confirmPassword }: NewPassword): NewPassword => ({
  newPassword: validateNewPassword(newPassword),
  confirmPassword: validateConfirmation(confirmPassword, newPassword),
});

export async function performResetPassword(otpToken: string, passwords: NewPassword): Promise<string> {
  try {
    await authApi.resetPassword({
      otp_token: otpToken,
      password: passwords.newPassword,
      password_confirmation: passwords.confirmPassword,
    });
    return '';
  } catch (error) {
    if (isUnanswered(error)) return PASSWORD_UNANSWERED;
    return serverMessageOf(error) || 'auth.forgotPassword.resetFailed';
  }
}
