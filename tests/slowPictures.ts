import { act } from '@testing-library/react-native';
import { pickPictures } from '@/platform/pictures';
import type { PickedPicture, PicturePick } from '@/platform/pictureTypes';

/** For tests that mock the picker: what is chosen next takes its time, until it is given to the returned function. */
export function slowPictures() {
  let finish = (_pick: PicturePick) => {};
  jest.mocked(pickPictures).mockImplementationOnce((_source, _request, onChosen) => {
    const chosen = new Promise<PicturePick>((resolve) => {
      finish = resolve;
    });
    onChosen?.(chosen);
    return chosen;
  });
  return (...pictures: PickedPicture[]) => act(async () => finish({ status: 'picked', pictures }));
}
