import { screen } from '@testing-library/react-native';
import { pullToRefresh, renderScreen } from '@tests/screen';
import { SubjectsScreen } from './SubjectsScreen';

const SUBJECTS = 'GET /teacher/subjects';
const answer = (data: unknown) => school.answer(SUBJECTS, data);

it('shows a subject once for each of its classes', async () => {
  const classes = ['A', 'B'].map((name, index) => ({ id: index, name, grade: 'Grade 7' }));
  answer([
    { id: 1, name: 'Science', classes },
    { id: 2, name: 'Art', grade_name: 'Upper school', classes },
    { id: 3, name: 'Music', classes: 'none' },
  ]);
  await renderScreen(SubjectsScreen, undefined, { as: 'teacher' });
  for (const text of ['Grade 7 A', 'Grade 7 B', 'Music']) expect(await screen.findByText(text)).toBeVisible();
  expect(screen.getAllByText('Upper school')).toHaveLength(2);
  answer({ subjects: [] });
  await pullToRefresh();
  expect(await screen.findByText('None')).toBeVisible();
});

it.each([
  [404, {}, 'Failed to load subjects'],
  [200, { success: true, data: null }, 'Failed to load subjects'],
  [200, { success: true, data: { subjects: 'none' } }, 'Invalid data format received'],
])('says of %i %j: %s', async (status, body, text) => {
  school.reply(SUBJECTS, status, body);
  await renderScreen(SubjectsScreen, undefined, { as: 'teacher' });
  expect(await screen.findByText(text)).toBeVisible();
});
