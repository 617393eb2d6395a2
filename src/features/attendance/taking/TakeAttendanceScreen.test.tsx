import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { pause, setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { dayKey } from '@/dates/calendar';
import { showAlert } from '@/platform/alert';
import { TakeAttendanceScreen } from './TakeAttendanceScreen';

const CLASSES = 'GET /teacher/classes/attendance-dropdown';
const ROSTER = 'GET /teacher/attendance/students';
const SAVE = 'POST /teacher/attendance';

const lessons = [
  { id: 4, label: 'Grade 4', period_number: 2, current_period_id: 22, status: 'completed' },
  { id: 5, label: 'Grade 5', period_number: 3, current_period_id: 33, status: 'ongoing' },
  { id: 6, label: 'Grade 6', period_number: 4, current_period_id: 44, status: 'ongoing' },
];
const students = [
  { id: 1, name: 'Thiri', roll_no: '1', avatar: '/storage/thiri.png', status: null },
  // An empty text is no mark either.
  { id: 2, name: 'Zaw', roll_no: '2', avatar: null, status: '' },
  null,
];
const reply = (route: string, data: object) => school.answer(route, data);

const lastAlert = () => alerts().at(-1);
const submitButton = () => screen.getByRole('button', { name: 'Submit Attendance' });
const markAll = () => {
  press('Thiri: Present');
  press('Zaw: Leave');
};

beforeEach(() => {
  reply(CLASSES, { status: 'STU_ATTD_PERIOD_CAMPUS', classes: lessons });
  reply(ROSTER, { attendance_exists: false, students });
});

const open = async () => {
  await renderScreen(TakeAttendanceScreen, undefined, { as: 'teacher' });
  await screen.findByText('Thiri');
};

it('saves the marks of the lesson that is going on, once everybody has one', async () => {
  await open();
  expect(screen.getByText('Grade 5 (P3)')).toBeVisible();
  expect(screen.getAllByText('-')).toHaveLength(3);

  press('Thiri: Present');
  press('Zaw: Absent');
  // Takes it back.
  press('Zaw: Absent');
  expect(submitButton()).toBeDisabled();
  expect(screen.getByLabelText('Present: 1')).toBeVisible();
  press('Zaw: Leave');
  reply(SAVE, {});
  fireEvent.press(submitButton());

  expect(await screen.findByText('Attendance has already been recorded for this class')).toBeVisible();
  expect(school.requestsTo(SAVE).map(({ body }) => body)).toEqual([
    {
      class_id: 5,
      current_period_id: 33,
      date: dayKey(new Date()),
      attendance: [
        { student_id: 1, status: 'present' },
        { student_id: 2, status: 'leave', remarks: 'Marked as leave by teacher' },
      ],
    },
  ]);
  expect(showAlert).toHaveBeenLastCalledWith(
    'Success',
    'Attendance saved successfully',
    [expect.objectContaining({ text: 'OK' })],
    { cancelable: false },
  );
});

it('stays with the lesson whose students are marked when the next one has begun', async () => {
  const enter = watchAppState();
  setToday(new Date(2026, 2, 10, 8));
  await open();
  markAll();
  const statuses = ['completed', 'completed', 'ongoing'];
  const later = lessons.map((lesson, index) => ({ ...lesson, status: statuses[index] }));
  reply(CLASSES, { status: 'STU_ATTD_PERIOD_CAMPUS', classes: later });
  jest.setSystemTime(new Date(2026, 2, 10, 9));
  await enter('active');
  await waitFor(() => expect(school.requestsTo(ROSTER)).toHaveLength(2));
  await pause();
  expect(screen.getByText('Grade 5 (P3)')).toBeVisible();
  expect(submitButton()).toBeEnabled();
  jest.useRealTimers();
});

it('has nothing left of the day before on the next morning', async () => {
  const enter = watchAppState();
  setToday(new Date(2026, 2, 10, 8));
  await open();
  press(/^Class:/);
  press(/^Grade 6/);
  await screen.findByText('Thiri');
  markAll();
  jest.setSystemTime(new Date(2026, 2, 11, 8));
  await enter('active');
  expect(await screen.findByText('Grade 5 (P3)')).toBeVisible();
  await screen.findByText('Thiri');
  expect(submitButton()).toBeDisabled();
  markAll();
  fireEvent.press(submitButton());
  await waitFor(() => expect(school.requestsTo(SAVE)).toHaveLength(1));
  expect(school.requestsTo(SAVE)[0]?.body).toMatchObject({ class_id: 5, date: '2026-03-11' });
  jest.useRealTimers();
});

it('opens the lesson once its bell has rung', async () => {
  const giveStatus = (status: string) =>
    reply(CLASSES, { status: 'STU_ATTD_PERIOD_CAMPUS', classes: [{ ...lessons[1], status }] });
  giveStatus('upcoming');
  await open();
  expect(screen.getByText('Class has not started yet')).toBeVisible();
  giveStatus('ongoing');
  await pullToRefresh();
  expect(submitButton()).toBeVisible();
});

it('keeps the marks when the server refuses them, and says why', async () => {
  await open();
  markAll();
  for (const [status, message, text] of [
    [422, 'Locked', 'Locked'],
    [200, undefined, 'Failed to save attendance'],
  ] as const) {
    school.reply(SAVE, status, { success: false, message });
    fireEvent.press(submitButton());
    await waitFor(() => expect(lastAlert()).toEqual(['Error', text]));
    expect(screen.getByRole('button', { name: 'Zaw: Leave' })).toBeSelected();
    expect(submitButton()).toBeEnabled();
  }
});

it('knows marks that the school has taken though its answer was lost', async () => {
  await open();
  markAll();
  school.lose(SAVE);
  const loseAnswer = school.hold(SAVE);
  fireEvent.press(submitButton());
  await waitFor(() => expect(school.requestsTo(SAVE)).toHaveLength(1));
  reply(ROSTER, {
    students: [
      { id: '2', status: 'leave' },
      { id: '1', status: 'present' },
    ],
  });
  loseAnswer();
  await waitFor(() => expect(lastAlert()).toEqual(['Success', 'Attendance saved successfully']));
});

it.each([
  ['leave', 'Leave', ['Success', 'Attendance saved successfully']],
  ['absent', 'Absent', ['Error', 'Attendance has already been recorded for this class']],
])('leaves the marks alone that a colleague has given meanwhile: %s', async (status, label, alert) => {
  await open();
  markAll();
  const [thiri, zaw] = students;
  reply(ROSTER, {
    students: [
      { ...thiri, status: 'present' },
      { ...zaw, status },
    ],
  });
  fireEvent.press(submitButton());
  await waitFor(() => expect(alerts()).toContainEqual(alert));
  await waitFor(() => expect(screen.getByRole('button', { name: `Zaw: ${label}` })).toBeSelected());
  expect(screen.queryByText('Submit Attendance')).toBeNull();
  expect(school.requestsTo(SAVE)).toEqual([]);
});

it('leaves students on leave whom the office has put there, until the teacher decides otherwise', async () => {
  const [thiri, zaw] = students;
  const onLeave = (...who: object[]) => reply(ROSTER, { students: who.map((one) => ({ ...one, status: 'Leave' })) });
  reply(ROSTER, { students: [thiri, { ...zaw, status: 'Leave' }] });
  await open();
  press('All Present');
  expect(screen.getByRole('button', { name: 'Zaw: Leave' })).toBeSelected();

  onLeave(thiri as object, zaw as object);
  fireEvent.press(submitButton());
  await waitFor(() =>
    expect(lastAlert()).toEqual(['Error', expect.stringMatching(/^These students are now .*\nThiri$/)]),
  );
  await waitFor(() => expect(screen.getByRole('button', { name: 'Thiri: Leave' })).toBeSelected());
  expect(school.requestsTo(SAVE)).toEqual([]);

  press('Thiri: Present');
  fireEvent.press(submitButton());
  await waitFor(() => expect(school.requestsTo(SAVE)).toHaveLength(1));
  expect(school.requestsTo(SAVE)[0]?.body).toMatchObject({ attendance: [{ status: 'present' }, { status: 'leave' }] });
});

it('lets marks that never reached the school be sent after the lesson, as long as it has none', async () => {
  await open();
  markAll();
  reply(CLASSES, { status: 'STU_ATTD_PERIOD_CAMPUS', classes: [{ ...lessons[1], status: 'completed' }] });
  for (const hasMarks of [false, true]) {
    screen.unmount();
    const [thiri, zaw] = students;
    const recorded = [
      { ...thiri, status: 'absent' },
      { ...zaw, status: 'leave' },
    ];
    reply(ROSTER, { attendance_exists: hasMarks, students: hasMarks ? recorded : students });
    await open();
    expect(await screen.findByRole('button', { name: 'Thiri: Present', selected: !hasMarks })).toBeVisible();
    expect(!!screen.queryByRole('button', { name: 'Submit Attendance' })).toBe(!hasMarks);
    press(/^Class:/);
    expect(await screen.findByText(hasMarks ? 'Completed' : 'Not sent')).toBeVisible();
  }
  // Nobody is to take a correction for sent that was typed after a lost answer.
  expect(alerts()).toEqual([['Take Attendance', expect.stringMatching(/other marks than yours .*:\nThiri$/)]]);
});

it('only shows the marks where the school takes attendance once a day', async () => {
  reply(CLASSES, { status: 'STU_ATTD_1TIME', classes: lessons });
  await open();
  expect(screen.getByText(/can only be marked from the web portal/)).toBeVisible();
  expect(school.requestsTo(ROSTER)[0]?.query).not.toHaveProperty('current_period_id');
  press('Thiri: Present');
  expect(screen.getByRole('button', { name: 'Thiri: Present' })).not.toBeSelected();
  for (const text of ['Submit Attendance', /^Period/]) expect(screen.queryByText(text)).toBeNull();
});

it('never shows the students of one lesson under another', async () => {
  await open();
  const answerLate = school.hold(ROSTER);
  press(/^Class:/);
  press(/^Grade 6/);
  expect(screen.getByText('Grade 6 (P4)')).toBeVisible();
  expect(screen.queryByText('Thiri')).toBeNull();

  await waitFor(() => expect(school.requestsTo(ROSTER)).toHaveLength(2));
  school.restore(ROSTER);
  reply(ROSTER, { students: [{ id: 3, name: 'Nilar', status: null }] });
  press(/^Class:/);
  press(/^Grade 5/);
  await screen.findByText('Nilar');
  answerLate();
  await pause();
  expect(screen.getByText('Nilar')).toBeVisible();
});

it('keeps the marks when a refresh brings no students', async () => {
  await open();
  markAll();
  school.reply(ROSTER, 200, { success: false });
  await pullToRefresh();
  school.reply(ROSTER, 422, { success: false });
  await pullToRefresh();
  expect(lastAlert()).toEqual(['Error', 'Failed to load students']);
  expect(submitButton()).toBeEnabled();
});

it("takes a student's picture from the school's server", async () => {
  await open();
  const pictures = screen.UNSAFE_root.findAll((node) => typeof node.type === 'string' && !!node.props.source);
  expect(JSON.stringify(pictures.map(({ props }) => props.source))).toContain(
    'api.sample.school/api/v1/storage/thiri.png',
  );
  expect(screen.getByText('Z')).toBeVisible();
});
