import { isCancel } from 'axios';
import { store } from '@/platform/store';
import { emitRoleSwitched } from '../session/authEvents';
import { STORAGE_KEYS } from '../session/config';
import { draftStore } from '../session/draftStore';
import { markSessionEnded } from '../session/rememberSession';
import { ArrivedEarlier, ExplainedError, NoAnswer } from './apiErrors';
import { deliver, findOnItsWay, workAt } from './deliver';

const lost = Object.assign(new Error(), { request: {} });
const broken = Object.assign(new Error(), { response: { status: 504 } });
const refused = Object.assign(new Error(), { response: { status: 422 } });
const failing = Object.assign(new Error(), { isAxiosError: true, response: { status: 500 } });
const refusedTwice = Object.assign(new Error(), {
  isAxiosError: true,
  config: { mayBeTaken: true },
  response: { status: 409 },
});
const busy = Object.assign(new Error(), { response: { status: 429 } });

const foundAfter =
  (ms: number, isFound = true) =>
  () =>
    new Promise<boolean>((resolve) => setTimeout(() => resolve(isFound), ms));

/** A school that is slow, or does not answer. */
function openSchool(
  answers: (Error | undefined)[],
  looks: (boolean | Error | ReturnType<typeof foundAfter>)[],
  getKnown?: () => Promise<string[]>,
) {
  let sent = 0;
  const deliverWork = (content = 'photo') =>
    deliver({
      key: 'homework/5',
      content,
      getKnown,
      async send() {
        const failure = answers[sent++];
        if (failure) throw failure;
        return { success: true, message: 'Thank you' };
      },
      async isDone() {
        const found = looks.shift() ?? false;
        if (found instanceof Error) throw found;
        return typeof found === 'function' ? found() : found;
      },
    }).then(
      ({ message = 'found' }) => message,
      (error) => (error instanceof NoAnswer ? 'nobody knows' : error),
    );
  return { deliverWork, countSent: () => sent };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each`
  answers              | looks                                 | outcomes                            | sent
  ${[]}                | ${[]}                                 | ${['Thank you']}                    | ${1}
  ${[refused]}         | ${[]}                                 | ${[refused, 'Thank you']}           | ${2}
  ${[lost]}            | ${[true]}                             | ${['found']}                        | ${1}
  ${[broken]}          | ${[false, false, true]}               | ${['found']}                        | ${1}
  ${[lost]}            | ${[lost, true]}                       | ${['nobody knows', 'found']}        | ${1}
  ${[lost]}            | ${[lost, lost]}                       | ${['nobody knows', 'nobody knows']} | ${1}
  ${[broken]}          | ${[false, false, false, false]}       | ${['nobody knows', 'Thank you']}    | ${2}
  ${[lost]}            | ${[busy, true]}                       | ${['nobody knows', 'found']}        | ${1}
  ${[busy]}            | ${[]}                                 | ${[busy, 'Thank you']}              | ${2}
  ${[broken, refused]} | ${[false, false, false, false, true]} | ${['nobody knows', 'found']}        | ${2}
  ${[refusedTwice]}    | ${[true]}                             | ${['found']}                        | ${1}
  ${[refusedTwice]}    | ${[false]}                            | ${[refusedTwice]}                   | ${1}
  ${[broken]}          | ${[refused, refused]}                 | ${['nobody knows', 'Thank you']}    | ${2}
  ${[lost]}            | ${[foundAfter(29_000)]}               | ${['found']}                        | ${1}
  ${[lost]}            | ${[foundAfter(31_000), true]}         | ${['nobody knows', 'found']}        | ${1}
`('tells $outcomes after $answers and the looks $looks', async ({ answers, looks, outcomes, sent }) => {
  const { deliverWork, countSent } = openSchool(answers, looks);
  for (const outcome of outcomes) {
    const told = deliverWork();
    await jest.runAllTimersAsync();
    expect(await told).toBe(outcome);
  }
  expect(countSent()).toBe(sent);
  expect(findOnItsWay('homework/5')).toBeUndefined();
});

it('keeps nobody waiting for longer than one answer may take, however slowly the school says that it has nothing', async () => {
  const slow = foundAfter(20_000, false);
  const { deliverWork } = openSchool([lost], [slow, slow, slow]);
  const begunAt = Date.now();
  const told = deliverWork().then((outcome) => [outcome, Date.now() - begunAt]);
  await jest.runAllTimersAsync();
  expect(await told).toEqual(['nobody knows', 30_000]);
});

it('looks first also when the app has ended meanwhile', async () => {
  const { deliverWork, countSent } = openSchool([lost], [lost, true]);
  const told = deliverWork();
  await jest.runAllTimersAsync();
  expect(await told).toBe('nobody knows');
  // The memory is gone.
  markSessionEnded();
  expect(await deliverWork()).toBe('found');
  expect(countSent()).toBe(1);
});

it.each([
  ['the school did not say what it had', openSchool([], [], () => new Promise(() => {})), 0],
  ['it was looked for after a lost answer', openSchool([lost], [false, true]), 1],
])('sends and tells nothing to whoever has signed in while %s', async (_, { deliverWork, countSent }, count) => {
  const told = deliverWork();
  await jest.advanceTimersByTimeAsync(50);
  markSessionEnded();
  await jest.runAllTimersAsync();
  expect(isCancel(await told)).toBe(true);
  expect(countSent()).toBe(count);
});

it('says that a form which was changed after a doubt has arrived as it was before', async () => {
  const { deliverWork, countSent } = openSchool([lost], [lost, true]);
  const told = deliverWork();
  await jest.runAllTimersAsync();
  expect(await told).toBe('nobody knows');
  expect(await deliverWork('two photos')).toBeInstanceOf(ArrivedEarlier);
  expect(countSent()).toBe(1);
  expect(await deliverWork('two photos')).toBe('Thank you');
});

it('sends what is entered anew once somebody has read that the last one arrived, though the app has ended since', async () => {
  const { deliverWork, countSent } = openSchool([lost], [lost, true, true]);
  const told = deliverWork();
  await jest.runAllTimersAsync();
  expect(await told).toBe('nobody knows');
  expect(await deliverWork('two photos')).toBeInstanceOf(ArrivedEarlier);
  markSessionEnded();
  expect(await deliverWork('another photo')).toBe('Thank you');
  expect(countSent()).toBe(2);
});

it('tells a form that was left over when the app ended from the next one', async () => {
  const { deliverWork, countSent } = openSchool([lost], [lost, true, true, true]);
  const startAgainWith = async (draft?: string) => {
    await draftStore.write('homework/5', draft);
    await draftStore.readAll();
    markSessionEnded();
  };
  const told = deliverWork();
  await jest.runAllTimersAsync();
  expect(await told).toBe('nobody knows');
  expect(await deliverWork('two photos')).toBeInstanceOf(ArrivedEarlier);
  // Nobody has read it.
  await startAgainWith('two photos');
  expect(await deliverWork('two photos')).toBeInstanceOf(ArrivedEarlier);
  expect(await deliverWork('two photos')).toBe('Thank you');
  // The form did not know yet.
  await startAgainWith('two photos');
  expect(await deliverWork('two photos')).toBe('found');
  // It knew, but the phone had not forgotten it.
  await startAgainWith();
  await workAt('homework/5', async () => expect(await deliverWork('three photos')).toBe('Thank you'));
  await startAgainWith('four photos');
  expect(await deliverWork('four photos')).toBe('Thank you');
  expect(countSent()).toBe(4);
});

it('forgets no doubt over all that has arrived since', async () => {
  const { deliverWork, countSent } = openSchool([lost], [lost, true]);
  const told = deliverWork();
  await jest.runAllTimersAsync();
  expect(await told).toBe('nobody knows');
  const send = async () => ({ success: true });
  for (let id = 0; id < 100; id++) await deliver({ key: `deleted message/${id}`, send, isDone: async () => true });
  expect(await deliverWork()).toBe('found');
  expect(countSent()).toBe(1);
});

it('knows after a new start, too, that somebody has read it and wants a second one', async () => {
  const getKnown = jest.fn(async () => ['older']);
  const { deliverWork } = openSchool([lost], [lost, true, true], getKnown);
  const told = deliverWork();
  await jest.runAllTimersAsync();
  expect(await told).toBe('nobody knows');
  expect(await deliverWork('two photos')).toBeInstanceOf(ArrivedEarlier);
  getKnown.mockRejectedValueOnce(lost);
  expect(await deliverWork('two photos')).toBeInstanceOf(ExplainedError);
  markSessionEnded();
  expect(await deliverWork('two photos')).toBe('Thank you');
});

it('sends nothing as long as nobody answers what was there before', async () => {
  const getKnown = jest.fn(async () => ['older']).mockRejectedValueOnce(lost);
  const { deliverWork, countSent } = openSchool([], [], getKnown);
  expect(await deliverWork()).toBeInstanceOf(ExplainedError);
  expect(countSent()).toBe(0);
  expect(await deliverWork()).toBe('Thank you');
});

it('sends to a school that stumbles each time over what was there before', async () => {
  const { deliverWork, countSent } = openSchool([], [], () => Promise.reject(failing));
  expect(await deliverWork()).toBeInstanceOf(ExplainedError);
  expect(countSent()).toBe(0);
  expect(await deliverWork()).toBe('Thank you');
});

it('takes nothing for its own that may be older, and sends no second one without a warning', async () => {
  const { deliverWork, countSent } = openSchool([lost], [true, true], () => Promise.reject(refused));
  const told = deliverWork();
  await jest.runAllTimersAsync();
  expect(await told).toBe('nobody knows');
  expect(await deliverWork()).toBeInstanceOf(ArrivedEarlier);
  expect(countSent()).toBe(1);
  expect(await deliverWork()).toBe('Thank you');
});

/** The same person teaches at two schools. */
async function workAs(membershipId: number) {
  const contexts = [1, 2].map((id) => ({ membership_id: id, role: 'teacher' }));
  await store.multiSet([
    [STORAGE_KEYS.CONTEXTS, JSON.stringify(contexts)],
    [STORAGE_KEYS.ACTIVE_ROLE, 'teacher'],
    [STORAGE_KEYS.DEFAULT_CONTEXT_ID, String(membershipId)],
  ]);
  emitRoleSwitched();
}

it('keeps apart what goes to two schools', async () => {
  const [first, second] = [openSchool([lost], [foundAfter(31_000), true]), openSchool([], [])];
  await workAs(1);
  const told = first.deliverWork();
  await jest.advanceTimersByTimeAsync(50);
  await workAs(2);
  expect(await second.deliverWork()).toBe('Thank you');
  await jest.runAllTimersAsync();
  expect(await told).toBe('nobody knows');
  await workAs(1);
  expect(await first.deliverWork()).toBe('found');
  expect([first.countSent(), second.countSent()]).toEqual([1, 1]);
});
