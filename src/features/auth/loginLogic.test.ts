import { changeAppIconBySubdomain } from '@/core/account/launcherIcon';
import { logout } from '@/core/account/session';
import { NoAnswer } from '@/core/http/apiErrors';
import { formatPhoneIdentifierLocal } from './authValidators';
import { changeIconLater, getErrorMessage, handleIdentifierInput, validateLoginForm } from './loginLogic';

jest.mock('@/core/account/launcherIcon', () => ({
  changeAppIconBySubdomain: jest.fn(),
  resetToDefaultIcon: jest.fn(),
}));

const INVALID = 'auth.login.emailInvalid';

it.each`
  typed                    | inputType    | whileTyping | atSubmit
  ${''}                    | ${'unknown'} | ${''}       | ${'auth.login.emailRequired'}
  ${'  '}                  | ${'unknown'} | ${''}       | ${'auth.login.emailRequired'}
  ${'091234567'}           | ${'phone'}   | ${''}       | ${''}
  ${'09123456789'}         | ${'phone'}   | ${''}       | ${''}
  ${'091234567890'}        | ${'phone'}   | ${INVALID}  | ${INVALID}
  ${'+95912345'}           | ${'phone'}   | ${INVALID}  | ${INVALID}
  ${'09123456'}            | ${'phone'}   | ${''}       | ${INVALID}
  ${'+9591234567'}         | ${'phone'}   | ${''}       | ${''}
  ${'09 123 456 789'}      | ${'phone'}   | ${INVALID}  | ${INVALID}
  ${'09aye@sample.school'} | ${'email'}   | ${''}       | ${''}
  ${'aye@s'}               | ${'email'}   | ${''}       | ${INVALID}
  ${'aye@sa'}              | ${'email'}   | ${INVALID}  | ${INVALID}
  ${' aye@sample.school'}  | ${'email'}   | ${INVALID}  | ${INVALID}
  ${'a plain user name'}   | ${'unknown'} | ${''}       | ${INVALID}
`('reads "$typed" as $inputType', ({ typed, inputType, whileTyping, atSubmit }) => {
  expect(handleIdentifierInput(typed)).toMatchObject({ inputType, error: whileTyping });
  expect(validateLoginForm(typed, 'long enough')).toMatchObject({ identifierError: atSubmit, isValid: !atSubmit });
});

it('gives the service phone numbers in their local form', () => {
  const typed = [' 09123456789 ', '+959123456789', '959123456789', '0995912345'];
  expect(typed.map(formatPhoneIdentifierLocal)).toEqual(['09123456789', '09123456789', '09123456789', '0995912345']);
});

const answer = (status: number, data: unknown = {}) => ({ request: {}, response: { status, data } });

it.each([
  ['no answer', { request: {} }, 'auth.login.networkError'],
  ["the page of a network's own sign-in", new NoAnswer(), 'auth.login.networkError'],
  ['never sent', new Error('Missing API_BASE_URL'), 'Missing API_BASE_URL'],
  ['refused', answer(401), 'auth.login.invalidCredentials'],
  ['refused with a reason', answer(401, { message: 'Account is locked' }), 'Account is locked'],
  [
    'two bad fields',
    answer(422, { message: 'Invalid', errors: { login: ['Unknown'], password: ['Too old'] } }),
    'Unknown\nToo old',
  ],
  ['one text for all fields', answer(422, { errors: 'Unknown account' }), 'Unknown account'],
  ['a bad request', answer(422, { message: 'Invalid' }), 'Invalid'],
  ['broken, with details', answer(503, { message: 'SQLSTATE[HY000]' }), 'auth.login.serverError'],
  ['an error page', answer(404, '<html>'), 'auth.login.unknownError'],
])('explains a failed sign-in: %s', (_name, failure, text) => {
  expect(getErrorMessage(failure)).toBe(text);
});

it("gives the app its school's icon unless the user has signed out again", async () => {
  jest.useFakeTimers();
  const session = { api_endpoints: { base_url: 'https://lotus.school/' } };
  const settle = () => jest.advanceTimersByTimeAsync(1000);
  changeIconLater(session);
  await settle();
  expect(changeAppIconBySubdomain).toHaveBeenCalledTimes(1);
  changeIconLater(session);
  await logout();
  await settle();
  expect(changeAppIconBySubdomain).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
