import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { ClassDisciplineScreen } from './ClassDisciplineScreen';
import { StudentReportCardScreen } from './StudentReportCardScreen';
import { getStudentReportCardEntries, studentCards, subscribeReportCardStore } from './studentCards';

const SAVED = ['Success', 'Saved on this phone.'];
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

it("keeps a student's marks of a month", async () => {
  const aye = { studentId: 7, studentName: 'Aye', rollNo: 3, classLabel: 'Grade 5 — A' };
  const open = () => renderScreen(StudentReportCardScreen, aye, { as: 'teacher' });
  await open();
  expect(screen.getByText('Roll No: 3 • Grade 5 — A')).toBeVisible();
  expect(await screen.findByText('No report card saved for this month yet.')).toBeVisible();
  press('Open report card editor');
  press('Save Report Card');
  expect(alerts()).toEqual([['Error', 'Please enter a mark for at least one subject before saving.']]);
  type('Mathematics', '150');
  type('English', '75');
  screen.unmount();
  await open();
  press('Open report card editor');
  press('Save Report Card');
  await waitFor(() => expect(alerts().at(-1)).toEqual(SAVED));
  expect(screen.getByText('87.5%')).toBeVisible();
  screen.unmount();
  await open();
  expect(await screen.findByText('87.5%')).toBeVisible();
  expect(screen.getByText('100%')).toBeVisible();

  press('Open report card editor');
  type('English', '80');
  press('Close');
  press('Open report card editor');
  expect(screen.getByLabelText('English').props.value).toBe('75');
});

it('tells whoever listens that a card has been saved', async () => {
  await signInAs('teacher');
  const card = { scores: [{ subjectId: 'art', percentage: 90 }] };
  const listener = jest.fn();
  subscribeReportCardStore(() => {
    throw new Error('Gone');
  });
  const stop = subscribeReportCardStore(listener);
  await studentCards.write(7, '2026-03', card);
  stop();
  await studentCards.write(7, '2026-04', card);
  expect(listener).toHaveBeenCalledTimes(1);
  expect(await getStudentReportCardEntries(7)).toEqual({ '2026-03': card, '2026-04': card });
});

it('keeps how a class behaves', async () => {
  const open = async () => {
    await renderScreen(ClassDisciplineScreen, undefined, { as: 'teacher' });
    await screen.findByRole('button', { name: 'Select Class' });
  };
  const chooseClass = async () => {
    press('Select Class');
    press('Grade 5 B');
    await waitFor(() => expect(!!screen.queryByRole('button', { name: 'Select Class' })).toBe(false));
  };
  await open();
  for (const field of screen.getAllByPlaceholderText('Enter %')) fireEvent.changeText(field, '66');
  press('Save Report');
  await waitFor(() => expect(alerts()).toEqual([['Error', 'Select Class']]));
  screen.unmount();
  await open();
  await chooseClass();
  press('Save Report');
  await waitFor(() => expect(alerts().at(-1)).toEqual(SAVED));
  screen.unmount();
  await open();
  expect(screen.queryAllByDisplayValue('66')).toHaveLength(0);
  await chooseClass();
  await waitFor(() => expect(screen.getAllByDisplayValue('66')).toHaveLength(13));

  type('Submitting homework on time', '5');
  screen.unmount();
  await open();
  await chooseClass();
  expect(await screen.findByDisplayValue('5')).toBeVisible();
  await waitFor(() => expect(screen.getAllByDisplayValue('66')).toHaveLength(12));
});
