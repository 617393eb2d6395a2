import { isAxiosError } from 'axios';
import { isUnanswered, serverMessageOf } from '@/core/http/apiErrors';
import { MIN_PASSWORD_LENGTH } from '@/features/auth/authValidators';
import { accountAPI } from '../accountAPI';

export type PasswordChange = { currentPassword: string; newPassword: string; confirmation: string };

// Messages are keys of the texts or a server's own words, which the dialog's `t` leaves as they are.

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
    // Only a server that is too busy says that it has not taken the request.
    const isTooBusy = isAxiosError(error) && error.response?.status === 503;
    if (isUnanswered(error) && !isTooBusy) return 'profile.changePasswordUnanswered';
    return serverMessageOf(error) || 'profile.changePasswordFailed';
  }
}
