import { act, renderHook, waitFor } from '@testing-library/react-native';
import { pause } from '@tests/clock';
import { store } from '@/platform/store';
import { i18n } from './i18n';
import { changeAppLanguage, getLanguageChangeSuccessAlert, getThemeChangeSuccessAlert } from './language';
import { secondaryTranslations } from './secondary';
import { useTranslation } from './useTranslation';

const readLanguages = async () => ({
  main: i18n.language,
  secondary: secondaryTranslations.getCurrentLanguage(),
  stored: await store.getItem('app_language'),
});

beforeEach(() => changeAppLanguage('en'));
afterEach(() => jest.restoreAllMocks());

it.each([
  ['en', 'auth.forgotPassword.passwordMinLength', { min: 8 }, 'Password must be at least 8 characters'],
  ['my', 'auth.register.loginTaken', {}, secondaryTranslations.t('auth.register.loginTaken')],
  ['my', 'auth.login', {}, 'auth.login'],
  ['my', 'common.ok.more', {}, 'common.ok.more'],
  ['en', 'nothing.here', {}, 'nothing.here'],
] as const)('in %s, %s reads %j as "%s"', async (language, key, values, text) => {
  await secondaryTranslations.setLanguage(language);
  expect(secondaryTranslations.t(key, values)).toBe(text);
});

it.each([
  ['mm', { main: 'mm', secondary: 'my', stored: 'my' }],
  ['my', { main: 'mm', secondary: 'my', stored: 'my' }],
  ['zh', { main: 'zh', secondary: 'zh', stored: 'zh' }],
  ['fr', { main: 'en', secondary: 'en', stored: 'en' }],
])('a sign-in screen opens everything in the stored language "%s"', async (stored, languages) => {
  await store.setItem('app_language', stored);
  const { result } = renderHook(useTranslation);
  await waitFor(() => expect(result.current.isReady).toBe(true));
  expect(result.current.language).toBe(languages.secondary);
  expect(await readLanguages()).toEqual(languages);
});

it('lets a language button win that is pressed while the screen is still opening', async () => {
  const { result } = renderHook(useTranslation);
  const englishTranslate = result.current.t;
  await act(() => result.current.changeLanguage('my'));
  await waitFor(() => expect(result.current.isReady).toBe(true));
  expect(result.current.language).toBe('my');
  expect(result.current.t).not.toBe(englishTranslate);
  expect(await readLanguages()).toEqual({ main: 'mm', secondary: 'my', stored: 'my' });
});

it('says so when the choice could not be kept', async () => {
  jest.spyOn(store, 'setItem').mockRejectedValue(new Error('The device is full'));
  await expect(changeAppLanguage('zh')).rejects.toThrow('The device is full');
  expect(await readLanguages()).toEqual({ main: 'zh', secondary: 'en', stored: 'en' });
});

it('follows a language button until the app is closed when the choice cannot be kept', async () => {
  const openScreen = async () => {
    const { result } = renderHook(useTranslation);
    await pause();
    return result;
  };
  const signIn = await openScreen();
  jest.spyOn(store, 'setItem').mockRejectedValue(new Error('The device is full'));
  await act(() => signIn.current.changeLanguage('mm'));
  expect(signIn.current.language).toBe('my');
  expect((await openScreen()).current.language).toBe('my');
  expect(await readLanguages()).toEqual({ main: 'mm', secondary: 'my', stored: 'en' });
});

it('words the alerts in the language just chosen', async () => {
  const english = { title: 'Success', message: 'Language changed to English', ok: 'OK' };
  expect(getLanguageChangeSuccessAlert()).toEqual(english);
  expect(getThemeChangeSuccessAlert(true)).toEqual({ title: 'Success', message: 'Theme changed to Dark mode' });
  await changeAppLanguage('zh');
  expect(getLanguageChangeSuccessAlert().message).toContain('中文');
});
