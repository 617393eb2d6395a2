import { pause } from '@tests/clock';
import { signInAs } from '@tests/signInAs';
import { getActiveContext } from '@/core/account/contexts';
import { deliver } from '@/core/http/deliver';
import { STORAGE_KEYS } from '@/core/session/config';
import { getCachedData, setCachedData } from '@/core/session/responseCache';
import { store } from '@/platform/store';
import { roleSwitchService } from './roleSwitchService';

const { shouldShowRoleSwitch, getOppositeRole, switchRole } = roleSwitchService;

/** Memberships with the ids 1, 2 and so on, of which one is active. */
const saveMemberships = (roles: string[], activeId: number) =>
  store.multiSet([
    [STORAGE_KEYS.CONTEXTS, JSON.stringify(roles.map((role, index) => ({ membership_id: index + 1, role })))],
    [STORAGE_KEYS.DEFAULT_CONTEXT_ID, String(activeId)],
    [STORAGE_KEYS.ACTIVE_ROLE, roles[activeId - 1] ?? ''],
  ]);

it.each<[string[] | undefined, string[] | undefined, string[], boolean]>([
  [['teacher', 'parent'], undefined, [], true],
  [['guardian', 'staff'], ['teacher', 'parent'], [], false],
  [[], ['teacher', 'parent'], [], true],
  [['teacher'], undefined, [], false],
  [undefined, undefined, ['assistant_teacher', 'guardian'], true],
  [undefined, undefined, ['staff', 'parent'], false],
])('with the roles %j and %j and the memberships %j, a change of sides is offered: %s', async (...example) => {
  const [serverRoles, userRoles, memberships, isOffered] = example;
  await saveMemberships(memberships, 1);
  expect(await shouldShowRoleSwitch(serverRoles, userRoles)).toBe(isOffered);
});

it.each([
  [['teacher', 'guardian'], 1, 'guardian'],
  [['staff', 'teacher', 'parent'], 2, 'guardian'],
  [['staff', 'teacher', 'parent'], 1, 'teacher'],
  [['staff', 'teacher'], 2, null],
  [['teacher', 'assistant_teacher'], 1, 'teacher'],
  [['teacher'], 1, null],
])('the other side of %j, with number %i active, is %s', async (memberships, activeId, role) => {
  await saveMemberships(memberships, activeId);
  expect(await getOppositeRole()).toBe(role);
});

it('names the roles of an account', async () => {
  await saveMemberships(['parent', 'teacher', 'parent'], 2);
  expect(await roleSwitchService.getAvailableRoles()).toEqual(['parent', 'teacher']);
  expect(await roleSwitchService.hasMultipleRoles()).toBe(true);
  expect(await roleSwitchService.getCurrentRoleDisplayName()).toBe('Teacher');
});

it('takes a teacher of two schools to the other one, without what was kept of the first', async () => {
  await signInAs('both');
  await saveMemberships(['teacher', 'teacher'], 1);
  await setCachedData('profile', { name: 'As the first school writes it' });
  school.reply('POST /auth/switch-context', 200, { success: true });
  await switchRole('teacher');
  expect(await getActiveContext()).toMatchObject({ membership_id: 2 });
  expect(await getCachedData('profile')).toBeNull();
});

it('lets arrive what was sent in the role that is left', async () => {
  await signInAs('both');
  let arrive = (_answer: { success: boolean }) => {};
  const send = () => new Promise<{ success: boolean }>((resolve) => (arrive = resolve));
  void deliver({ key: 'homework/1', send, isDone: async () => true });
  const switching = switchRole((await getOppositeRole()) ?? 'guardian');
  await pause();
  expect(school.requestsTo('POST /auth/switch-context')).toEqual([]);
  arrive({ success: true });
  await switching;
  expect(school.requestsTo('POST /auth/switch-context')).toHaveLength(1);
});

it.each([
  [['teacher', 'parent'], 'teacher', 'Already in this role'],
  [['teacher', 'staff'], 'guardian', 'You do not have access to the guardian role'],
  [['teacher', 'parent'], 'guardian', 'Failed to switch role'],
] as const)('among %j, says why it cannot become a %s', async (memberships, role, reason) => {
  await signInAs('both');
  await saveMemberships([...memberships], 1);
  school.reply('POST /auth/switch-context', 422, {});
  await expect(switchRole(role)).rejects.toThrow(reason);
});
