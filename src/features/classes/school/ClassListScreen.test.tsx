import { screen, waitFor } from '@testing-library/react-native';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { AdminClassesScreen, MyClassesScreen } from './ClassListScreen';

const [OWN, ALL] = ['GET /teacher/classes', 'GET /admin/classes'];
const giveClasses = (route: string, data: object) => school.answer(route, data);
const classes = {
  4: { id: 1, grade: 'Grade 5', section: 'A', student_count: 30, grade_color: '#000000', grade_bg_color: ' #FFF7ED ' },
  5: null,
  7: { id: '2', grade: 'Grade 6', section: '', student_count: 12, grade_color: null },
};

it.each([
  ['teacher', MyClassesScreen, OWN, '120', 120, 'ClassDetail', 'rgb(217, 217, 217)'],
  ['admin', AdminClassesScreen, ALL, null, 42, 'AdminClassDetail', '#FFF7ED'],
])('shows a %s the classes with their totals', async (as, Screen, route, sentTotal, total, opened, pale) => {
  giveClasses(route, { classes, total_classes: 9, total_students: sentTotal });
  await renderScreen(Screen, undefined, { as });
  await screen.findByText('9');
  expect(screen.getByText(String(total))).toBeVisible();
  expect(screen.getByText('12 students')).toBeVisible();
  press(/Grade 5 A/);
  const params = await screen.findByText(/^Route/);
  expect(params).toHaveTextContent(new RegExp(`^Route ${opened} .*"studentCount":30.*"gradeColor":"#000000"`));
  expect(params).toHaveTextContent(pale, { exact: false });
});

it('tells a failed load from having no classes, and keeps the list when a refresh fails', async () => {
  school.reply(ALL, 404, { success: false });
  await renderScreen(AdminClassesScreen, undefined, { as: 'admin' });
  await screen.findByText('Could not load the data.');
  expect(screen.getAllByText('--')).toHaveLength(2);
  school.restore(ALL);
  press('Retry');
  await screen.findByText('Grade 2 A');
  school.reply(ALL, 422, { success: false });
  await pullToRefresh();
  expect(school.requestsTo(ALL)).toHaveLength(3);
  expect(screen.getByText('Grade 2 A')).toBeVisible();
});

it('says that a teacher has no classes yet', async () => {
  school.reply(OWN, 404, { success: false });
  await renderScreen(MyClassesScreen, undefined, { as: 'teacher' });
  await waitFor(() => expect(screen.getByText('No classes found')).toBeVisible());
  expect(screen.getAllByText('0')).toHaveLength(2);
});
