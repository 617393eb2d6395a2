import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { pause } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { AppState, Linking, Pressable } from 'react-native';
import { useStudentContext } from '@/core/account/StudentContext';
import { noteSent } from '@/core/http/deliver';
import { GuardianHomeworkScreen } from './GuardianHomeworkScreen';

type ScreenProps = Parameters<typeof GuardianHomeworkScreen>[0];

const LISTS = ['GET /guardian/students/1035/homework', 'GET /guardian/students/1003/homework'] as const;
const DETAIL = 'GET /guardian/homework/5';

const answer = (route: string, ...homework: object[]) =>
  school.answer(route, { homework: homework.map((one) => ({ id: 5, ...one })) });
const answerDetail = (detail: object) => school.answer(DETAIL, detail);

const openList = (params?: object) => renderScreen(GuardianHomeworkScreen, params, { as: 'guardian' });
const showTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

it('sorts homework by where it stands, and says which tab is empty', async () => {
  answer(LISTS[0], { title: 'Poem', status: 'published' }, { title: 'Map', status: 'RESULT' }, { title: 'Twin' });
  await openList({ initialTab: 'nonsense' });
  for (const title of ['Poem', 'Twin']) expect(await screen.findByText(title)).toBeVisible();
  showTab('Ongoing');
  expect(screen.getByText('No ongoing homework')).toBeVisible();
  showTab('Results');
  expect(screen.getByText('Map')).toBeVisible();
  expect(school.requestsTo(LISTS[0]).map(({ query }) => query)).toEqual([{ page: '1', limit: '20' }]);
});

it.each([
  [404, {}],
  [200, { success: false, message: 'Closed' }],
])('never takes a failure (%i %j) for an empty list', async (status, body) => {
  school.reply(LISTS[0], status, body);
  await openList({ initialTab: 'ongoing' });
  expect(await screen.findByText('Failed to load homework')).toBeVisible();
  school.restore(LISTS[0]);
  press('Retry');
  expect(await screen.findByText('Areas of rectangles')).toBeVisible();

  school.reply(LISTS[0], status, body);
  await pullToRefresh();
  expect(await screen.findByText('Failed to load homework')).toBeVisible();
  expect(screen.queryByRole('tab')).toBeNull();
});

it('asks for the children again when none is known', async () => {
  school.reply('GET /guardian/students', 422, {}, 1);
  await openList({ initialTab: 'ongoing' });
  await screen.findByText('Failed to load homework');
  press('Retry');
  expect(await screen.findByText('Areas of rectangles')).toBeVisible();
});

function ScreenWithChildren(props: ScreenProps) {
  const { students, setSelectedStudent } = useStudentContext();
  return (
    <>
      <GuardianHomeworkScreen {...props} />
      {students.map((child) => (
        <Pressable key={child.id} role="button" aria-label={`${child.id}`} onPress={() => setSelectedStudent(child)} />
      ))}
    </>
  );
}

it("never shows one child's homework as another's, and passes on whose it is", async () => {
  answer(LISTS[0], { title: 'Of the first' });
  answer(LISTS[1], { title: 'Of the second', status: 'results' });
  school.reply(DETAIL, 422, {});
  const lateAnswer = school.hold(LISTS[0]);
  await renderScreen(ScreenWithChildren, { initialTab: 'results' }, { as: 'guardian' });
  await waitFor(() => expect(school.requestsTo(LISTS[0])).toHaveLength(1));
  press('1003');
  await screen.findByText('Of the second');
  lateAnswer();
  await pause();
  showTab('Upcoming');
  expect(screen.getByText('No upcoming homework')).toBeVisible();

  showTab('Results');
  press(/Of the second/);
  await waitFor(() => expect(school.requestsTo(DETAIL)[0]?.query).toEqual({ student_id: '1003' }));
  press('View Results');
  const route = 'Route GuardianHomeworkResult {"homeworkId":5,"studentId":1003}';
  expect(await screen.findByText(route)).toBeVisible();
});

let navigation: ScreenProps['navigation'];
function ObservedScreen(props: ScreenProps) {
  navigation = props.navigation;
  return <GuardianHomeworkScreen {...props} />;
}

it('comes back with the tab that was asked for, and loads again only when there is news', async () => {
  const leaveAndReturn = async () => {
    showTab('Ongoing');
    await act(async () => navigation.navigate('SubmitHomework'));
    await act(async () => navigation.goBack());
    await pause();
    expect(screen.getByRole('tab', { name: 'Results' })).toBeSelected();
  };
  AppState.currentState = 'active';
  await renderScreen(ObservedScreen, { initialTab: 'results', refresh: true }, { as: 'guardian' });
  await screen.findByText('Fractions of a whole');
  await leaveAndReturn();
  expect(school.requestsTo(LISTS[0])).toHaveLength(1);

  school.reply(LISTS[0], 422, {}, 1);
  act(() => noteSent('homework'));
  await screen.findByText('Failed to load homework');
  await act(async () => navigation.navigate('SubmitHomework'));
  await act(async () => navigation.goBack());
  expect(await screen.findByText('Fractions of a whole')).toBeVisible();
  const loaded = school.requestsTo(LISTS[0]).length;
  await leaveAndReturn();
  expect(school.requestsTo(LISTS[0])).toHaveLength(loaded);

  await act(async () => navigation.setParams({ refresh: true }));
  await waitFor(() => expect(school.requestsTo(LISTS[0])).toHaveLength(loaded + 1));
});

it('says that work has arrived, also to those who went back before', async () => {
  AppState.currentState = 'active';
  answer(LISTS[0], { title: 'Map' });
  await openList();
  await screen.findByText('Not submitted');
  answer(LISTS[0], { title: 'Map', submission: {} });
  act(() => noteSent('homework'));
  expect(await screen.findByText('Submitted', {}, { timeout: 4000 })).toBeVisible();
});

it('shows in a card what is due and whether it was handed in', async () => {
  const days = { start_date: '2026-03-05', end_date: '2026-03-09', start_time: '00:00', end_time: '12:30:00' };
  const files = [{ name: 'a.pdf', url: '/a.pdf' }];
  answer(
    LISTS[0],
    { ...days, attachments: files, has_submission: true, is_overdue: true, days_remaining: 2 },
    { id: 6, title: 'Handed in', submission: {}, attachments: 'none', end_date: 'soon', days_remaining: 0 },
  );
  await openList();
  await screen.findByText('Untitled Homework');
  const texts = ['Mar 5, 2026 - Mar 9, 2026', '1 Attachments', '12:00 AM - 12:30 PM', 'Not submitted', 'Overdue'];
  for (const text of [...texts, '2 days remaining', 'Submitted']) expect(screen.getByText(text)).toBeVisible();
});

it('opens a file of which the school gives only the path', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  answer(LISTS[0], { title: 'Map', attachments: [{ name: 'Plan', url: '/storage/plan.pdf' }] });
  await openList();
  fireEvent.press(await screen.findByText('Map'));
  fireEvent.press(screen.getByText('Plan'));
  await waitFor(() => expect(openUrl).toHaveBeenCalledWith(expect.stringMatching(/^http.+[^/]\/storage\/plan.pdf$/)));
});

it.each`
  known                       | detail                                       | button
  ${{ online_answer: 1 }}     | ${{}}                                        | ${'Submit Homework'}
  ${{ online_answer: true }}  | ${{ online_answer: 'yes', submission: {} }}  | ${'Resubmit Homework'}
  ${{ has_submission: true }} | ${{ online_answer: '1', attachments: [] }}   | ${'Resubmit Homework'}
  ${{ online_answer: true }}  | ${{ can_submit: 0 }}                         | ${null}
  ${{}}                       | ${{ can_submit: true }}                      | ${null}
  ${{ online_answer: true }}  | ${{ status: 'completed', is_overdue: true }} | ${null}
`('offers to hand in what takes answers: $known, then $detail', async ({ known, detail, button }) => {
  answer(LISTS[0], { title: 'Map', status: 'ongoing', attachments: [{ name: 'plan.doc', size: '1536' }], ...known });
  answerDetail({ ...detail, description: 'With colours' });
  await openList({ initialTab: 'ongoing' });
  fireEvent.press(await screen.findByText('Map'));
  expect(await screen.findByText('With colours')).toBeVisible();
  for (const text of ['plan.doc', '1.5 KB']) expect(screen.getByText(text)).toBeVisible();
  const buttons = ['Submit Homework', 'Resubmit Homework'].filter((text) => screen.queryByText(text));
  expect(buttons).toEqual(button ? [button] : []);
  expect(screen.queryByText(/overdue/)).toBeNull();
});
