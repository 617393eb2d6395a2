import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { SAMPLE_PASSWORD } from '@school/people';
import { act, fireEvent, render, screen, waitFor, waitForElementToBeRemoved } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { pause } from '@tests/clock';
import { countEvents } from '@tests/countEvents';
import { getActiveRole, saveUserSession } from '@/core/account/session';
import { onLogin } from '@/core/session/authEvents';
import { PLAIN_KEYS, STORAGE_KEYS } from '@/core/session/config';
import { secondaryTranslations } from '@/i18n/secondary';
import { store } from '@/platform/store';
import { ThemeProvider } from '@/theme';
import { AuthNavigator, type AuthParams } from './AuthNavigator';

const { AUTH_TOKEN, TEMP_AUTH_TOKEN, REMEMBER_ME } = STORAGE_KEYS;
const { TEMP_ACCESS_TOKEN } = PLAIN_KEYS;

const navigation = createNavigationContainerRef();
const open = async (name: keyof AuthParams = 'Login', params?: object) => {
  render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name, params }] }}>
      <AuthNavigator />
    </NavigationContainer>,
    { wrapper: ThemeProvider },
  );
  await act(async () => {});
};
const press = (name: string, role = 'button') => fireEvent.press(screen.getByRole(role as 'button', { name }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const signIn = (login: string, password = SAMPLE_PASSWORD) => {
  type('Email or Phone Number', login);
  type('Password', password);
  press('LOGIN');
};
/** The school's default is another membership than the app opens: that takes one more request. */
const answerFromOtherMembership = () =>
  school.answer('POST /auth/login', { ...school.signIn('both@sample.school'), default_context_id: 'm-5-parent' });
const sentSignIns = () => school.requestsTo('POST /auth/login');

const logins = countEvents(onLogin);

it('sends one request for a double tap, with the number as typed', async () => {
  await open();
  type('Email or Phone Number', '+959123456789');
  type('Password', SAMPLE_PASSWORD);
  const button = screen.getByRole('button', { name: 'LOGIN' });
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await waitFor(() => expect(logins()).toBe(1));

  expect(sentSignIns()).toHaveLength(1);
  expect(sentSignIns()[0]?.headers).not.toHaveProperty('authorization');
  expect(sentSignIns()[0]?.body).toEqual({
    login: '+959123456789',
    password: SAMPLE_PASSWORD,
    device_name: 'mobile',
    remember_me: false,
    platform: 'android',
  });
  expect(await getActiveRole()).toBe('guardian');
});

it('finishes when the signed-in app has already taken its place', async () => {
  answerFromOtherMembership();
  const answer = school.hold('POST /auth/switch-context');
  await open();
  signIn('both@sample.school');
  await waitFor(async () => expect(await store.getItem(AUTH_TOKEN)).toBeTruthy());
  expect(logins()).toBe(0);
  screen.unmount();
  answer();
  await waitFor(() => expect(logins()).toBe(1));
});

it('leaves the account alone that another window has opened before the answer comes', async () => {
  const answer = school.hold('POST /auth/login');
  await open();
  signIn('guardian@sample.school');
  await waitFor(() => expect(sentSignIns()).toHaveLength(1));
  await saveUserSession(school.signIn('teacher@sample.school'), 'teacher');
  answer();
  await screen.findByRole('button', { name: 'LOGIN', busy: false });
  expect([await getActiveRole(), logins()]).toEqual(['teacher', 0]);
});

it('says so after half a minute on a line that hangs, and does not sign in after all', async () => {
  jest.useFakeTimers();
  const answer = school.hold('POST /auth/login');
  await open();
  signIn('guardian@sample.school');
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(screen.getByText(secondaryTranslations.t('auth.login.networkError'))).toBeVisible();
  answer();
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  jest.useRealTimers();
  expect([sentSignIns().length, logins()]).toEqual([1, 0]);
});

it('says so when the school refuses the session that it has just opened', async () => {
  answerFromOtherMembership();
  for (const route of ['POST /auth/switch-context', 'POST /auth/refresh']) school.reply(route, 401, {});
  await open();
  signIn('both@sample.school');
  expect(await screen.findByText(secondaryTranslations.t('auth.login.unknownError'))).toBeVisible();
  expect(logins()).toBe(0);
});

it('shows what is wrong in the language that is chosen afterwards', async () => {
  await open();
  press('LOGIN');
  expect(screen.getByText('Email or phone number is required')).toBeVisible();
  press('中文');
  expect(await screen.findByText('请输入邮箱或手机号')).toBeVisible();
  press('EN');
  expect(await screen.findByText('Email or phone number is required')).toBeVisible();
  expect(sentSignIns()).toEqual([]);
});

it('remembers who signed in until the box is unticked', async () => {
  await open();
  press('Remember me', 'checkbox');
  signIn('Guardian@sample.school');
  await waitFor(() => expect(logins()).toBe(1));
  screen.unmount();

  await open();
  expect(await screen.findByDisplayValue('Guardian@sample.school')).toBeVisible();
  expect(screen.getByLabelText('Password')).toHaveDisplayValue('');
  press('Remember me', 'checkbox');
  expect(await store.getItem(REMEMBER_ME)).toBeNull();
});

it('signs in by itself when it is told to, and leaves the remembered number alone', async () => {
  const remembered = JSON.stringify({ identifier: '09123456789', rememberMe: true });
  await store.setItem(REMEMBER_ME, remembered);
  await open('Login', { email: 'guardian@sample.school', password: 'short', autoLogin: true });
  expect(await screen.findByText('Invalid login or password.')).toBeVisible();
  expect(screen.getByLabelText('Email or Phone Number')).toHaveDisplayValue('guardian@sample.school');
  expect(sentSignIns()).toHaveLength(1);
  expect(await store.getItem(REMEMBER_ME)).toBe(remembered);
});

describe('when the password has to be changed first', () => {
  const temporaryTokens = async () => Object.values(await store.multiGet([TEMP_AUTH_TOKEN, TEMP_ACCESS_TOKEN]));
  const fill = (text: string) => {
    type('New Password', text);
    type('Confirm New Password', text);
    press('CHANGE PASSWORD');
  };
  const openChange = async () => {
    await open();
    signIn('new@sample.school');
    await screen.findByText('CHANGE PASSWORD');
  };
  /** The page stays as long as its form is at work, for a moment longer than the alert takes to come. */
  const confirm = async () => {
    await screen.findByRole('button', { name: 'CHANGE PASSWORD', busy: false });
    await act(async () => pressInAlert('OK'));
  };

  it('can try again after a refusal, then asks for the new password', async () => {
    await openChange();
    expect(screen.getByLabelText('Current Password')).toHaveDisplayValue(SAMPLE_PASSWORD);
    fill('a-new-password-17');
    expect(screen.getByText('Password must be at most 16 characters')).toBeVisible();

    school.reply('POST /auth/change-password', 401, { success: false, message: 'Wrong password' }, 1);
    fill('a-new-password');
    expect(await screen.findByText('Wrong password')).toBeVisible();
    fireEvent(screen.getByLabelText('Confirm New Password'), 'submitEditing');
    await waitFor(() => expect(alerts()).toHaveLength(1));
    const changes = school.requestsTo('POST /auth/change-password');
    expect(changes.map(({ server, headers }) => [server, headers.authorization])).toEqual([
      ['api', 'Bearer access-1'],
      ['api', 'Bearer access-1'],
    ]);

    await confirm();
    expect(await screen.findByText('Welcome Back')).toBeVisible();
    expect(await temporaryTokens()).toEqual([null, null]);
    expect(logins()).toBe(0);
  });

  it('keeps the temporary token on the way back, and drops it when somebody signs in', async () => {
    await openChange();
    expect(await temporaryTokens()).toEqual(['access-1', 'access-1']);
    act(() => navigation.goBack());
    expect(await temporaryTokens()).toEqual(['access-1', 'access-1']);
    signIn('teacher@sample.school');
    await waitFor(() => expect(logins()).toBe(1));
    expect(await temporaryTokens()).toEqual([null, null]);
  });

  it('lets nobody go back before it is known what became of it', async () => {
    const answer = school.hold('POST /auth/change-password');
    await openChange();
    fill('a-new-password');
    await waitFor(() => expect(school.requestsTo('POST /auth/change-password')).toHaveLength(1));
    act(() => navigation.goBack());
    answer();
    await waitFor(() => expect(alerts()).toEqual([['Success', expect.any(String)]]));
  });

  it('leaves the session alone that has taken its place before the answer comes', async () => {
    const answer = school.hold('POST /auth/change-password');
    await openChange();
    fill('a-new-password');
    await waitFor(() => expect(school.requestsTo('POST /auth/change-password')).toHaveLength(1));
    screen.unmount();
    answer();
    await pause();
    expect(alerts()).toEqual([]);
  });

  it('asks for another sign-in once its token has run out', async () => {
    await openChange();
    school.endSessions();
    fill('a-new-password');
    await waitFor(() => expect(alerts()).toEqual([['Error', 'Your session has ended. Please sign in again.']]));
    await confirm();
    expect(await screen.findByText('Welcome Back')).toBeVisible();
  });

  it('never uses the token of an earlier account', async () => {
    await store.multiSet([TEMP_AUTH_TOKEN, TEMP_ACCESS_TOKEN].map((key) => [key, 'of somebody else']));
    school.answer('POST /auth/login', { requires_password_change: 1 });
    await openChange();
    expect(await temporaryTokens()).toEqual([null, null]);
  });
});

describe('a forgotten password', () => {
  const VERIFY = 'POST /auth/forgot-password/verify-identifier';
  const verify = async () => {
    await open();
    signIn('09123456789', 'not this one');
    await screen.findByText('Invalid login or password.');
    press('Forgot password?', 'link');
    type('Phone Number', '+959123456789');
    press('Next');
  };

  it('is replaced by a new one, with which the person signs in', async () => {
    await verify();
    await screen.findByText('RESET PASSWORD');
    type('New Password', 'a new password');
    type('Confirm Password', 'a new password');
    press('RESET PASSWORD');
    expect(await screen.findByText('Password Changed')).toBeVisible();
    act(() => navigation.goBack());
    await waitForElementToBeRemoved(() => screen.getByText('Forgot Password'), { timeout: 3000 });
    expect(screen.queryByText('Invalid login or password.')).toBeNull();
    expect(screen.getByLabelText('Password')).toHaveDisplayValue('');
    signIn('09123456789', 'a new password');
    await waitFor(() => expect(logins()).toBe(1));
  });

  it('may be replaced already when the service refuses a second try after a lost answer', async () => {
    school.lose('POST /auth/forgot-password/reset', 1);
    await verify();
    await screen.findByText('RESET PASSWORD');
    type('New Password', 'a new password');
    type('Confirm Password', 'a new password');
    for (const tries of [1, 2]) {
      press('RESET PASSWORD');
      expect(await screen.findByText(secondaryTranslations.t('auth.passwordUnanswered'))).toBeVisible();
      expect(school.requestsTo('POST /auth/forgot-password/reset')).toHaveLength(tries);
    }
  });

  it('shows everything that the service finds wrong', async () => {
    const errors = { identifier: ['Too many tries', 'Wait an hour'], identifier_type: 'Not a phone' };
    school.reply(VERIFY, 422, { success: false, message: 'Invalid', errors });
    await verify();
    expect(await screen.findByText('Too many tries\nWait an hour\nNot a phone')).toBeVisible();
  });

  it('sends nobody on who has gone back', async () => {
    const answer = school.hold(VERIFY);
    await verify();
    await waitFor(() => expect(school.requestsTo(VERIFY)).toHaveLength(1));
    act(() => navigation.goBack());
    answer();
    await pause();
    expect(screen.getByText('Welcome Back')).toBeVisible();
    expect(screen.queryByText('RESET PASSWORD')).toBeNull();
  });
});
