import { act, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { slowPictures } from '@tests/slowPictures';
import { hasDraft } from '@/core/session/useDraft';
import { pickPictures } from '@/platform/pictures';
import { SubmitHomeworkScreen } from './SubmitHomeworkScreen';

jest.mock('@/platform/pictures', () => ({ pickPictures: jest.fn() }));

const SUBMIT = 'POST /guardian/homework/5/submit';
const LARGEST = 5 * 1024 * 1024;

const aPhoto = (name: string, more = {}) => ({
  uri: `file:${name}`,
  name,
  type: 'image/webp',
  size: 1_572_864,
  ...more,
});
const attach = async (...pictures: ReturnType<typeof aPhoto>[]) => {
  jest.mocked(pickPictures).mockResolvedValueOnce({ status: 'picked', pictures });
  await act(async () => press('Attach File'));
};
beforeEach(() => jest.mocked(pickPictures).mockReset());

const openForm = async (params: object = { homeworkId: '5' }) => {
  await renderScreen(SubmitHomeworkScreen, params, { as: 'guardian' });
  await screen.findByText('Attach File');
};

it('hands in the work of the child that the homework is of', async () => {
  const homework = { id: 5, title: 'Map', end_date: 'Friday', status: 'ongoing', attachments: [] };
  await openForm({ homeworkId: 5, homework, studentId: '1003' });
  for (const text of ['Map', 'Due Date: Friday', 'No attachments added']) expect(screen.getByText(text)).toBeVisible();
  press(/Submit Homework/);
  expect(alerts()).toEqual([['Error', 'Please attach at least one file (image, PDF, or MP4)']]);

  await attach(aPhoto('a.JPG'), aPhoto('b.png'), aPhoto('c.png'));
  expect(screen.getAllByText('1.50 MB')).toHaveLength(3);
  press('Remove b.png');
  school.reply(SUBMIT, 422, { success: false, message: 'Closed' }, 1);
  press(/Submit Homework/);
  press(/Submit/);
  for (const name of ['Attach File', 'Remove c.png']) expect(screen.getByRole('button', { name })).toBeDisabled();
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', 'Failed to submit homework']));
  expect(school.requestsTo(SUBMIT)).toHaveLength(1);

  school.reply(SUBMIT, 200, { success: true });
  press(/Submit Homework/);
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', 'Homework submitted successfully']));
  expect(hasDraft('homework/1003/5')).toBe(false);
  const files = [expect.anything(), expect.anything()];
  expect(school.requestsTo(SUBMIT)[1]?.body).toEqual({ student_id: '1003', type: 'images', 'files[]': files });
});

it('takes up to ten photos that are not too large', async () => {
  await openForm();
  await attach(aPhoto('notes', { type: 'text/plain' }));
  await attach(aPhoto('huge.png', { size: LARGEST + 1 }));
  await attach(
    aPhoto('whole.png', { size: LARGEST }),
    aPhoto('huge.png', { size: LARGEST + 1 }),
    aPhoto('blank', { size: 0 }),
  );
  for (const text of ['5.00 MB', '0 MB']) expect(screen.getByText(text)).toBeVisible();
  await attach(...[...'abcdefghij'].map((name) => aPhoto(name)));
  const request = { limit: 8, quality: 0.9, longestSide: 1920 };
  expect(pickPictures).toHaveBeenLastCalledWith('library', request, expect.anything());
  expect(screen.getAllByRole('button', { name: /^Remove/ })).toHaveLength(10);
  press('Attach File');
  expect(alerts()).toEqual(
    [
      'Only JPG, JPEG, and PNG images are supported.',
      'Selected files exceed 5MB limit.',
      '1 file(s) skipped because size exceeds 5MB.',
      'Maximum 10 images allowed.',
    ].map((text) => ['Error', text]),
  );
});

it('goes out with all photos, however long a phone takes to make them ready', async () => {
  await openForm();
  await attach(aPhoto('a.jpg'));
  const finish = slowPictures();
  press('Attach File');
  for (const name of [/Submit Homework/, 'Attach File']) {
    await waitFor(() => expect(screen.getByRole('button', { name })).toBeBusy());
    press(name);
  }
  await finish(aPhoto('b.jpg'));
  press(/Submit Homework/);
  await waitFor(() => expect(alerts()).toEqual([['Success', expect.any(String)]]));
  const files = [expect.anything(), expect.anything()];
  expect(school.requestsTo(SUBMIT).map(({ body }) => body)).toEqual([expect.objectContaining({ 'files[]': files })]);
  expect(pickPictures).toHaveBeenCalledTimes(2);
});

it('says when a photo was not ready before the others were sent', async () => {
  await openForm();
  await attach(aPhoto('a.jpg'));
  let finish = (_pick: object) => {};
  const reading = new Promise<object>((resolve) => {
    finish = resolve;
  });
  jest.mocked(pickPictures).mockReturnValueOnce(reading as ReturnType<typeof pickPictures>);
  press('Attach File');
  await waitFor(() => expect(pickPictures).toHaveBeenCalledTimes(2));
  const answer = school.hold(SUBMIT);
  press(/Submit Homework/);
  await act(async () => finish({ status: 'picked', pictures: [aPhoto('b.jpg')] }));
  expect(alerts()).toEqual([['Error', expect.stringMatching(/^The picture was not ready/)]]);
  answer();
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
});

let navigation: { push: (name: string, params: object) => void; getState: () => { routes: object[] } };
function ObservedScreen(props: Parameters<typeof SubmitHomeworkScreen>[0]) {
  navigation = props.navigation as unknown as typeof navigation;
  return <SubmitHomeworkScreen {...props} />;
}

it('ends the form of somebody who has left while it was being sent, and come back', async () => {
  const params = { homework: { id: 5, title: 'Map' } };
  await renderScreen(ObservedScreen, params, { as: 'guardian' });
  await screen.findByText('Attach File');
  await attach(aPhoto('a.jpg'));
  const answer = school.hold(SUBMIT);
  press(/Submit Homework/);
  await waitFor(() => expect(school.requestsTo(SUBMIT)).toHaveLength(1));
  const countPages = () => navigation.getState().routes.length;
  act(() => navigation.push('ScreenUnderTest', params));
  await waitFor(() => expect(countPages()).toBe(2));
  answer();
  await waitFor(() => expect(countPages()).toBe(1));
});

it('says when there is nothing that could be handed in', async () => {
  school.reply('GET /guardian/homework/5', 422, {}, 1);
  await renderScreen(SubmitHomeworkScreen, { homeworkId: '5', homework: 'text' }, { as: 'guardian' });
  expect(await screen.findByText('Failed to load homework details')).toBeVisible();
  press('Retry');
  expect(await screen.findByText('Areas of rectangles')).toBeVisible();

  await renderScreen(SubmitHomeworkScreen, undefined, { as: 'guardian' });
  expect(await screen.findByText('Failed to load homework details')).toBeVisible();
});

it('takes no photo for another one of the same name, and names the work when its page was left', async () => {
  const HOMEWORK = 'GET /guardian/homework/5';
  const hand = async (photo: ReturnType<typeof aPhoto>) => {
    await attach(photo);
    press(/Submit Homework/);
  };
  const whenFree = () => waitFor(() => expect(screen.getByRole('button', { name: 'Attach File' })).toBeEnabled());
  await openForm();
  school.lose(SUBMIT);
  const answer = school.hold(SUBMIT);
  await hand(aPhoto('image.jpg'));
  await waitFor(() => expect(school.requestsTo(SUBMIT)).toHaveLength(1));
  school.reply(HOMEWORK, 422, {});
  answer();
  await waitFor(() => expect(alerts()).toEqual([['Error', expect.stringMatching(/^Could not confirm/)]]));

  school.restore(HOMEWORK);
  await whenFree();
  press('Remove image.jpg');
  await hand(aPhoto('image.jpg', { size: 5 }));
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', expect.stringMatching(/^The school already has/)]));
  await whenFree();
  press(/Submit Homework/);
  screen.unmount();
  const text = 'Homework submitted successfully\n\nSu Myat Aung, Areas of rectangles';
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', text]));
  expect(school.requestsTo(SUBMIT)).toHaveLength(2);
});
