import { screen } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import { SubjectDetailModal } from './SubjectDetailModal';

it('shows who teaches a subject, and when', async () => {
  const subject = { name: 'Art', teacher: 'daw  Su Hlaing', isCore: false };
  const schedule = ['8:00 - 8:45', '10:00 - 10:45'].map((time) => ({ day: 'Monday', time, room: 'Room 7' }));
  const onClose = jest.fn();
  await renderScreen(() => <SubjectDetailModal subject={subject} schedule={schedule} onClose={onClose} />);
  expect(screen.getByText('dS', { includeHiddenElements: true })).toBeOnTheScreen();
  for (const text of ['Elective Teacher', '10:00 - 10:45\nRoom 7']) expect(screen.getByText(text)).toBeVisible();
  press('Close');
  expect(onClose).toHaveBeenCalledTimes(1);
});
