import { logout, saveUserSession } from '../account/session';
import { ownedStore } from './ownedStore';

const signIn = (login: string) => saveUserSession(school.signIn(`${login}@sample.school`), 'teacher');

it('gives a draft only to the account that wrote it', async () => {
  await signIn('teacher');
  await ownedStore.write('draft', { marks: [7] });
  const found: unknown[] = [];
  for (const login of ['both', 'teacher']) {
    await logout();
    found.push(await ownedStore.read('draft'));
    await signIn(login);
    found.push(await ownedStore.read('draft'));
  }
  expect(found).toEqual([null, null, null, { marks: [7] }]);
});
