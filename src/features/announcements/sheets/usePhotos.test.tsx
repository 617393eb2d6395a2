import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { galleryWriter } from '@/platform/gallery';
import { GalleryPermissionError } from '@/platform/galleryTypes';
import { AnnouncementScreen } from '../guardian/AnnouncementScreen';
import { StaffAnnouncementTab } from '../portals/AnnouncementScreen';

const mockDownloads: string[] = [];
jest.mock('@/platform/download', () => ({
  async withDownload(url: string, name: string, use: (uri: string) => Promise<void>) {
    const { status } = await fetch(url);
    if (status !== 200) throw new Error(`The server answered with ${status}.`);
    mockDownloads.push(name);
    await use(`file:///cache/${name}`);
  },
}));
jest.mock('@/platform/gallery', () => ({ galleryWriter: { saveImageToGallery: jest.fn() } }));

const savePicture = jest.mocked(galleryWriter?.saveImageToGallery as jest.Mock);
const savedPictures = () => savePicture.mock.calls.map(([uri]) => uri);

async function openPhotos(Screen = AnnouncementScreen, as = 'guardian') {
  mockDownloads.length = 0;
  await renderScreen(Screen, undefined, { as });
  fireEvent.press(await screen.findByText('Photos of the art fair'));
  await screen.findByText('Photos (3)');
}
const choose = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));

it('saves the chosen photos as files on the phone', async () => {
  await openPhotos();
  press('Select');
  for (const photo of ['Photos 1', 'Photos 3', 'Photos 2', 'Photos 1']) choose(photo);
  press('Download Selected (2)');
  await waitFor(() => expect(alerts()).toEqual([['Success', '2 images saved to gallery successfully']]));
  expect(mockDownloads).toEqual(Array(2).fill(expect.stringMatching(/^announcement_image_\d+_\d+\.jpg$/)));
  expect(savedPictures()).toEqual(mockDownloads.map((name) => `file:///cache/${name}`));
  expect(screen.queryByRole('checkbox')).toBeNull();
});

it.each`
  who           | Screen                  | told                                                     | isChoiceKept
  ${'guardian'} | ${AnnouncementScreen}   | ${['Error', 'Failed to save images']}                    | ${true}
  ${'staff'}    | ${StaffAnnouncementTab} | ${['Success', 'Successfully saved 1 images to gallery']} | ${false}
`('tells the $who of a photo that cannot be fetched', async ({ who, Screen, told, isChoiceKept }) => {
  school.reply('GET /storage/photo1.jpg', 404, {});
  await openPhotos(Screen, who);
  press('Select');
  choose('Photos 1');
  choose('Photos 2');
  press('Download Selected (2)');
  await waitFor(() => expect(alerts()).toEqual([told]));
  expect(screen.queryAllByRole('checkbox').length > 0).toBe(isChoiceKept);
});

it('shows a photo when its sheet has gone, and says why it may not be saved', async () => {
  savePicture.mockRejectedValueOnce(new GalleryPermissionError());
  await openPhotos();
  press('Photos 2');
  fireEvent.press(await screen.findByRole('button', { name: 'Save to Gallery' }));
  await waitFor(() =>
    expect(alerts()).toEqual([['Permission Required', 'Storage permission is required to save images']]),
  );
  press('Close');
  await act(async () => {});
  expect(screen.queryByText('Photos (3)')).toBeNull();
});
