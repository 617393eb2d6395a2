import { signInAs } from '@tests/signInAs';
import { field, textOf } from '../reading/readers';
import { ask } from './ask';

const data = { name: 'Su Myat' };

it.each([
  ['true', { success: true, data }, 'Su Myat'],
  ['as old servers write it', { success: '1', data }, 'Su Myat'],
  ['not said', { data }, 'Su Myat'],
  ['denied', { success: 0, message: 'Closed today', data }, 'Closed today'],
  ['not said, and nothing sent', { message: 'Closed today' }, 'Closed today'],
])('reads a reply whose success is %s', async (_what, reply, expected) => {
  await signInAs('guardian');
  school.reply('GET /profile', 200, reply);
  const answer = ask('/profile', field('name', textOf));
  expect(await answer.catch(({ message }) => message)).toBe(expected);
});
