import { changeAppIconBySubdomain } from '@/core/account/launcherIcon';
import { isNetworkError, NoAnswer } from '@/core/http/apiErrors';
import { PLAIN_KEYS, STORAGE_KEYS } from '@/core/session/config';
import { rememberSession } from '@/core/session/rememberSession';
import type { AppRole, UserSession } from '@/core/session/types';
import { getFCMToken } from '@/notifications/pushService';
import { runAfterInteractions } from '@/platform/interactions';
import { store } from '@/platform/store';
import { authApi, failedReplyOf } from './authApi';
import { detectInputType, isValidEmail, isValidPhone, MIN_PASSWORD_LENGTH } from './authValidators';

// Messages are keys of the texts or a server's own words, which the screen's `t` leaves as they are. So a message on the
// screen follows a change of language.

const isValidIdentifier = (text: string) => isValidEmail(text) || isValidPhone(text);

/** The check while somebody types; half an address is no mistake yet. */
export function handleIdentifierInput(text: string) {
  const inputType = detectInputType(text);
  const isValid = isValidIdentifier(text);
  const isComplete = inputType === 'email' ? text.length > 5 : inputType === 'phone' && text.length > 8;
  return { inputType, isValid, error: isComplete && !isValid ? 'auth.login.emailInvalid' : '' };
}

function validateIdentifier(text: string) {
  if (!text.trim()) return 'auth.login.emailRequired';
  return isValidIdentifier(text) ? '' : 'auth.login.emailInvalid';
}

function validatePassword(password: string) {
  if (!password.trim()) return 'auth.login.passwordRequired';
  return password.length < MIN_PASSWORD_LENGTH ? 'auth.login.passwordMinLength' : '';
}

export function validateLoginForm(identifier: string, password: string) {
  const identifierError = validateIdentifier(identifier);
  const passwordError = validatePassword(password);
  return { isValid: !identifierError && !passwordError, identifierError, passwordError };
}

/** What to tell somebody whose sign-in request failed. */
export function getErrorMessage(error: unknown): string {
  if (isNetworkError(error) || error instanceof NoAnswer) return 'auth.login.networkError';
  const { status, message, fieldErrors } = failedReplyOf(error);
  if (!status) return (error as Error | null)?.message || 'auth.login.unknownError';
  if ([500, 502, 503].includes(status)) return 'auth.login.serverError';
  if (status === 422) return fieldErrors || message || 'auth.login.validationError';
  return message || (status === 401 ? 'auth.login.invalidCredentials' : 'auth.login.unknownError');
}

type LoginResult = { success: true; data: UserSession } | { success: false; error: string };

type LoginAttempt = { identifier: string; password: string; rememberMe?: boolean };

export async function performLogin({ identifier, password, rememberMe = false }: LoginAttempt): Promise<LoginResult> {
  try {
    const fcmToken = await getFCMToken();
    const request = { login: identifier, password, remember_me: rememberMe, fcm_token: fcmToken || undefined };
    return { success: true, data: await authApi.login(request) };
  } catch (error) {
    return { success: false, error: getErrorMessage(error) };
  }
}

export async function loadRememberedCredentials(): Promise<{ identifier: string } | undefined> {
  try {
    const stored = JSON.parse((await store.getItem(STORAGE_KEYS.REMEMBER_ME)) ?? 'null');
    return stored?.rememberMe && typeof stored.identifier === 'string' ? stored : undefined;
  } catch {
    return undefined;
  }
}

/** Keeps who signed in for the next visit, or forgets it. A full device is no reason to stop a sign-in. */
export async function saveCredentials(identifier: string, rememberMe: boolean): Promise<void> {
  const { REMEMBER_ME } = STORAGE_KEYS;
  const saving = rememberMe
    ? store.setItem(REMEMBER_ME, JSON.stringify({ identifier, rememberMe }))
    : store.removeItem(REMEMBER_ME);
  await saving.catch(() => undefined);
}

/** A forced password change that was left leaves its token behind; it must never speak for the next account. */
export const removeTemporaryToken = () =>
  store.multiRemove([STORAGE_KEYS.TEMP_AUTH_TOKEN, PLAIN_KEYS.TEMP_ACCESS_TOKEN]);

const baseUrlOf = ({ school_config, api_endpoints }: UserSession) =>
  school_config?.api_endpoints?.base_url || api_endpoints?.base_url;

/** Lets the forced password change speak to the school, while nobody is signed in yet. */
export async function saveTokenForPasswordChange(session: UserSession, role: AppRole): Promise<void> {
  await removeTemporaryToken();
  const { token } = session;
  if (!token) return;
  const baseUrl = baseUrlOf(session);
  const entries: [string, string][] = [[STORAGE_KEYS.TEMP_AUTH_TOKEN, token]];
  if (baseUrl) entries.push([STORAGE_KEYS.API_BASE_URL, baseUrl]);
  if (role === 'guardian') entries.push([PLAIN_KEYS.TEMP_ACCESS_TOKEN, token]);
  await store.multiSet(entries);
}

const ICON_DELAY_MS = 750;

/** Gives the app its school's icon once the signed-in screens have come to rest: some phones pause the app for it. */
export function changeIconLater(session: UserSession) {
  const baseUrl = baseUrlOf(session);
  if (!baseUrl) return;
  const isSameSession = rememberSession();
  const changeIcon = () => void (isSameSession() && changeAppIconBySubdomain(baseUrl));
  runAfterInteractions(() => setTimeout(changeIcon, ICON_DELAY_MS));
}
