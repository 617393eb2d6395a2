import { manipulateAsync } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { pickPictures, shrinkPictures } from './pictures';

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
  manipulateAsync: jest.fn(async (uri: string) => {
    if (uri.includes('damaged')) throw new Error('It cannot be read');
    return { uri: `${uri}-small`, width: 4000, height: 3000 };
  }),
}));
jest.mock('./fileSize', () => ({ fileSize: async (uri: string) => (uri.endsWith('-small') ? 800_000 : 9_000_000) }));

it('speaks of the files that are sent, not of those that were taken', async () => {
  const taken = { width: 3000, height: 4000, fileSize: 9_000_000 };
  const assets = [
    { ...taken, uri: 'file:a', fileName: 'IMG_1.HEIC', mimeType: 'image/heic' },
    { ...taken, uri: 'file:b', fileName: 'plan.png', mimeType: 'image/png', width: 800, height: 600 },
  ];
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never);
  expect(await pickPictures('library', { limit: 2, longestSide: 1920 })).toEqual({
    status: 'picked',
    pictures: [
      { uri: 'file:a-small', name: 'IMG_1.jpg', type: 'image/jpeg', size: 800_000 },
      { uri: 'file:b-small', name: 'plan.png', type: 'image/png', size: 800_000 },
    ],
  });
  expect(jest.mocked(manipulateAsync).mock.calls.map(([, actions]) => actions)).toEqual([
    [{ resize: { height: 1920 } }],
    [],
  ]);
});

it('leaves a long screenshot wide enough to be read', async () => {
  const asset = { uri: 'file:long', mimeType: 'image/png', width: 1080, height: 6000 };
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] } as never);
  await pickPictures('library', { longestSide: 1024 });
  expect(jest.mocked(manipulateAsync).mock.lastCall?.[1]).toEqual([{ resize: { height: 2389 } }]);
});

it.each([
  [['file:a', 'file:damaged', 'file:b'], { status: 'picked', areSomeMissing: true }, 2],
  [['file:damaged'], { status: 'failed' }, 0],
])('gives those of %p that can be read', async (uris, pick, count) => {
  const assets = uris.map((uri) => ({ uri, width: 8, height: 6 }));
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never);
  const picked = await pickPictures('library', { limit: 3 });
  expect(picked).toMatchObject(pick);
  expect('pictures' in picked ? picked.pictures : []).toHaveLength(count);
});

it('gives a photo as it was taken where only the school can read it', async () => {
  const asset = { uri: 'file:damaged', fileName: 'IMG_1.HEIC', mimeType: '', width: 0, height: 0 };
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] } as never);
  const pictures = [{ uri: 'file:damaged', name: 'IMG_1.HEIC', type: 'image/heic', size: 9_000_000 }];
  expect(await pickPictures('library')).toEqual({ status: 'picked', pictures });
});

it('makes pictures smaller that were chosen among the files', async () => {
  const pictures = [{ uri: 'file:c', name: 'trip.jpg', type: 'image/jpeg', size: 6_500_000 }];
  const smaller = { uri: 'file:c-small', name: 'trip.jpg', type: 'image/jpeg', size: 800_000 };
  expect(await shrinkPictures({ status: 'picked', pictures }, { longestSide: 1920 })).toEqual({
    status: 'picked',
    pictures: [smaller],
  });
  expect(jest.mocked(manipulateAsync).mock.lastCall?.[1]).toEqual([{ resize: { width: 1920 } }]);
});
