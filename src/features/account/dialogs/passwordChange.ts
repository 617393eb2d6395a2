import { isUnanswered, serverMessageOf } from '@/core/http/apiErrors';
import { MIN_PASSWORD_LENGTH } from '@/features/auth/authValidators';
import { accountAPI } from '../accountAPI';

export type PasswordChange = { currentPassword: string; newPassword: string; confirmation: string };

// Messages are keys of the texts or a server's own words, which the dialog's `t` leaves as they are.

export const CHANGE_UNANSWERED = 'profile.changePasswordUnanswered';

function checkNewPassword(newPassword: string, currentPassword: string) {
  if (currentPassword.trim() && newPassword === currentPassword) return 'profile.passwordMustBeDifferent';
  if (!newPassword.trim()) return 'profile.newPasswordRequired';
  return newPassword.length < MIN_PASSWORD_LENGTH ? 'profile.passwordMinLength' : '';
}

function checkConfirmation(confirmation: string, newPassword: string) {
  if (!confirmation.trim()) return 'profile.confirmPasswordRequired';
  return confirmation === newPassword ? '' : 'profile.passwordsDoNotMatch';
}

export const validatePasswordChange = (change: PasswordChange): PasswordChange => ({
  currentPassword: change.currentPassword.trim() ? '' : 'profile.currentPasswordRequired',
  newPassword: checkNewPassword(change.newPassword, change.currentPassword),
  confirmation: checkConfirmation(change.confirmation, change.newPassword),
});

/** Gives what went wrong, nothing when the password is changed. */
export async function sendPasswordChange(change: PasswordChange): Promise<string> {
  try {
    await accountAPI.changePassword({
      current_password: change.currentPassword,
      new_password: change.newPassword,
      new_password_confirmation: change.confirmation,
    });
    return '';
  } catch (error) {
    if (isUnanswered(error)) return CHANGE_UNANSWERED;
    return serverMessageOf(error) || 'profile.changePasswordFailed';
  }
}
