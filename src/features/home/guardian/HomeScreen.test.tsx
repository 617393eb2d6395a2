import { act, screen, waitFor } from '@testing-library/react-native';
import { watchAppState } from '@tests/appState';
import { pause, setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { noteSent } from '@/core/http/deliver';
import { HomeScreen } from './HomeScreen';

const CHILDREN = 'GET /guardian/students';
const SCHEDULE = 'GET /guardian/students/1035/today-schedule';
const CURRENT_CLASS = 'GET /guardian/students/1035/dashboard/current-class';
const EXAMS = 'GET /guardian/students/1035/exams/upcoming';
const INVOICES = 'GET /students/1035/invoices';

const answer = (route: string, data: unknown) => school.answer(route, data);
const open = () => renderScreen(HomeScreen, undefined, { as: 'guardian' });
const chooseOtherChild = async () => {
  press(/^Select Student/);
  press(/PGS-1003/);
};

afterEach(() => jest.useRealTimers());

it('shows the day of the child, asking for each thing once', async () => {
  await open();
  expect(await screen.findAllByText('LIVE')).toHaveLength(2);
  expect(await screen.findByText('131,000 MMK')).toBeVisible();
  expect(await screen.findByRole('button', { name: 'Exams, 1' })).toBeVisible();
  await pause();
  for (const route of [SCHEDULE, CURRENT_CLASS, EXAMS, INVOICES]) expect(school.requestsTo(route)).toHaveLength(1);
  press('Pay Now');
  expect(await screen.findByText('Route SchoolFees')).toBeVisible();
});

it('opens the only invoice together with the child who owes it, however late the answers are', async () => {
  const release = school.hold(INVOICES);
  await open();
  await screen.findByRole('button', { name: /^Select Student/ });
  await chooseOtherChild();
  await screen.findByText('50,000 MMK');
  release();
  await pause();
  press('Pay Now');
  expect(await screen.findByText(/^Route PaymentInstructions .*"total_amount":50000.*"studentId":1003/)).toBeVisible();
});

it('shows what can be tapped once nothing above it is awaited any more', async () => {
  const releaseFees = school.hold(INVOICES);
  const releaseClass = school.hold(CURRENT_CLASS);
  await open();
  await waitFor(() => expect(school.requestsTo(INVOICES)).toHaveLength(1));
  await pause();
  expect(screen.queryByText("Today's Schedule")).toBeNull();
  releaseFees();
  expect(await screen.findByText('131,000 MMK')).toBeVisible();
  // The lessons say themselves which is going on, and go on saying it.
  expect(screen.getAllByText('LIVE')).toHaveLength(2);
  school.reply(CURRENT_CLASS, 422, {});
  releaseClass();
  await pause();
  expect(screen.getAllByText('LIVE')).toHaveLength(2);
});

it('takes the reminder away once the payment is sent', async () => {
  watchAppState();
  await open();
  await screen.findByText('Total Payment');
  answer(INVOICES, { invoices: [] });
  act(() => noteSent('fees'));
  await waitFor(() => expect(screen.queryByText('Total Payment')).toBeNull());
});

it('brings no paid sum back while a slow school takes its time', async () => {
  await open();
  await screen.findByText('Total Payment');
  const release = school.hold(INVOICES);
  const { setTimeout } = globalThis;
  const clock = jest.spyOn(globalThis, 'setTimeout');
  clock.mockImplementation((work, delay) => setTimeout(work, delay === 15_000 ? 10 : delay));
  act(() => noteSent('fees'));
  await pause();
  expect(screen.queryByText('Total Payment')).toBeNull();
  clock.mockRestore();
  release();
  expect(await screen.findByText('Total Payment')).toBeVisible();
});

it('asks for nothing that may have been paid since, when nobody can say', async () => {
  const enter = watchAppState();
  await open();
  await screen.findByText('Total Payment');
  school.reply(INVOICES, 422, {});
  await enter('active');
  await waitFor(() => expect(screen.queryByText('Total Payment')).toBeNull());
  school.restore(INVOICES);
  await enter('active');
  expect(await screen.findByText('Total Payment')).toBeVisible();
});

it('marks no lesson when the last class is over, and opens each of them', async () => {
  const lessons = [1, 2, 3].map((id) => ({ id, period_number: id, subject: `Lesson ${id}` }));
  answer(SCHEDULE, lessons);
  answer(CURRENT_CLASS, { is_active: false, class: { period: 3 } });
  await open();
  await screen.findByText('Lesson 3');
  expect(screen.queryByText('LIVE')).toBeNull();
  press(/Lesson 3/);
  expect(await screen.findByText('Route ClassInfo')).toBeVisible();
});

it('never takes a failed load for a free day', async () => {
  school.reply(SCHEDULE, 200, { success: false });
  await open();
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  answer(SCHEDULE, []);
  press('Retry');
  expect(await screen.findByText('No schedule for today')).toBeVisible();
});

it('asks for the children again when a pull finds none', async () => {
  school.reply(CHILDREN, 422, {});
  await open();
  await screen.findByText('Could not load the data.');
  answer(CHILDREN, []);
  await pullToRefresh();
  expect(await screen.findByText('No students. Please contact your school.')).toBeVisible();
  school.restore(CHILDREN);
  await pullToRefresh();
  expect(await screen.findAllByText('LIVE')).toHaveLength(2);
  expect(school.requestsTo(CHILDREN)).toHaveLength(3);
});

it("shows the next day's lessons in an app that slept over night", async () => {
  const changeAppState = watchAppState();
  await open();
  await screen.findAllByText('LIVE');
  // Whatever the records are like.
  answer(SCHEDULE, [{ subject: 'Swimming', start_time: 900 }, null, {}]);
  answer(CURRENT_CLASS, { is_active: true, class: { start_time: 900, attendance_status: 1 } });
  const release = school.hold(INVOICES);
  setToday(new Date(Date.now() + 24 * 60 * 60 * 1000));
  await changeAppState('active');
  await pause();
  // The other parent may have paid last night.
  expect(screen.queryByText('131,000 MMK')).toBeNull();
  release();
  expect(await screen.findByText('Swimming')).toBeVisible();
});
