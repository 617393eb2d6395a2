import { waitFor } from '@testing-library/react-native';
import { countEvents } from '@tests/countEvents';
import { signInAs } from '@tests/signInAs';
import { switchContext } from '../account/contexts';
import { getActiveRole } from '../account/session';
import { onRoleSwitched } from '../session/authEvents';
import { client } from './client';

const SWITCH = 'POST /auth/switch-context';
const STUDENTS = 'GET /guardian/students';

/** A teacher who is also a parent, working as a teacher. */
beforeEach(() => signInAs('both'));
const switches = countEvents(onRoleSwitched);

const statusOf = (request: Promise<{ status: number }>) =>
  request.then(
    ({ status }) => status,
    (error) => error.response?.status,
  );

const refusal = { success: false, message: 'Active context does not allow this endpoint' };

it('sends refused requests again after one switch for all of them', async () => {
  const requests = [client.get('/guardian/students'), client.get('guardian/students')];
  expect(await Promise.all(requests.map(statusOf))).toEqual([200, 200]);
  expect(school.requestsTo(STUDENTS)).toHaveLength(4);
  expect([school.requestsTo(SWITCH).length, await getActiveRole(), switches()]).toEqual([1, 'guardian', 1]);
});

it('believes the school where the app was ended before it could note a switch', async () => {
  await client.post('/auth/switch-context', { context_id: 'm-5-parent', role: 'parent' });
  expect(await statusOf(client.get('/teacher/classes'))).toBe(200);
  expect([await getActiveRole(), switches()]).toEqual(['teacher', 0]);
});

it('does not take a user back to the role that they left while a request was on its way', async () => {
  await switchContext('m-5-parent', 'parent');
  const answer = school.hold(STUDENTS);
  const late = statusOf(client.get('/guardian/students'));
  await waitFor(() => expect(school.requestsTo(STUDENTS)).toHaveLength(1));
  await switchContext('m-5-teacher', 'teacher');
  answer();
  expect([await late, await getActiveRole(), switches()]).toEqual([403, 'teacher', 2]);

  // Nor does a switch that the app has begun by itself: the school took the user for a parent still.
  await client.post('/auth/switch-context', { context_id: 'm-5-parent', role: 'parent' });
  const answerSwitch = school.hold(SWITCH);
  const refused = statusOf(client.get('/teacher/classes'));
  const asked = school.requestsTo(SWITCH).length;
  await waitFor(() => expect(school.requestsTo(SWITCH)).toHaveLength(asked + 1));
  school.restore(SWITCH);
  await switchContext('m-5-parent', 'parent');
  answerSwitch();
  expect([await refused, await getActiveRole()]).toEqual([403, 'guardian']);
});

it.each([
  ['/guardian/fees', 2, 1],
  ['/admin/fees', 1, 0],
  ['/staff/fees', 1, 0],
])('gives %s up after %i sends and %i switches', async (path, sends, expectedSwitches) => {
  school.reply(`GET ${path}`, 403, refusal);
  expect(await statusOf(client.get(path))).toBe(403);
  expect([school.requestsTo(`GET ${path}`).length, school.requestsTo(SWITCH).length]).toEqual([
    sends,
    expectedSwitches,
  ]);
});

it.each([
  ['has to be submitted again by the user', 200, { contextSwitched: true }],
  ['fails as refused when the switch fails', 422, { response: { status: 403 } }],
])('an upload %s', async (_outcome, status, failure) => {
  if (status !== 200) school.reply(SWITCH, status, {});
  school.reply('POST /guardian/leave', 403, refusal);
  await expect(client.post('/guardian/leave', new FormData())).rejects.toMatchObject(failure);
  expect(school.requestsTo('POST /guardian/leave')).toHaveLength(1);
});
