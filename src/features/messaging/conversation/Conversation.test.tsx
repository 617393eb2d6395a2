import { act, cleanupAsync, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { pause } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { slowPictures } from '@tests/slowPictures';
import type { ReactElement } from 'react';
import { markSessionEnded } from '@/core/session/rememberSession';
import { copyText } from '@/platform/clipboard';
import { pickDocuments } from '@/platform/documents';
import { galleryWriter } from '@/platform/gallery';
import { GalleryPermissionError } from '@/platform/galleryTypes';
import { pickPictures } from '@/platform/pictures';
import { ChatDetailScreen } from '../guardian/ChatDetailScreen';
import { StaffChatDetailScreen, TeacherChatDetailScreen } from '../school/ChatDetailScreen';

jest.mock('@/platform/pictures', () => ({ pickPictures: jest.fn(), shrinkPictures: async (pick: object) => pick }));
jest.mock('@/platform/documents', () => ({ pickDocuments: jest.fn() }));
jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn() }));
jest.mock('@/platform/gallery', () => ({ galleryWriter: { saveImageToGallery: jest.fn() } }));
jest.mock('@/platform/download', () => ({
  async withDownload(url: string, name: string, use: (uri: string) => Promise<void>) {
    const { status } = await fetch(url);
    if (status !== 200) throw new Error(`The server answered with ${status}.`);
    await use(`file:///cache/${name}`);
  },
}));
jest.mock('@/platform/formFile', () => ({
  appendFile: async (form: FormData, field: string, { name, type }: { name: string; type: string }) =>
    form.append(field, new Blob(['picture'], { type }), name),
}));

const POST = 'POST /teacher/chat/groups/5035/messages';
const LIST = 'GET /teacher/chat/groups/5035/messages';
const MB = 1024 * 1024;

const picture = (name: string, type = 'image/jpeg', size = MB) => ({ uri: `/tmp/${name}`, name, type, size });
const field = () => screen.getByPlaceholderText('Write a message...');
const write = (text: string) => fireEvent.changeText(field(), text);
const waiting = () =>
  screen.queryAllByRole('button', { name: /^Remove: / }).map((button) => button.props.accessibilityLabel.slice(8));
const sent = () => school.requestsTo(POST).map(({ body }) => body);

type Screen = typeof TeacherChatDetailScreen | typeof ChatDetailScreen;
const open = async (Screen: Screen = TeacherChatDetailScreen, as = 'teacher') => {
  await renderScreen(Screen, { groupId: '5035' }, { as });
  await screen.findByText('Is there any homework for tomorrow?');
};

const attach = async (...pictures: ReturnType<typeof picture>[]) => {
  jest.mocked(pickPictures).mockResolvedValue({ status: 'picked', pictures });
  press('Attach');
  press('Photo Library');
  await waitFor(() => expect(waiting()).not.toEqual([]));
};

it('adds the pictures that can be sent, and says what is wrong with the others', async () => {
  await open();
  await attach(picture('a.gif', 'image/gif'), picture('b.png', 'image/png', 7 * MB), picture('c.jpg'));
  expect(waiting()).toEqual(['c.jpg']);
  const reasons = [
    'a.gif: Only JPG, JPEG, and PNG images are allowed',
    'b.png: Image size (7 MB) exceeds the 5MB limit',
  ];
  expect(alerts()).toEqual([['Error', ['Some images were not added:', ...reasons].join('\n')]]);
});

it('lets the words to a photo be written while it is made ready, and sends them together', async () => {
  await open();
  const finish = slowPictures();
  press('Attach');
  press('Photo Library');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Send' })).toBeBusy());
  write('hi');
  press('Send');
  await finish(picture('1.jpg'));
  press('Send');
  await waitFor(() => expect(sent()).toEqual([{ content: 'hi', image: '1.jpg' }]));
});

it('removes one picture for two quick taps, though the next one moves up', async () => {
  await open();
  await attach(picture('1.jpg'), picture('2.jpg'), picture('3.jpg'));
  press('Remove: 1.jpg');
  press('Remove: 2.jpg');
  expect(waiting()).toEqual(['2.jpg', '3.jpg']);
});

it.each`
  source           | pick                                                                 | told
  ${'Camera'}      | ${{ status: 'picked', pictures: [picture('a.heic', 'image/heic')] }} | ${[['Error', 'Only JPG, JPEG, and PNG images are allowed']]}
  ${'Camera'}      | ${{ status: 'refused' }}                                             | ${[['Error', 'Failed to select image. Please try again.']]}
  ${'Choose File'} | ${{ status: 'failed' }}                                              | ${[['Error', 'Failed to select image. Please try again.']]}
  ${'Choose File'} | ${{ status: 'cancelled' }}                                           | ${[]}
`('says $told when $source brings $pick', async ({ source, pick, told }) => {
  jest.mocked(pickPictures).mockResolvedValue(pick);
  jest.mocked(pickDocuments).mockResolvedValue(pick);
  await open();
  press('Attach');
  press(source);
  await waitFor(() =>
    expect(jest.mocked(pickPictures).mock.calls.length + jest.mocked(pickDocuments).mock.calls.length).toBe(1),
  );
  await act(async () => {});
  expect(alerts()).toEqual(told);
});

it('takes out of the composer what has been sent, and keeps what has not', async () => {
  await open();
  await attach(picture('1.jpg'), picture('2.jpg'), picture('3.jpg'));
  write(' hi ');
  school.reply(POST, 422, { message: 'Too many' }, 1);
  press('Send');
  press('Send');
  await waitFor(() => expect(waiting()).toEqual(['1.jpg']));
  expect(alerts()).toEqual([['Error', 'Too many']]);
  expect(field().props.value).toBe('hi');
  press('Send');
  await waitFor(() => expect(waiting()).toEqual([]));
  expect(field().props.value).toBe('');
  expect(sent()).toEqual([
    { content: 'hi', image: '1.jpg' },
    { content: '', image: '2.jpg' },
    { content: '', image: '3.jpg' },
    { content: 'hi', image: '1.jpg' },
  ]);
});

it.each`
  status | left
  ${200} | ${'And a pen'}
  ${422} | ${'Bring the form\nAnd a pen'}
`('keeps what a teacher writes while a message waits for its answer $status', async ({ status, left }) => {
  await open();
  if (status !== 200) school.reply(POST, status, {});
  const answer = school.hold(POST);
  write('Bring the form');
  press('Send');
  await waitFor(() => expect(field().props.value).toBe(''));
  expect(screen.getByText('Bring the form')).toBeVisible();
  write('And a pen');
  answer();
  await waitFor(() => expect(screen.getByRole('button', { name: 'Send' })).not.toBeBusy());
  expect(field().props.value).toBe(left);
});

it('lets a guardian write again once the message has arrived', async () => {
  await open(ChatDetailScreen, 'guardian');
  const answer = school.hold('POST /guardian/groups/5035/messages');
  write('She is ill');
  press('Send');
  await waitFor(() => expect(field().props.editable).toBe(false));
  expect(field().props.value).toBe('She is ill');
  answer();
  await waitFor(() => expect(field().props).toMatchObject({ editable: true, value: '' }));
});

it('keeps what is written for its conversation, and sends it once although its writer leaves meanwhile', async () => {
  await open();
  await attach(picture('1.jpg'));
  write('Look');
  await cleanupAsync();
  await renderScreen(TeacherChatDetailScreen, { groupId: 5020 });
  await waitFor(() => expect(field().props.value).toBe(''));

  await cleanupAsync();
  await open();
  expect([field().props.value, ...waiting()]).toEqual(['Look', '1.jpg']);
  const answer = school.hold(POST);
  press('Send');
  await waitFor(() => expect(sent()).toHaveLength(1));
  await cleanupAsync();
  await open();
  press('Send');
  answer();
  expect(await screen.findByRole('button', { name: 'Look' })).toBeVisible();
  expect([field().props.value, ...waiting()]).toEqual(['']);
  expect(sent()).toHaveLength(1);
});

it('names the conversation over another page when its message is refused', async () => {
  school.reply(POST, 422, {});
  const answer = school.hold(POST);
  await renderScreen(TeacherChatDetailScreen, { groupId: '5035', studentName: 'Su Su' }, { as: 'teacher' });
  await screen.findByText('Is there any homework for tomorrow?');
  write('Look');
  press('Send');
  await waitFor(() => expect(sent()).toHaveLength(1));
  await cleanupAsync();
  answer();
  await waitFor(() => expect(alerts()).toEqual([['Error', expect.stringMatching(/^Failed to send .*\n\nSu /)]]));
});

it.each`
  as            | Screen                     | path
  ${'guardian'} | ${ChatDetailScreen}        | ${'/guardian/groups/5035'}
  ${'teacher'}  | ${TeacherChatDetailScreen} | ${'/teacher/chat/groups/5035'}
  ${'staff'}    | ${StaffChatDetailScreen}   | ${'/staff/chat/students/1035'}
`('shows a $as the new message when a notification leads to the open conversation', async ({ as, Screen, path }) => {
  const Observed: jest.Mock<ReactElement> = jest.fn(Screen);
  await renderScreen(Observed, { groupId: 5035, studentId: 1035, studentName: 'Su Su' }, { as, getId: () => '' });
  await screen.findByText('Is there any homework for tomorrow?');
  write('Half a');
  const news = { id: 1, content: { original_text: 'News' } };
  school.answer(`GET ${path}/messages`, { messages: [news] });
  await act(async () => Observed.mock.lastCall?.[0].navigation.navigate('ScreenUnderTest', { groupId: '5035' }));
  expect(await screen.findByText('News')).toBeVisible();
  expect(screen.getByText('Su Su')).toBeVisible();
  expect(field().props.value).toBe('Half a');
});

it('sees that a message has arrived although no answer came', async () => {
  await open();
  await attach(picture('1.jpg'));
  school.lose(POST);
  press('Send');
  await waitFor(() => expect(waiting()).toEqual([]));
  expect(screen.getAllByRole('button', { name: /\.jpg$/ })).toHaveLength(3);
  expect(alerts()).toEqual([]);
  expect(sent()).toHaveLength(1);
});

it('does not take one picture for another that never arrived', async () => {
  await open();
  await attach(picture('1.jpg'), picture('2.jpg'));
  const { fetch } = globalThis;
  jest.spyOn(globalThis, 'fetch').mockImplementation((...request) => {
    if (sent().length === 1) school.drop(POST);
    return fetch(...request);
  });
  press('Send');
  await waitFor(() => expect(alerts()).toHaveLength(1));
  expect(waiting()).toEqual(['2.jpg']);
});

it('does not take one picture for the next where the conversation could not load in between', async () => {
  await open();
  await attach(picture('1.jpg'), picture('2.jpg'));
  const { fetch } = globalThis;
  const asked: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation((input, init) => {
    const request = new Request(input, init);
    asked.push(request.method);
    // A look has found the first one, and the load after it fails.
    if (asked.join() === 'POST,GET,GET') school.reply(LIST, 422, {}, 1);
    if (sent().length === 1) school.drop(POST);
    return fetch(request);
  });
  school.lose(POST);
  press('Send');
  await waitFor(() => expect(sent()).toHaveLength(2));
  await waitFor(() => expect(alerts()).toEqual([['Error', expect.stringMatching(/^Could not confirm/)]]));
  expect(waiting()).toEqual(['2.jpg']);
});

it('does not send a message again that has arrived before', async () => {
  await open();
  write('Is it raining?');
  school.lose(POST);
  school.reply('GET /teacher/chat/groups/5035/messages', 422, {}, 1);
  press('Send');
  await waitFor(() => expect(alerts()).toEqual([['Error', expect.stringMatching(/^Could not confirm/)]]));
  expect(field().props.value).toBe('Is it raining?');
  press('Send');
  await waitFor(() => expect(field().props.value).toBe(''));
  expect(screen.getByText('Is it raining?')).toBeVisible();
  expect(sent()).toHaveLength(1);
});

it('sends what was written meanwhile as the next message', async () => {
  await open();
  write('No school tomorrow');
  const answer = school.hold(POST);
  school.lose(POST);
  press('Send');
  await waitFor(() => expect(sent()).toHaveLength(1));
  write('See you on Monday');
  school.reply('GET /teacher/chat/groups/5035/messages', 422, {}, 1);
  answer();
  await waitFor(() => expect(alerts()).toHaveLength(1));
  press('Send');
  await waitFor(() => expect(field().props.value).toBe('See you on Monday'));
  await screen.findByText('No school tomorrow');
  expect(sent()).toHaveLength(1);
  press('Send');
  await waitFor(() => expect(sent()).toHaveLength(2));
  expect(sent().at(-1)).toMatchObject({ content: 'See you on Monday' });
});

it('sends each picture once when nobody knows at first whether they have arrived', async () => {
  await open();
  await attach(picture('1.jpg'), picture('2.jpg'));
  school.lose(POST);
  school.reply('GET /teacher/chat/groups/5035/messages', 422, {}, 1);
  press('Send');
  await waitFor(() => expect(alerts()).toHaveLength(1));
  expect(waiting()).toEqual(['1.jpg', '2.jpg']);
  press('Send');
  await waitFor(() => expect(waiting()).toEqual([]));
  expect(sent().map((body) => (body as { image: string }).image)).toEqual(['1.jpg', '2.jpg']);
});

it('sends the same words again when they are written anew', async () => {
  await open();
  write('Yes');
  school.lose(POST);
  school.reply('GET /teacher/chat/groups/5035/messages', 422, {}, 1);
  press('Send');
  await waitFor(() => expect(alerts()).toHaveLength(1));
  write('');
  write('Yes');
  press('Send');
  await waitFor(() => expect(field().props.value).toBe(''));
  expect(sent()).toHaveLength(2);
});

it('sends nothing more once its user has signed out', async () => {
  await open();
  await attach(picture('1.jpg'), picture('2.jpg'));
  const answer = school.hold(POST);
  press('Send');
  await waitFor(() => expect(sent()).toHaveLength(1));
  markSessionEnded();
  answer();
  await act(() => pause());
  expect(sent()).toHaveLength(1);
});

const hold = (name: string | RegExp) => fireEvent(screen.getAllByRole('button', { name }).at(0) as never, 'longPress');
const choices = () => ['Copy', 'Save to Gallery', 'Delete'].filter((name) => screen.queryByRole('button', { name }));

it('offers what can be done with a message, and copies it', async () => {
  await open();
  const offers = [
    'photo2.jpg',
    'Here is the letter from the doctor.',
    "Doctor's letter.pdf",
    'We planted trees today.',
  ].map((name) => {
    hold(name);
    return choices();
  });
  expect(offers).toEqual([['Copy', 'Save to Gallery'], ['Copy'], ['Copy'], ['Copy', 'Save to Gallery', 'Delete']]);
  hold('photo2.jpg');
  press('Copy');
  await waitFor(() => expect(alerts()).toEqual([['Copied to clipboard', '']]));
  expect(copyText).toHaveBeenCalledWith('http://api.sample.school/api/v1/storage/photo2.jpg');
});

it('draws only the beginning of an endless message, and copies all of it', async () => {
  const text = 'a'.repeat(20_000);
  school.answer('GET /teacher/chat/groups/5035/messages', { messages: [{ id: 1, content: { original_text: text } }] });
  await renderScreen(TeacherChatDetailScreen, { groupId: '5035' }, { as: 'teacher' });
  expect((await screen.findByText(/^a+…$/)).props.children.length).toBeLessThan(5000);
  hold(/^a+…$/);
  press('Copy');
  await waitFor(() => expect(copyText).toHaveBeenCalledWith(text));
});

it('deletes an own message after asking', async () => {
  await open();
  hold('We planted trees today.');
  press('Delete');
  act(() => pressInAlert('Cancel'));
  expect(choices()).toContain('Delete');
  press('Delete');
  act(() => pressInAlert('Delete'));
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Message deleted', '']));
  expect(screen.queryByText('We planted trees today.')).toBeNull();
});

it.each`
  as            | Screen                     | failure                         | told
  ${'teacher'}  | ${TeacherChatDetailScreen} | ${undefined}                    | ${['Image saved to gallery', '']}
  ${'teacher'}  | ${TeacherChatDetailScreen} | ${new GalleryPermissionError()} | ${['Permission Required', 'Storage permission is required to save images to your gallery.']}
  ${'teacher'}  | ${TeacherChatDetailScreen} | ${404}                          | ${['Permission Required', 'Failed to save image. Please try again.']}
  ${'guardian'} | ${ChatDetailScreen}        | ${undefined}                    | ${['Success', 'Image saved to gallery successfully!']}
  ${'guardian'} | ${ChatDetailScreen}        | ${new GalleryPermissionError()} | ${['Permission Required', 'Storage permission is required to save images to your gallery.']}
  ${'guardian'} | ${ChatDetailScreen}        | ${404}                          | ${['Error', 'Image not found on server. It may have been removed.']}
`('tells a $as how saving a picture went: $told', async ({ as, Screen, failure, told }) => {
  const save = jest.mocked(galleryWriter?.saveImageToGallery as jest.Mock);
  if (failure === 404) school.reply('GET /storage/photo2.jpg', 404, {});
  else if (failure) save.mockRejectedValueOnce(failure);
  await open(Screen, as);
  hold('photo2.jpg');
  press('Save to Gallery');
  await waitFor(() => expect(alerts()).toEqual([told]));
  expect(save).toHaveBeenCalledTimes(failure === 404 ? 0 : 1);
});
