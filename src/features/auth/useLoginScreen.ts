import { useEffect, useEffectEvent, useState } from 'react';
import { coalesceSessionRole, isAuthenticated, logout, saveUserSession } from '@/core/account/session';
import { useSending } from '@/core/http/useSending';
import { emitLogin } from '@/core/session/authEvents';
import { resolveSessionRoleFromLoginData } from '@/core/session/roles';
import type { AppRole, UserSession } from '@/core/session/types';
import { otherWindows } from '@/platform/otherWindows';
import {
  changeIconLater,
  handleIdentifierInput,
  loadRememberedCredentials,
  performLogin,
  removeTemporaryToken,
  saveCredentials,
  saveTokenForPasswordChange,
  validateLoginForm,
} from './loginLogic';

const AUTO_LOGIN_DELAY_MS = 350;

export type LoginScreenProps = {
  initialEmail?: string;
  initialPassword?: string;
  autoLogin?: boolean;
  onLoginSuccess: (role: AppRole, requiresPasswordChange: boolean, currentPassword: string) => void;
  onForgotPassword: () => void;
};

/** An automatic sign-in leaves the remembered identifier as it is and so has no `rememberMe`. */
type Credentials = { identifier: string; password: string; rememberMe?: boolean };

/**
 * Gives the role in which the app opens. The signed-in app can take the screen's place as soon as the token is stored; this
 * goes on to its end all the same.
 */
async function openSession(session: UserSession, { identifier, rememberMe }: Credentials): Promise<AppRole> {
  const role = await coalesceSessionRole(resolveSessionRoleFromLoginData(session), session);
  if (session.requires_password_change) {
    await saveTokenForPasswordChange(session, role);
    return role;
  }
  if (rememberMe !== undefined) await saveCredentials(identifier, rememberMe);
  await removeTemporaryToken();
  try {
    await saveUserSession(session, role);
  } catch (error) {
    await logout();
    throw error;
  }
  if (!(await isAuthenticated())) throw new Error('The school has refused the new session');
  emitLogin();
  changeIconLater(session);
  return role;
}

/** Nobody was signed in when this began, so a session that is found now is a newer one, of another window. It stays. */
const openFirstSession = (session: UserSession, credentials: Credentials) =>
  otherWindows.takeTurns('sign-in', async () =>
    (await isAuthenticated()) ? undefined : openSession(session, credentials),
  );

export function useLoginScreen({
  initialEmail = '',
  initialPassword = '',
  autoLogin = false,
  onLoginSuccess,
  onForgotPassword,
}: LoginScreenProps) {
  const [identifier, setIdentifier] = useState(initialEmail);
  const [password, setPassword] = useState(initialPassword);
  const [rememberMe, setRememberMe] = useState(false);
  const [error, setError] = useState('');
  const [identifierError, setIdentifierError] = useState(() => handleIdentifierInput(initialEmail).error);
  const [passwordError, setPasswordError] = useState('');
  const { isLoading, send } = useSending();

  useEffect(() => {
    if (initialEmail) return;
    void loadRememberedCredentials().then((remembered) => {
      if (!remembered) return;
      setIdentifier((typed) => typed || remembered.identifier);
      setRememberMe(true);
    });
  }, [initialEmail]);

  const signIn = (credentials: Credentials) =>
    send(async () => {
      setError('');
      const result = await performLogin(credentials);
      if (!result.success) return setError(result.error);
      try {
        const role = await openFirstSession(result.data, credentials);
        if (role) onLoginSuccess(role, !!result.data.requires_password_change, credentials.password);
      } catch {
        setError('auth.login.unknownError');
      }
    });

  const signInAutomatically = useEffectEvent(() => {
    setIdentifier(initialEmail);
    setPassword(initialPassword);
    void signIn({ identifier: initialEmail, password: initialPassword });
  });
  useEffect(() => {
    if (!autoLogin || !initialEmail || !initialPassword) return;
    const timer = setTimeout(signInAutomatically, AUTO_LOGIN_DELAY_MS);
    return () => clearTimeout(timer);
  }, [autoLogin, initialEmail, initialPassword]);

  const handlePasswordChange = (text: string) => {
    setPassword(text);
    setError('');
    setPasswordError('');
  };

  const { inputType, isValid } = handleIdentifierInput(identifier);
  return {
    identifier,
    inputType,
    isValidInput: isValid,
    identifierError,
    password,
    passwordError,
    rememberMe,
    isLoading,
    error,

    handleIdentifierChange(text: string) {
      setIdentifier(text);
      setError('');
      setIdentifierError(handleIdentifierInput(text).error);
    },
    handlePasswordChange,
    handleForgotPassword() {
      // Whoever comes back with a new one must not find the old one here, nor that it was wrong.
      handlePasswordChange('');
      onForgotPassword();
    },
    handleRememberMeToggle() {
      setRememberMe(!rememberMe);
      if (rememberMe) void saveCredentials('', false);
    },
    handleLogin() {
      setError('');
      const form = validateLoginForm(identifier, password);
      setIdentifierError(form.identifierError);
      setPasswordError(form.passwordError);
      if (form.isValid) void signIn({ identifier, password, rememberMe });
    },
  };
}
