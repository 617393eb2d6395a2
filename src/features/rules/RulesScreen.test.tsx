import { useNavigation } from '@react-navigation/native';
import { act, screen, waitFor } from '@testing-library/react-native';
import { pause } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { AdminRulesScreen, RulesScreen, StaffRulesScreen } from './RulesScreen';

const LISTS = {
  guardian: 'GET /guardian/school/rules',
  teacher: 'GET /teacher/rules',
  staff: 'GET /staff/rules',
  admin: 'GET /admin/rules',
};
const SCREENS = { guardian: RulesScreen, teacher: RulesScreen, staff: StaffRulesScreen, admin: AdminRulesScreen };
type Role = keyof typeof LISTS;

const aRule = { title: 'No running', description: 'Walk in the halls.', text: 'T', consequence: 'C' };
const aCategory = { id: 'a/1', title: 'Halls', rules_count: 1, preview_rules: ['Walk', 'Talk softly', 'Smile'] };
const others = [{ ...aCategory, id: 2, title: 'Yard' }, null, { id: 3, title: 'Old', is_active: '0' }];
const giveList = (role: Role, categories: unknown) => school.answer(LISTS[role], { categories });
const detailOf = (role: Role, id: string) => `GET /${role}/rules/${id}`;
const giveDetail = (role: Role, id: string, rules: unknown) => school.answer(detailOf(role, id), { rules });
const open = (role: Role) => renderScreen(SCREENS[role], undefined, { as: role });
const pressCategory = async (title: string) => {
  await screen.findByText(title);
  press(`${title} category`);
};

let openExams: () => void;
function ScreenWithWayOut() {
  const navigation = useNavigation();
  openExams = () => navigation.navigate('Exams');
  return <RulesScreen />;
}

it.each`
  role          | asks | texts                                   | others
  ${'guardian'} | ${0} | ${['Walk', 'Talk softly', 'Smile']}     | ${['No running', 'T\n\nC']}
  ${'teacher'}  | ${1} | ${['No running', 'Walk in the halls.']} | ${['Walk', 'T\n\nC']}
  ${'staff'}    | ${1} | ${['T\n\nC']}                           | ${['Walk', 'No running']}
  ${'admin'}    | ${1} | ${['T\n\nC']}                           | ${['Walk', 'No running']}
`('shows the $role the rules of a category in their form', async ({ role, asks, texts, others: notTheirs }) => {
  giveList(role, [aCategory]);
  giveDetail(role, 'a%252F1', [aRule]);
  await open(role);
  await pressCategory('Halls');
  for (const text of texts) expect(await screen.findByText(text)).toBeVisible();
  for (const text of notTheirs) expect(screen.queryByText(text)).toBeNull();
  expect(school.requests.filter(({ path }) => path.endsWith('/rules/a%252F1'))).toHaveLength(asks);
});

it.each(['teacher', 'staff'] as const)('opens for the %s only what was tapped last', async (role) => {
  giveList(role, [{ ...aCategory, id: 1 }, ...others]);
  giveDetail(role, '1', [{ title: 'Late', description: 'Rules of the halls' }]);
  giveDetail(role, '2', [{ title: 'Ball', description: 'Rules of the yard' }]);
  const release = school.hold(detailOf(role, '1'));
  await open(role);
  await pressCategory('Halls');
  if (role === 'staff') press('Close');
  await pressCategory('Yard');
  await screen.findByText('Rules of the yard');
  release();
  await waitFor(() => expect(school.requestsTo(detailOf(role, '1'))).toHaveLength(1));
  await pullToRefresh();
  expect(screen.getByText('Rules of the yard')).toBeVisible();
  expect(screen.queryByText('Rules of the halls')).toBeNull();
});

it('does not open rules that arrive when the teacher has gone on to another screen', async () => {
  giveList('teacher', [{ ...aCategory, id: 1 }]);
  giveDetail('teacher', '1', [aRule]);
  const release = school.hold(detailOf('teacher', '1'));
  await renderScreen(ScreenWithWayOut, undefined, { as: 'teacher' });
  await pressCategory('Halls');
  await waitFor(() => expect(school.requestsTo(detailOf('teacher', '1'))).toHaveLength(1));
  act(() => openExams());
  await screen.findByText('Route Exams');
  release();
  await pause();
  expect(screen.queryByText('No running', { includeHiddenElements: true })).toBeNull();
});

it.each(['teacher', 'staff'] as const)('shows the %s the short texts when the rules are refused', async (role) => {
  giveList(role, [{ ...aCategory, id: 1 }]);
  school.reply(detailOf(role, '1'), 422, { success: false, message: 'Closed' });
  await open(role);
  await pressCategory('Halls');
  expect(await screen.findByText('Smile')).toBeVisible();
  expect(screen.queryByText('Closed')).toBeNull();
});

it.each`
  role          | status | body                                     | text
  ${'guardian'} | ${422} | ${{ success: false, message: 'Closed' }} | ${'Failed to load rules'}
  ${'guardian'} | ${200} | ${{ success: true }}                     | ${'Failed to load rules'}
  ${'teacher'}  | ${422} | ${{ success: false, message: 'Closed' }} | ${'Closed'}
  ${'staff'}    | ${422} | ${{}}                                    | ${'Failed to fetch rules'}
  ${'staff'}    | ${200} | ${{ success: false, message: '' }}       | ${'Could not load rules.'}
  ${'admin'}    | ${422} | ${{ success: false, message: 'Closed' }} | ${'Could not load rules.'}
  ${'admin'}    | ${200} | ${{ success: false, message: 'Closed' }} | ${'Closed'}
`('tells the $role "$text" after $status $body, and loads again', async ({ role, status, body, text }) => {
  giveList(role, [aCategory]);
  await open(role);
  await screen.findByText('Halls');
  school.reply(LISTS[role as Role], status, body);
  await pullToRefresh();
  expect(await screen.findByText(text)).toBeVisible();
  expect(screen.queryByText('Halls')).toBeNull();
  giveList(role, [aCategory]);
  press('Retry');
  expect(await screen.findByText('Halls')).toBeVisible();
});

it('tells administrators that a school without rules has none, and the office nothing of inactive ones', async () => {
  school.reply(LISTS.admin, 404, { success: false, message: 'Not found' });
  await open('admin');
  await screen.findByText('No rules found.');
  giveList('admin', others);
  await pullToRefresh();
  expect(await screen.findByText('Yard')).toBeVisible();
  expect(screen.queryByText('Old')).toBeNull();
});
