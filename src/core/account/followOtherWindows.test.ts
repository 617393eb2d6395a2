import { signInAs } from '@tests/signInAs';
import { otherWindows } from '@/platform/otherWindows';
import { onLogout, onTokenExpired } from '../session/authEvents';
import { STORAGE_KEYS } from '../session/config';
import { rememberSession } from '../session/rememberSession';
import { followOtherWindows } from './followOtherWindows';

it.each([
  ['goes on when another window has renewed its token', 'teacher', 'access-2', []],
  ['ends when another window has signed in somebody else', 'guardian', 'access-2', ['logout']],
  ['ends without a word when another window has signed out', 'teacher', null, ['logout']],
  ['says that the school has ended it', 'teacher', '', ['logout', 'expired']],
])('%s', async (_what, login, token, expected) => {
  const onChange = jest.spyOn(otherWindows, 'onChange');
  const events: string[] = [];
  await signInAs('teacher');
  const stops = [
    followOtherWindows(),
    onLogout(() => events.push('logout')),
    onTokenExpired(() => events.push('expired')),
  ];
  const isSameSession = rememberSession();
  await signInAs(login);
  onChange.mock.lastCall?.[0](STORAGE_KEYS.AUTH_TOKEN, 'access-1', token);
  for (const stop of stops) stop();
  expect(events).toEqual(expected);
  expect(isSameSession()).toBe(expected.length === 0);
});
