import { act, renderHook, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { workAt } from '@/core/http/deliver';
import { useDraft } from '@/core/session/useDraft';
import { pickPictures, takeUpPictures } from '@/platform/pictures';
import type { PicturePick } from '@/platform/pictureTypes';
import { useArePicturesComing, usePicturePicking } from './usePicturePicking';

jest.mock('@/platform/pictures', () => ({ pickPictures: jest.fn(), takeUpPictures: jest.fn() }));

const picked = (name: string): PicturePick => ({
  status: 'picked',
  pictures: [{ uri: `file:${name}`, name, type: 'image/jpeg', size: 1 }],
});
const PICK = picked('a.jpg');

it('gives a photo to the form that asked for it, though the phone ended the app meanwhile', async () => {
  jest.mocked(takeUpPictures).mockResolvedValueOnce(PICK);
  jest.mocked(pickPictures).mockReturnValueOnce(new Promise(() => undefined));
  const openForm = (name: string) => {
    const onPicked = jest.fn();
    return { onPicked, ...renderHook(() => usePicturePicking(name, {}, onPicked)) };
  };
  const interrupted = openForm('leave/1');
  act(() => void interrupted.result.current('camera'));
  await waitFor(() => expect(pickPictures).toHaveBeenCalled());
  interrupted.unmount();

  const other = openForm('leave/2');
  await act(async () => undefined);
  const reopened = openForm('leave/1');
  await waitFor(() => expect(reopened.onPicked).toHaveBeenCalledWith(PICK));
  const openedAgain = openForm('leave/1');
  await act(async () => undefined);
  for (const { onPicked } of [other, openedAgain]) expect(onPicked).not.toHaveBeenCalled();
});

const onPicked = jest.fn();
function useForm(name: string) {
  const [, , forget] = useDraft(name, {});
  const pick = usePicturePicking(name, {}, (pick) => onPicked(name, pick));
  return { forget, pick, isWaiting: useArePicturesComing(name) };
}
const openForm = (name: string) => renderHook(useForm, { initialProps: name });

/** The picker closes with the first function, and its picture is ready with the second. */
async function choose({ result }: ReturnType<typeof openForm>) {
  const steps = { close: () => {}, finish: (_pick: PicturePick) => {} };
  const closed = new Promise<void>((resolve) => (steps.close = resolve));
  const ready = new Promise<PicturePick>((resolve) => (steps.finish = resolve));
  jest.mocked(pickPictures).mockImplementationOnce(async (_source, _request, onChosen) => {
    await closed;
    onChosen?.(ready);
    return ready;
  });
  await act(async () => void result.current.pick('library'));
  return { close: () => act(async () => steps.close()), finish: (pick = PICK) => act(async () => steps.finish(pick)) };
}

it('lets a form wait until its photo is ready, also when it is opened again, and gives it to no other', async () => {
  const form = openForm('leave/1');
  const { close, finish } = await choose(form);
  // Some pickers are closed without a word.
  expect(form.result.current.isWaiting).toBe(false);
  await close();
  expect(form.result.current.isWaiting).toBe(true);
  form.rerender('leave/2');
  expect(form.result.current.isWaiting).toBe(false);
  form.rerender('leave/1');
  expect(form.result.current.isWaiting).toBe(true);
  form.rerender('leave/2');
  await finish();
  expect(onPicked.mock.calls).toEqual([['leave/1', PICK]]);
  form.rerender('leave/1');
  expect(form.result.current.isWaiting).toBe(false);
});

it.each(['before', 'after'])(
  'keeps the photo that was asked for last, though the first was read %s it',
  async (when) => {
    const form = openForm('fees/1');
    const first = await choose(form);
    if (when === 'before') await first.close();
    const second = await choose(form);
    await second.close();
    await second.finish(picked('b.jpg'));
    await first.close();
    expect(form.result.current.isWaiting).toBe(false);
    await first.finish();
    expect(onPicked.mock.calls).toEqual([
      ['fees/1', picked('b.jpg')],
      ['fees/1', { status: 'cancelled' }],
    ]);
  },
);

it.each`
  end              | told
  ${'sent'}        | ${[['Error', 'The picture was not ready yet when this was sent. It did not go with it.']]}
  ${'thrown away'} | ${[]}
`('adds no photo to the next form once its own was $end', async ({ end, told }) => {
  const form = openForm('homework/1');
  const { close, finish } = await choose(form);
  const send = async () => Promise.resolve().then(form.result.current.forget);
  if (end === 'thrown away') act(() => form.result.current.forget());
  // Also where the next one has been sent since.
  await act(() => workAt('homework/1', send));
  await close();
  expect(form.result.current.isWaiting).toBe(false);
  await finish();
  expect(onPicked).toHaveBeenCalledWith('homework/1', { status: 'cancelled' });
  expect(alerts()).toEqual(told);
});
