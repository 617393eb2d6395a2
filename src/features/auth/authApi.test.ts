import { STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import { performPasswordChange } from './forcePasswordChangeLogic';
import { performForgotPasswordStep1 } from './forgotPasswordStep1Logic';
import { performLogin } from './loginLogic';
import { performResetPassword } from './resetPasswordLogic';

const NEW_PASSWORDS = { newPassword: 'a new one', confirmPassword: 'a new one' };
const signIn = () => performLogin({ identifier: '09123456789', password: 'a password' });
const recover = () => performForgotPasswordStep1('09123456789');
const reset = () => performResetPassword('token', NEW_PASSWORDS);
const change = () => performPasswordChange({ oldPassword: 'the old one', ...NEW_PASSWORDS });

it.each([
  ['/auth/login', signIn, { success: false, error: 'auth.login.unknownError' }],
  ['/auth/forgot-password/verify-identifier', recover, { success: false, error: 'auth.forgotPassword.notFound' }],
  ['/auth/forgot-password/reset', reset, 'auth.forgotPassword.resetFailed'],
  ['/auth/change-password', change, 'auth.forcePasswordChange.changePasswordError'],
])('explains a refusal of %s by itself when the server sends no text', async (path, send, expected) => {
  await store.setItem(STORAGE_KEYS.TEMP_AUTH_TOKEN, 'temporary');
  for (const message of [{ en: 'No' }, '<html></html>']) {
    school.reply(`POST ${path}`, 200, { success: false, message });
    expect(await send()).toEqual(expected);
  }
});

it.each([
  ['/auth/forgot-password/reset', reset],
  ['/auth/change-password', change],
])('leaves open whether %s has set the new password when no answer came', async (path, send) => {
  await store.setItem(STORAGE_KEYS.TEMP_AUTH_TOKEN, 'temporary');
  school.lose(`POST ${path}`, 1);
  expect(await send()).toBe('auth.passwordUnanswered');
  school.reply(`POST ${path}`, 504, { message: 'Gateway Time-out' });
  expect(await send()).toBe('auth.passwordUnanswered');
});
