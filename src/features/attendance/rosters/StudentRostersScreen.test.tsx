import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { pause, setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { logout } from '@/core/account/session';
import { client } from '@/core/http/client';
import { AdminStudentAttendanceClassListScreen, StaffStudentAttendanceClassListScreen } from './StudentRostersScreen';

/** The last student of a class, whom the school has not marked yet. */
function unmarkedOf(classId: number) {
  const student = school.people.students.findLast((one) => one.classId === classId);
  if (!student) throw new Error(`Class ${classId} has no students`);
  return student;
}
const search = (query: string) => fireEvent.changeText(screen.getByPlaceholderText(/^Search by name/), query);
const markOf = (name: string) =>
  ['Present', 'Absent', 'Leave'].find((mark) =>
    screen.queryByRole('button', { name: `${name}: ${mark}`, selected: true }),
  );

function mark(classId: number, chosen: string) {
  const { name } = unmarkedOf(classId);
  search(name);
  press(`${name}: ${chosen}`);
  expect(markOf(name)).toBe(chosen);
}
const shownMarks = (...classIds: number[]) =>
  classIds.map((classId) => {
    const { name } = unmarkedOf(classId);
    search(name);
    return markOf(name);
  });

beforeEach(() => {
  // Some of the sample school's students share a name.
  for (const student of school.people.students) student.name = `Student ${student.id}`;
});

afterEach(() => jest.useRealTimers());

it('shows the classes before their students, and loads those of the open class first, and alone on return', async () => {
  const changeAppState = watchAppState();
  const askedFor = () => school.requestsTo('GET /staff/attendance/students').map(({ query }) => Number(query.class_id));
  const answer = school.hold('GET /staff/attendance/students');
  await renderScreen(StaffStudentAttendanceClassListScreen, undefined, { as: 'staff' });
  await screen.findByText('Grade 10 C');
  press('Grade 10 C');
  await waitFor(() => expect(askedFor()).toEqual([11, 12, 13, 14, 16]));
  expect(screen.getByLabelText('Present: -')).toBeVisible();
  search('Student 1');
  expect(screen.getByText(/students found …$/)).toBeVisible();

  answer();
  expect(await screen.findByText(/students found$/)).toBeVisible();
  search('');
  expect(await screen.findByLabelText(/^Present: \d/)).toBeVisible();
  const asked = askedFor();
  expect(asked).toHaveLength(6);

  await changeAppState('background');
  await changeAppState('active');
  await waitFor(() => expect(askedFor().slice(asked.length)).toEqual([16]));
});

it('marks the day that it is now, however long the page has been open', async () => {
  setToday(new Date(2027, 0, 1, 16));
  const changeAppState = watchAppState();
  await renderScreen(AdminStudentAttendanceClassListScreen, undefined, { as: 'admin' });
  await screen.findByText('Date - 1.1.2027');
  mark(12, 'Leave');

  setToday(new Date(2027, 0, 2, 8));
  await changeAppState('active');
  await screen.findByText('Date - 2.1.2027');
  await screen.findByText('Grade 2 A');
  mark(11, 'Absent');
  press('Submit Attendance');
  await waitFor(() => expect(alerts()).toHaveLength(1));
  const sent = school.requests.filter(({ method, path }) => method === 'POST' && path.includes('/attendance/'));
  expect(sent.map(({ path, body }) => [path.split('/').at(-1), (body as { date: string }).date])).toEqual([
    ['11', '2027-01-02'],
  ]);
});

const REFUSAL = { success: false, message: 'The day is closed' };

it('sends only what changed, class after class, and keeps the marks of a refused class', async () => {
  await renderScreen(StaffStudentAttendanceClassListScreen, undefined, { as: 'staff' });
  await screen.findByText('Grade 2 A');
  mark(12, 'Leave');
  mark(11, 'Absent');
  search('');
  expect(screen.getAllByText(/Not sent$/)).toHaveLength(2);
  school.reply('POST /staff/attendance/students', 422, REFUSAL, 1);
  const rostersBefore = school.requestsTo('GET /staff/attendance/students').length;

  press('Submit Attendance');
  await waitFor(() => expect(alerts()).toHaveLength(2));

  expect(school.requestsTo('POST /staff/attendance/students').map(({ body }) => body)).toEqual([
    { date: expect.any(String), class_id: '11', attendance: [{ student_id: unmarkedOf(11).id, status: 'absent' }] },
    { date: expect.any(String), class_id: '12', attendance: [{ student_id: unmarkedOf(12).id, status: 'leave' }] },
  ]);
  expect(alerts()).toEqual([
    ['Error', 'Grade 2 A: The day is closed'],
    ['Success', 'Grade 3 A attendance submitted successfully.'],
  ]);
  const reloaded = school.requestsTo('GET /staff/attendance/students').slice(rostersBefore);
  // Looked at before each is sent, and loaded again after one was taken.
  expect(reloaded.map(({ query }) => query.class_id)).toEqual(['11', '12', '12']);
  expect(shownMarks(11, 12)).toEqual(['Absent', 'Leave']);

  press('Submit Attendance');
  await waitFor(() => expect(alerts()).toHaveLength(3));
  expect(school.requestsTo('POST /staff/attendance/students')).toHaveLength(3);
  expect(screen.queryByRole('button', { name: 'Submit Attendance' })).toBeNull();
});

it('leaves alone whom a colleague has marked meanwhile', async () => {
  await renderScreen(StaffStudentAttendanceClassListScreen, undefined, { as: 'staff' });
  await screen.findByText('Grade 2 A');
  mark(11, 'Absent');
  mark(12, 'Absent');
  const theirs = { class_id: '11', attendance: [{ student_id: unmarkedOf(11).id, status: 'leave' }] };
  await client.post('/staff/attendance/students', theirs);

  press('Submit Attendance');
  await waitFor(() => expect(alerts()).toHaveLength(2));
  expect(alerts()).toEqual([
    ['Error', expect.stringMatching(new RegExp(`^Grade 2 A: Others have .*\n${unmarkedOf(11).name}$`))],
    ['Success', 'Grade 3 A attendance submitted successfully.'],
  ]);
  await waitFor(() => expect(shownMarks(11, 12)).toEqual(['Leave', 'Absent']));
  expect(school.requestsTo('POST /staff/attendance/students')).toHaveLength(2);
});

it('keeps what an administrator marks while classes are being sent, and what was refused', async () => {
  await renderScreen(AdminStudentAttendanceClassListScreen, undefined, { as: 'admin' });
  await screen.findByText('Grade 2 A');
  mark(11, 'Present');
  mark(12, 'Present');
  mark(13, 'Present');
  const answer = school.hold('POST /admin/attendance/students/classes/11');
  school.reply('POST /admin/attendance/students/classes/12', 422, REFUSAL);

  press('Submit Attendance');
  mark(13, 'Absent');
  mark(14, 'Leave');
  answer();
  await waitFor(() => expect(alerts()).toHaveLength(3));

  expect(alerts().map(([title]) => title)).toEqual(['Success', 'Error', 'Success']);
  expect(shownMarks(11, 12, 13, 14)).toEqual(['Present', 'Present', 'Absent', 'Leave']);
  school.restore('POST /admin/attendance/students/classes/12');
  press('Submit Attendance');
  await waitFor(() => expect(alerts()).toHaveLength(6));
  const lastThree = school.requests
    .filter(({ method, path }) => method === 'POST' && path.includes('classes'))
    .slice(-3);
  expect(lastThree.map(({ path, body }) => [path.split('/').at(-1), (body as { records: object }).records])).toEqual([
    ['12', [{ student_id: unmarkedOf(12).id, status: 'present' }]],
    ['13', [{ student_id: unmarkedOf(13).id, status: 'absent' }]],
    ['14', [{ student_id: unmarkedOf(14).id, status: 'leave' }]],
  ]);
});

it('keeps all marks when the classes could not be loaded after one of them was saved', async () => {
  await renderScreen(AdminStudentAttendanceClassListScreen, undefined, { as: 'admin' });
  await screen.findByText('Grade 2 A');
  mark(11, 'Present');
  mark(12, 'Absent');
  school.reply('POST /admin/attendance/students/classes/12', 422, REFUSAL);
  school.reply('GET /admin/attendance/students', 422, { success: false }, 2);

  press('Submit Attendance');
  await waitFor(() => expect(alerts()).toHaveLength(2));
  expect(alerts()).toEqual([
    ['Success', 'Grade 2 A attendance submitted successfully.'],
    ['Error', 'Grade 3 A: The day is closed'],
  ]);
  expect(shownMarks(11, 12)).toEqual(['Present', 'Absent']);
});

it('gives marks up when the list is pulled down, but not for a refresh that fails', async () => {
  await renderScreen(StaffStudentAttendanceClassListScreen, undefined, { as: 'staff' });
  await screen.findByText('Grade 2 A');
  mark(11, 'Absent');
  search('');
  school.reply('GET /staff/attendance/student-classes', 422, { success: false }, 1);

  await pullToRefresh();
  expect(alerts()).toEqual([['Error', expect.any(String)]]);
  expect(shownMarks(11)).toEqual(['Absent']);

  await pullToRefresh();
  await waitFor(() => expect(shownMarks(11)).toEqual([undefined]));
});

it('sends no marks under the session that follows', async () => {
  await renderScreen(StaffStudentAttendanceClassListScreen, undefined, { as: 'staff' });
  await screen.findByText('Grade 2 A');
  mark(11, 'Absent');
  mark(12, 'Leave');
  const answer = school.hold('POST /staff/attendance/students');
  press('Submit Attendance');
  await waitFor(() => expect(school.requestsTo('POST /staff/attendance/students')).toHaveLength(1));

  await act(logout);
  await signInAs('staff');
  answer();
  await pause();
  expect(school.requestsTo('POST /staff/attendance/students')).toHaveLength(1);
  expect(alerts()).toEqual([]);
});
