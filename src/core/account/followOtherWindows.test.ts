import { signInAs } from '@tests/signInAs';
import { otherWindows } from '@/platform/otherWindows';
import { onLogout } from '../session/authEvents';
import { STORAGE_KEYS } from '../session/config';
import { rememberSession } from '../session/rememberSession';
import { followOtherWindows } from './followOtherWindows';

it.each([
  ['goes on', 'teacher', true],
  ['ends', 'guardian', false],
])('%s when another window has written a token of the %s', async (_what, login, goesOn) => {
  const onChange = jest.spyOn(otherWindows, 'onChange');
  const listener = jest.fn();
  await signInAs('teacher');
  const stops = [followOtherWindows(), onLogout(listener)];
  const isSameSession = rememberSession();
  await signInAs(login);
  onChange.mock.lastCall?.[0](STORAGE_KEYS.AUTH_TOKEN, 'access-1', 'access-2');
  for (const stop of stops) stop();
  expect([isSameSession(), listener.mock.calls.length]).toEqual([goesOn, goesOn ? 0 : 1]);
});
