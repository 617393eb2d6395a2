import { act, renderHook, waitFor } from '@testing-library/react-native';
import { pickPictures, takeUpPictures } from '@/platform/pictures';
import type { PicturePick } from '@/platform/pictureTypes';
import { usePicturePicking } from './usePicturePicking';

jest.mock('@/platform/pictures', () => ({ pickPictures: jest.fn(), takeUpPictures: jest.fn() }));

const PICK: PicturePick = {
  status: 'picked',
  pictures: [{ uri: 'file:a', name: 'a.jpg', type: 'image/jpeg', size: 1 }],
};

it('gives a photo to the form that asked for it, though the phone ended the app meanwhile', async () => {
  jest.mocked(takeUpPictures).mockResolvedValue(PICK);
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
