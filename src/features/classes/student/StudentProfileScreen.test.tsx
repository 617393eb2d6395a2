import { act, fireEvent, screen } from '@testing-library/react-native';
import { pullToRefresh, renderScreen } from '@tests/screen';
import { StudentProfileScreen } from './StudentProfileScreen';

const student = { id: 1036, name: 'Yoon Nadi Phyo', rollNo: '4', avatar: 'YN', avatarUrl: null };
const of = (what: string) => `GET /teacher/students/1036/${what}`;
const openProfile = (params: object = { student, classData: { grade: 'Grade 5', section: 'B' } }) =>
  renderScreen(StudentProfileScreen, params, { as: 'teacher' });
const openTab = (name: string) => act(async () => void fireEvent.press(screen.getByRole('tab', { name })));
const giveData = (route: string, data: object) => school.answer(route, data);

it('shows what the list knew when the profile is refused, and tells no remarks from a failed load', async () => {
  school.reply(of('profile'), 422, { success: false });
  school.reply(of('remarks'), 404, { success: false });
  await openProfile();
  await screen.findByText('Could not load the data.');
  for (const text of ['Yoon Nadi Phyo', 'Roll No: 4', 'Grade 5 B']) expect(screen.getByText(text)).toBeVisible();
  await openTab('Remarks');
  expect(await screen.findByText('No Remarks Yet')).toBeVisible();
  school.reply(of('rankings'), 422, { success: false });
  await openTab('Rankings');
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
});

it('shows the record, with the section for a class that has no name', async () => {
  const badges = ['One', 'Two', 'Three', 'Four', 'Five'].map((label) => ({ label, color: '#F59E0B' }));
  const record = { is_class_leader: 1, weight: 0, address: 'Bagaya Road', badges };
  giveData(of('profile'), { ...record, class: { grade: 'Grade 6', section: 'Lotus' } });
  await openProfile();
  await screen.findByText('Bagaya Road');
  for (const text of ['Lotus', 'Grade 6 Lotus', 'Yes', 'Four']) expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText('Five')).toBeNull();
});

it('loads the open tab and the header again when pulled', async () => {
  await openProfile();
  await openTab('Attendance');
  await screen.findAllByText(/% Attendance$/);
  giveData(of('attendance'), {
    overall: { percentage: 12, present: 1, absent: 7 },
    monthly_breakdown: [{ month: 'May', percentage: 120, days: 18 }],
  });
  giveData(of('profile'), { name: 'Yoon' });
  await pullToRefresh();
  for (const text of ['12%', '18 days', 'Yoon']) expect(screen.getByText(text)).toBeVisible();
});

it('writes missing ranks as the school does', async () => {
  const current = { class_rank: null, grade_rank: 2, total_students_in_class: 0, total_students_in_grade: 60 };
  const exam = { id: 1, name: 'Finals', total_score: 450, max_score: 500, percentage: 90, class_rank: 3 };
  giveData(of('rankings'), { current_rankings: current, exam_history: [exam] });
  await openProfile();
  await openTab('Rankings');
  await screen.findByText('Score: 450/500 (90%)');
  for (const text of ['#-', '#2', 'of 60', 'Class: #3', 'Grade: #']) expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText('of 0')).toBeNull();
});

it('asks for nothing without a student', async () => {
  await openProfile({ student: 'Yoon' });
  expect(screen.getByText('No data available')).toBeVisible();
  expect(school.requests.filter(({ path }) => path.startsWith('/teacher/students'))).toEqual([]);
});
