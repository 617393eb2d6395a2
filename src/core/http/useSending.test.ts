import { act, renderHook } from '@testing-library/react-native';
import { markSessionEnded } from '../session/rememberSession';
import { useSending } from './useSending';

/** A visit of the form, with work that goes on until it is told to fail. */
function openForm() {
  const { result, unmount } = renderHook(() => useSending('marks/3'));
  let fail = () => {};
  const work = jest.fn(
    () =>
      new Promise<void>((_resolve, reject) => {
        fail = () => reject(new Error('Refused'));
      }),
  );
  let outcome: Promise<unknown> | undefined;
  return {
    work,
    leave: unmount,
    isBusy: () => result.current.isLoading,
    send: () =>
      act(async () => {
        outcome = result.current.send(work).catch((error) => error.message);
      }),
    async fail() {
      await act(async () => fail());
      return outcome;
    },
  };
}

it('lets one visit of a form work at a time, from the tap until all is done', async () => {
  const first = openForm();
  const open = openForm();
  await first.send();
  first.leave();
  const next = openForm();
  for (const visit of [open, next]) {
    expect(visit.isBusy()).toBe(true);
    await visit.send();
    expect(visit.work).not.toHaveBeenCalled();
  }
  expect(await first.fail()).toBe('Refused');
  expect([open.isBusy(), next.isBusy()]).toEqual([false, false]);
  await next.send();
  expect(next.work).toHaveBeenCalledTimes(1);
  await next.fail();
});

it('never holds up whoever signs in next', async () => {
  const earlier = openForm();
  await earlier.send();
  markSessionEnded();
  const form = openForm();
  expect(form.isBusy()).toBe(false);
  await form.send();
  await earlier.fail();
  expect(form.isBusy()).toBe(true);
  await form.fail();
});
