import { ExplainedError, isUnanswered, isUnauthorizedApiError, serverMessageOf } from '@/core/http/apiErrors';
import { authApi, PASSWORD_UNANSWERED } from './authApi';
import { MIN_PASSWORD_LENGTH } from './authValidators';

/** The temporary token holds for a while only, and only a sign-in gives another. */
export const TOKEN_REFUSED = 'auth.sessionEnded';
const MAX_PASSWORD_LENGTH = 16;

export type PasswordChange = { oldPassword: string; newPassword: string; confirmPassword: string };

const validateOldPassword = (oldPassword: string) =>
  oldPassword.trim() ? '' : 'auth.forcePasswordChange.currentPasswordRequired';

function validateNewPassword(newPassword: string, oldPassword: string) {
  if (!newPassword.trim()) return 'auth.forcePasswordChange.newPasswordRequired';
  if (newPassword.length < MIN_PASSWORD_LENGTH) return 'auth.forcePasswordChange.newPasswordMinLength';
  if (newPassword.length > MAX_PASSWORD_LENGTH) return 'auth.forcePasswordChange.newPasswordMaxLength';
  return newPassword === oldPassword ? 'auth.forcePasswordChange.passwordSameAsOld' : '';
}

function validateConfirmPassword(confirmPassword: string, newPassword: string) {
  if (!confirmPassword.trim()) return 'auth.forcePasswordChange.confirmPasswordRequired';
  return confirmPassword === newPassword ? '' : 'auth.forcePasswordChange.passwordsNotMatch';
}

export const validatePasswordChangeForm = (change: PasswordChange): PasswordChange => ({
  oldPassword: validateOldPassword(change.oldPassword),
  newPassword: validateNewPassword(change.newPassword, change.oldPassword),
  confirmPassword: validateConfirmPassword(change.confirmPassword, change.newPassword),
});

/** Some schools refuse a wrong password with 401 too; then their words are about something else than the token. */
const isAboutToken = (error: unknown) =>
  isUnauthorizedApiError(error) && /^$|unauth|token|session/i.test(serverMessageOf(error));

export async function performPasswordChange(change: PasswordChange): Promise<string> {
  try {
    await authApi.changePassword({
      current_password: change.oldPassword,
      new_password: change.newPassword,
      new_password_confirmation: change.confirmPassword,
    });
    return '';
  } catch (error) {
    if (isUnanswered(error)) return PASSWORD_UNANSWERED;
    if (isAboutToken(error)) return TOKEN_REFUSED;
    if (error instanceof ExplainedError) return error.message || 'auth.forcePasswordChange.changePasswordError';
    return serverMessageOf(error) || 'auth.forcePasswordChange.changePasswordErrorRetry';
  }
}
