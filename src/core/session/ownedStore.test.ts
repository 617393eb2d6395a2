import { logout, saveUserSession } from '../account/session';
import { ownedStore } from './ownedStore';

const signIn = (login: string) => saveUserSession(school.signIn(`${login}@sample.school`), 'teacher');

it('gives a draft only to the account that wrote it, and keeps it when another one writes', async () => {
  await signIn('teacher');
  await ownedStore.write('draft', { marks: [7] });
  const found: unknown[] = [];
  for (const login of ['both', 'teacher']) {
    await logout();
    found.push(await ownedStore.read('draft'));
    await signIn(login);
    found.push(await ownedStore.read('draft'));
    if (login === 'both') await ownedStore.write('draft', 'another');
  }
  expect(found).toEqual([null, null, null, { marks: [7] }]);
});

it('loses none of several changes that come at once', async () => {
  const add = (id: number) => ownedStore.change<number[]>('pins', (ids) => [...(ids ?? []), id]);
  await Promise.all([add(1), add(2), add(3)]);
  expect(await ownedStore.read('pins')).toEqual([1, 2, 3]);
});
