import { STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import { resolveActiveRole } from './resolveActiveRole';

const { ACTIVE_ROLE, USER_DATA } = STORAGE_KEYS;

it.each`
  stored                 | user                              | role          | storedAfter
  ${''}                  | ${{ default_role: 'teacher' }}    | ${'teacher'}  | ${''}
  ${''}                  | ${{ roles: ['admin', 'parent'] }} | ${'admin'}    | ${''}
  ${'guardian'}          | ${{ default_role: 'admin' }}      | ${'admin'}    | ${'admin'}
  ${'guardian'}          | ${{ default_role: 'teacher' }}    | ${'guardian'} | ${'guardian'}
  ${'teacher'}           | ${{ default_role: 'guest' }}      | ${'guardian'} | ${'guardian'}
  ${'guest'}             | ${{ default_role: 'teacher' }}    | ${'guardian'} | ${'guardian'}
  ${'assistant_teacher'} | ${{}}                             | ${'teacher'}  | ${'assistant_teacher'}
  ${'hr'}                | ${null}                           | ${'staff'}    | ${'hr'}
  ${'Head of Sports'}    | ${{ default_role: 'teacher' }}    | ${'teacher'}  | ${'Head of Sports'}
  ${''}                  | ${null}                           | ${'guardian'} | ${''}
`('shows the tabs of $role for "$stored" and $user', async ({ stored, user, role, storedAfter }) => {
  await store.multiSet([
    [ACTIVE_ROLE, stored],
    [USER_DATA, JSON.stringify(user)],
  ]);
  expect(await resolveActiveRole()).toBe(role);
  expect(await store.getItem(ACTIVE_ROLE)).toBe(storedAfter);
});

it('shows the tabs of guardians when the user cannot be read', async () => {
  await store.multiSet([
    [ACTIVE_ROLE, 'teacher'],
    [USER_DATA, '{cut off'],
  ]);
  expect(await resolveActiveRole()).toBe('guardian');
});
