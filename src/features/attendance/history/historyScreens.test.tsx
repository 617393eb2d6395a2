import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { AttendanceHistoryScreen } from './AttendanceHistoryScreen';
import { AttendanceHistorySelectionScreen } from './AttendanceHistorySelectionScreen';
import { ClassAttendanceHistoryScreen } from './ClassAttendanceHistoryScreen';

const HISTORY = 'GET /teacher/attendance/history';
const CLASS_HISTORY = 'GET /teacher/classes/13/attendance-history';

const lesson = (date: string, subject: string, more: object = {}) => ({
  record_id: ` ${subject}-1 `,
  id: subject,
  date,
  subject,
  percentage: 90,
  present: 9,
  absent: 3,
  leave: 2,
  ...more,
});
const reply = (route: string, data: object) => school.answer(route, data);
const refuse = (route: string) => school.reply(route, 422, { success: false, message: 'Closed' });
const chooseTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const dots = () => screen.queryAllByTestId(/^dot-/).map(({ props }) => props.testID);

beforeEach(() => setToday(new Date(2026, 2, 10, 1)));
afterEach(() => jest.useRealTimers());

it('offers the history of a class to its class teacher', async () => {
  await renderScreen(AttendanceHistorySelectionScreen, undefined, { as: 'teacher' });
  fireEvent.press(await screen.findByRole('button', { name: 'My Class' }));
  expect(await screen.findByText('Route ClassAttendanceHistory {"classId":13}')).toBeVisible();
});

it('offers only the own subjects to a teacher without classes', async () => {
  school.reply('GET /teacher/classes', 404, {});
  await renderScreen(AttendanceHistorySelectionScreen, undefined, { as: 'teacher' });
  fireEvent.press(await screen.findByRole('button', { name: 'My Subject' }));
  expect(screen.queryByText('My Class')).toBeNull();
  expect(await screen.findByText('Route AttendanceHistory')).toBeVisible();
});

it('finds the lessons of another day among those that it has', async () => {
  reply(HISTORY, {
    records: [
      lesson('2026-03-10', 'Art'),
      lesson('2026-03-05', 'Maths', { time: 'N/A', percentage: null }),
      lesson('2026-02-05', 'Music'),
    ],
  });
  const students = [
    { id: '1', name: 'Thiri', roll_no: '1', status: 'excused' },
    { id: '2', name: 'Zaw', roll_no: '2', status: 'late' },
  ];
  reply(`${HISTORY}/Maths-1`, { students });
  await renderScreen(AttendanceHistoryScreen, undefined, { as: 'teacher' });
  expect(await screen.findByText('Art')).toBeVisible();

  chooseTab('Custom');
  expect(screen.queryByText('Art')).toBeNull();
  expect(dots()).toEqual(['dot-5', 'dot-10']);
  press('5 March 2026');
  expect(screen.getByText('Attendance for 2026-03-05')).toBeVisible();
  press(/^Maths/);
  await screen.findByText('Thiri');
  expect([screen.getByText('Unknown'), screen.getByText('Late')]).toHaveLength(2);
  expect(screen.queryByText(/N\/A|null/)).toBeNull();
  expect(school.requestsTo(HISTORY)).toHaveLength(1);
});

it('keeps the lessons on screen when a refresh is refused', async () => {
  reply(HISTORY, { records: [lesson('2026-03-10', 'Art')] });
  await renderScreen(AttendanceHistoryScreen, undefined, { as: 'teacher' });
  await screen.findByText('Art');
  refuse(HISTORY);
  await pullToRefresh();
  expect(screen.getByText('Art')).toBeVisible();
  expect(alerts()).toEqual([['Error', 'Closed']]);
});

it("does not take yesterday's lessons for today's when the phone wakes", async () => {
  const changeAppState = watchAppState();
  reply(HISTORY, { records: [lesson('2026-03-10', 'Art'), lesson('2026-03-11', 'Maths')] });
  await renderScreen(AttendanceHistoryScreen, undefined, { as: 'teacher' });
  await screen.findByText('Art');
  setToday(new Date(2026, 2, 11, 7));
  await changeAppState('active');
  expect(await screen.findByText('Maths')).toBeVisible();
  expect(screen.queryByText('Art')).toBeNull();
});

describe('of a class', () => {
  const open = (params: object = { classId: 13 }) =>
    renderScreen(ClassAttendanceHistoryScreen, params, { as: 'teacher' });
  const asked = () => school.requestsTo(CLASS_HISTORY).map(({ query }) => query.date_filter);

  it('asks for days and months as they are needed', async () => {
    const records = [lesson('2026-03-10', 'Art'), lesson('2026-03-05', 'Maths')];
    reply(CLASS_HISTORY, { records, class_info: { name: 'Grade 5 B' } });
    await open();
    expect(await screen.findByText('Art (Grade 5 B)')).toBeVisible();
    expect(screen.queryByText(/^Maths/)).toBeNull();

    chooseTab('Custom');
    await waitFor(() => expect(dots()).toEqual(['dot-5', 'dot-10']));
    press('5 March 2026');
    expect(await screen.findByText('Maths (Grade 5 B)')).toBeVisible();
    expect(asked()).toEqual(['thisMonth', '2026-03', '2026-03-05']);

    refuse(CLASS_HISTORY);
    await pullToRefresh();
    expect(screen.getByText('Maths (Grade 5 B)')).toBeVisible();
    press('4 March 2026');
    expect(await screen.findByText('Could not load the data.')).toBeVisible();
    expect(screen.queryByText(/^Maths/)).toBeNull();
    const failure = ['Error', 'Closed'];
    expect(alerts()).toEqual([failure, failure]);
  });

  it("finds the teacher's own class where none is named, and says when there is none", async () => {
    reply(CLASS_HISTORY, { records: [lesson('2026-03-10', 'Art')] });
    await open({});
    expect(await screen.findByText('Art')).toBeVisible();

    screen.unmount();
    reply('GET /teacher/classes', { classes: [] });
    await open({});
    expect(await screen.findByText('No classes found')).toBeVisible();
  });

  it('renews the dots of the month on screen when no day is chosen', async () => {
    reply(CLASS_HISTORY, { records: [] });
    await open();
    chooseTab('Custom');
    press('Previous Month');
    await waitFor(() => expect(asked().at(-1)).toBe('2026-02'));
    reply(CLASS_HISTORY, { records: [lesson('2026-02-05', 'Music')] });
    await pullToRefresh();
    expect(dots()).toEqual(['dot-5']);
    expect(asked().at(-1)).toBe('2026-02');
  });

  it('makes up no students where the server has no list of them', async () => {
    const art = lesson('2026-03-10', 'Art');
    reply(CLASS_HISTORY, { records: [art] });
    reply(`${CLASS_HISTORY}/Art-1`, { records: [{ ...art, present: 41, total: 50 }] });
    await open();
    fireEvent.press(await screen.findByText('Art'));
    expect(await screen.findByText('The list of students is not available.')).toBeVisible();
    expect(screen.getByText('41 Present')).toBeVisible();
    expect(screen.queryByText(/Roll No/)).toBeNull();
  });
});
