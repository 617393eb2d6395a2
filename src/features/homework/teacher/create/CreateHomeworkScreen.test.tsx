import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { setToday } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { hasDraft } from '@/core/session/useDraft';
import { pickDocuments } from '@/platform/documents';
import { pickPictures } from '@/platform/pictures';
import { CreateHomeworkScreen } from './CreateHomeworkScreen';

jest.mock('@/platform/pictures', () => ({ pickPictures: jest.fn() }));
jest.mock('@/platform/documents', () => ({ pickDocuments: jest.fn() }));
type TimeDialog = { onValueChange: (event: unknown, chosen: Date) => void };
let mockDialog: TimeDialog;
jest.mock('@react-native-community/datetimepicker', () => {
  const open = (dialog: TimeDialog) => {
    mockDialog = dialog;
    return null;
  };
  return { __esModule: true, default: open, DateTimePickerAndroid: { open, dismiss() {} } };
});

const CREATE = 'POST /teacher/homework';

type Props = Parameters<typeof CreateHomeworkScreen>[0];
let navigation: Props['navigation'];
function ObservedScreen(props: Props) {
  navigation = props.navigation;
  return <CreateHomeworkScreen {...props} />;
}
const openForm = async () => {
  await renderScreen(ObservedScreen, undefined, { as: 'teacher' });
  await waitFor(() => expect(screen.getByRole('button', { name: 'Create Homework' })).toBeEnabled());
};
const choose = (field: string, option: string) => {
  press(new RegExp(`^${field}`));
  press(option);
};
const turnTo = (minutes: number) => act(async () => mockDialog.onValueChange({}, new Date(2026, 2, 10, 0, minutes)));
const chooseTime = (field: string, minutes: number) => {
  press(field);
  return turnTo(minutes);
};
const attach = async (source: string, picked: object) => {
  const picker = jest.mocked(source === 'Choose PDF' ? pickDocuments : pickPictures);
  picker.mockClear().mockResolvedValue(picked as never);
  press('Add Attachment');
  press(source);
  await waitFor(() => expect(picker).toHaveBeenCalled());
};
const aFile = (name: string, size = 1536) => ({ uri: `file:${name}`, name, type: '', size });

beforeEach(() => setToday(new Date(2026, 2, 10, 12)));
afterEach(() => jest.useRealTimers());

it('says for which classes subjects of one name are', async () => {
  const classes = [{ id: 14, name: 'A', grade: 'Grade 7' }];
  const subjects = [
    { id: 1, name: 'Art' },
    { id: 2, name: 'Science', grade_name: 'Grade 5' },
    { id: 3, name: 'Science', classes },
  ];
  school.answer('GET /teacher/subjects', { subjects });
  await openForm();
  choose('Subject', 'Science (Grade 7 A)');
  choose('Subject', 'Science (Grade 5)');
  choose('Subject', 'Art');
});

it('sends what was entered, once, and leads to the list', async () => {
  await openForm();
  fireEvent.changeText(screen.getByLabelText('Title'), 'ab');
  choose('Subject', 'Mathematics');
  choose('Class', 'Grade 5 B (Grade 5)');
  choose('Start Date', '11 March 2026');
  choose('End Date', '11 March 2026');
  await chooseTime('Start Time', 10 * 60);
  await chooseTime('End Time', 10 * 60);
  press('Create Homework');
  const problem = 'End time must be after start time';
  const problems = ['Title must be at least 3 characters', problem];
  const named = `Please fix the errors before submitting\n\n${problems.join('\n')}`;
  expect(alerts()).toEqual([['Validation Error', named]]);
  for (const text of problems) expect(screen.getByText(text)).toBeVisible();

  fireEvent.changeText(screen.getByLabelText('Title'), 'Map');
  expect(screen.queryByText(/^Title must/)).toBeNull();
  await chooseTime('Start Time: 10:00 AM', 9 * 60 + 5);
  expect(screen.getByText(problem)).toBeVisible();
  await attach('Choose from Gallery', { status: 'picked', pictures: [aFile('a.jpg')] });
  await screen.findByText('a.jpg');

  school.reply(CREATE, 422, { success: false, message: 'Closed', errors: { name: ['Taken'] } }, 1);
  press('Create Homework');
  press('Create Homework');
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', 'Closed']));
  school.reply(CREATE, 200, { success: false, message: 'No' }, 1);
  press('Create Homework');
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', 'No']));

  school.reply(CREATE, 200, { success: true });
  const answer = school.hold(CREATE);
  press('Create Homework');
  // What changed now would neither be sent nor kept.
  await waitFor(() => expect(screen.getByLabelText('Title')).toBeDisabled());
  expect(screen.getByRole('button', { name: /^Add Attachment/ })).toBeDisabled();
  answer();
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', 'Homework created successfully']));
  expect(hasDraft('homework/new')).toBe(false);
  expect(school.requestsTo(CREATE)).toHaveLength(3);
  expect(school.requestsTo(CREATE)[2]?.body).toMatchObject({
    name: 'Map',
    class_id: '13',
    subject_id: '1',
    online_answer: 'true',
    start_date_time: '2026-03-11T09:05:00',
    end_date_time: '2026-03-11T10:00:00',
    'question[question_type]': 'images',
  });
  // A notification has led on before the alert is read.
  await act(async () => navigation.navigate('HomeworkResults'));
  await act(async () => pressInAlert('OK'));
  expect(screen.getByText('Route HomeworkResults')).toBeVisible();
  await act(async () => navigation.goBack());
  await act(async () => pressInAlert('OK'));
  expect(await screen.findByText('Route TeacherHomework {"initialTab":"upcoming"}')).toBeVisible();
});

const fillForm = async (schoolClass: string) => {
  fireEvent.changeText(screen.getByLabelText('Title'), 'Map');
  choose('Subject', 'Mathematics');
  choose('Class', schoolClass);
  for (const field of ['Start Date', 'End Date']) choose(field, '11 March 2026');
  await chooseTime('Start Time', 9 * 60);
  await chooseTime('End Time', 10 * 60);
};

it('takes no older homework of the class that was chosen after a doubt for the new one', async () => {
  await openForm();
  await fillForm('Grade 5 B (Grade 5)');
  press('Create Homework');
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));

  await fillForm('Grade 3 A (Grade 3)');
  school.drop(CREATE);
  press('Create Homework');
  await waitFor(() => expect(alerts()).toHaveLength(2));
  choose('Class', 'Grade 5 B (Grade 5)');
  press('Create Homework');
  await waitFor(() => expect(alerts()).toHaveLength(3));
  expect(alerts().at(-1)).toEqual(['Error', expect.stringMatching(/^Could not confirm/)]);
});

it('ends the form of somebody who has left while it was being sent, and come back', async () => {
  await openForm();
  await fillForm('Grade 5 B (Grade 5)');
  const answer = school.hold(CREATE);
  press('Create Homework');
  await waitFor(() => expect(school.requestsTo(CREATE)).toHaveLength(1));
  screen.unmount();
  await renderScreen(ObservedScreen, undefined, { as: 'teacher' });
  expect(screen.getByRole('button', { name: 'Create Homework' })).toBeBusy();
  answer();
  expect(await screen.findByText(/^Route TeacherHomework/)).toBeVisible();
  expect(alerts()).toEqual([['Success', 'Homework created successfully\n\nMap']]);
});

it('takes up to five photos, or one PDF', async () => {
  await openForm();
  await attach('Take Photo', { status: 'cancelled' });
  await attach('Take Photo', { status: 'refused' });
  await waitFor(() => expect(alerts()).toEqual([['Error', 'Failed to pick image']]));
  const pictures = [aFile('a.jpg'), aFile('b.jpg', 6_000_000), aFile('c.jpg')];
  await attach('Choose from Gallery', { status: 'picked', pictures });
  await waitFor(() => expect(alerts().at(-1)).toEqual(['File too large', 'Image must be smaller than 5MB']));

  press('Add Attachment (2/5)');
  expect(screen.queryByText('Choose PDF')).toBeNull();
  press('Close');
  press('Remove a.jpg');
  // The second of two quick taps lands on the next one.
  press('Remove c.jpg');
  expect(screen.getByText('c.jpg')).toBeVisible();
  jest.setSystemTime(new Date(2026, 2, 10, 13));
  press('Remove c.jpg');
  await attach('Choose PDF', { status: 'picked', pictures: [aFile('a.pdf', 6_000_000)] });
  await waitFor(() => expect(alerts().at(-1)).toEqual(['File too large', 'PDF must be smaller than 5MB']));
  await attach('Choose PDF', { status: 'picked', pictures: [aFile('a.pdf')] });
  expect(await screen.findByText('Maximum files reached')).toBeVisible();
  for (const text of ['a.pdf', '1.5 KB']) expect(screen.getByText(text)).toBeVisible();
  expect(screen.getByRole('button', { name: 'Maximum files reached' })).toBeDisabled();
});

it('asks before it throws an entry away, and loads the one list again that has not come', async () => {
  school.reply('GET /teacher/classes', 422, {}, 1);
  await openForm();
  press(/^Class/);
  press('Retry');
  fireEvent.press(await screen.findByRole('button', { name: 'Grade 5 B (Grade 5)' }));
  expect(school.requestsTo('GET /teacher/subjects')).toHaveLength(1);
  press('Cancel');
  expect(alerts().at(-1)).toEqual(['Cancel Creation', 'Are you sure you want to cancel? All changes will be lost.']);
});
