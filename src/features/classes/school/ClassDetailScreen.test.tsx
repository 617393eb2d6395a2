import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { AdminClassDetailScreen, ClassDetailScreen } from './ClassDetailScreen';

const classData = { id: 13, grade: 'Grade 5', section: 'B', studentCount: 16 };
const of = (portal: string, what: string) => `GET /${portal}/classes/13/${what}`;
const LEADER = 'PUT /teacher/classes/13/class-leader';
const LOST = 'Could not load the data.';
const openClass = (params: object = { classData }) => renderScreen(ClassDetailScreen, params, { as: 'teacher' });
const openAdminClass = (params: object = { classData }) =>
  renderScreen(AdminClassDetailScreen, params, { as: 'admin' });
const openTab = (name: string) => act(async () => void fireEvent.press(screen.getByRole('tab', { name })));
const giveData = (route: string, data: object) => school.answer(route, data);
const studentCard = (name: string) => screen.getByRole('button', { name: new RegExp(name) });
const isSheetOpen = () => screen.queryByRole('button', { name: 'Assign Class Leader' }) !== null;

async function openSheet(name: string) {
  await screen.findByText(name);
  press(new RegExp(name));
  await screen.findByRole('button', { name: 'Assign Class Leader' });
}

describe('the choice of the class leader', () => {
  it('moves the mark, even if an older list comes later', async () => {
    await openClass();
    await screen.findByText('Yoon Nadi Phyo');
    expect(within(studentCard('Zwe Pyae Htun')).getByText('Class Leader')).toBeVisible();
    const { students } = school.people;
    const oldList = students
      .filter(({ classId }) => classId === 13)
      .map(({ id, name, roll_no }) => ({ id, name, roll_no }));
    giveData(of('teacher', 'students'), { students: oldList, class_leader_id: '1034' });
    const answer = school.hold(of('teacher', 'students'));
    for (const tab of ['Teachers', 'Students']) await openTab(tab);
    school.restore(of('teacher', 'students'));
    await openSheet('Yoon Nadi Phyo');
    press('Assign Class Leader');
    press('Assign Class Leader');
    await waitFor(() => expect(isSheetOpen()).toBe(false));
    await act(async () => answer());
    expect(within(studentCard('Yoon Nadi Phyo')).getByText('Class Leader')).toBeVisible();
    expect(within(studentCard('Zwe Pyae Htun')).queryByText('Class Leader')).toBeNull();
    expect(school.requestsTo(LEADER).map(({ body }) => body)).toEqual([{ student_id: 1036 }]);
  });

  it('leaves the sheet of another student open', async () => {
    await openClass();
    await openSheet('Yoon Nadi Phyo');
    const answer = school.hold(LEADER);
    press('Assign Class Leader');
    press('Close');
    await openSheet('Thiri Kyaw');
    answer();
    await screen.findByText('Class Leader');
    await waitFor(() => expect(screen.getByRole('button', { name: 'Assign Class Leader' })).not.toBeBusy());
    expect(isSheetOpen()).toBe(true);
  });

  it('marks whom the teacher has chosen before leaving the class and coming back', async () => {
    await openClass();
    await openSheet('Yoon Nadi Phyo');
    const answer = school.hold(LEADER);
    press('Assign Class Leader');
    await waitFor(() => expect(school.requestsTo(LEADER)).toHaveLength(1));
    screen.unmount();
    await openClass();
    await screen.findByText('Class Leader');
    answer();
    await waitFor(() => expect(within(studentCard('Yoon Nadi Phyo')).getByText('Class Leader')).toBeVisible());
  });

  it.each`
    answer       | status | body                                 | said                 | leader
    ${'refused'} | ${422} | ${{ success: false, message: 'No' }} | ${[['Error', 'No']]} | ${{ id: 1034, name: 'Zwe Pyae Htun' }}
    ${'lost'}    | ${501} | ${{}}                                | ${[]}                | ${{ id: '1036', name: 'Yoon Nadi Phyo' }}
  `('marks whom the school has when the choice is $answer', async ({ status, body, said, leader }) => {
    await openClass();
    await openSheet('Yoon Nadi Phyo');
    const students = school.people.students.filter(({ classId }) => classId === 13);
    giveData(of('teacher', 'students'), { students, class_leader_id: leader.id });
    school.reply(LEADER, status, body);
    press('Assign Class Leader');
    await waitFor(() => expect([alerts(), isSheetOpen()]).toEqual([said, said.length > 0]));
    expect(within(studentCard(leader.name)).getByText('Class Leader')).toBeVisible();
    expect(school.requestsTo(LEADER)).toHaveLength(1);
  });
});

it("closes a student's sheet when a notification leads elsewhere", async () => {
  let openNotifications = () => {};
  await renderScreen(
    (props) => {
      openNotifications = () => props.navigation.navigate('Notifications');
      return <ClassDetailScreen {...props} />;
    },
    { classData },
    { as: 'teacher' },
  );
  await openSheet('Thiri Kyaw');
  act(openNotifications);
  // The screen below is hidden; a sheet on top of all screens would not be.
  const findInSheet = () => screen.queryByText('Assign Class Leader', { includeHiddenElements: true });
  await waitFor(() => expect(findInSheet()).toBeNull());
});

it('opens the profile with what the list knows', async () => {
  await openClass();
  await openSheet('Thiri Kyaw');
  press('View Full Profile');
  const student = { id: 1037, name: 'Thiri Kyaw', rollNo: '5', avatar: 'TK', avatarUrl: null };
  const params = JSON.stringify({ student, classData: { grade: 'Grade 5', section: 'B' } });
  expect(await screen.findByText(`Route StudentProfile ${params}`)).toBeVisible();
});

it("loads a teacher's tabs whenever they are shown, and an administrator's once", async () => {
  await openClass({ classData, initialTab: 'Timetable' });
  expect(await screen.findByText(/ Schedule$/)).toBeVisible();
  expect(school.requestsTo(of('teacher', 'students'))).toHaveLength(0);
  for (const tab of ['Teachers', 'Students', 'Teachers']) await openTab(tab);
  await screen.findByText('Geometry');
  expect(screen.queryByText('U Zaw Lin Tun')).toBeNull();
  expect(school.requestsTo(of('teacher', 'teachers'))).toHaveLength(2);
  screen.unmount();

  await openAdminClass();
  await screen.findByText('Yoon Nadi Phyo');
  school.reply(of('admin', 'students'), 422, { success: false, message: 'Closed' });
  await pullToRefresh();
  expect(screen.getByText('Yoon Nadi Phyo')).toBeVisible();
  await openTab('Teachers');
  expect(await screen.findByText('U Zaw Lin Tun')).toBeVisible();
  expect(school.requestsTo(of('admin', 'teachers'))).toHaveLength(1);
  expect(alerts()).toEqual([]);
});

it('marks both students where an administrator is told of two leaders', async () => {
  const students = [
    { id: 5, name: 'Aye', attendance_percentage: 90 },
    { id: 7, name: 'Bo', is_class_leader: '1' },
    { name: 'Chit', is_class_leader: '0' },
    { name: 'Chit' },
  ];
  giveData(of('admin', 'students'), { students, class_leader_id: '5' });
  await openAdminClass();
  await screen.findByText('90%');
  expect(screen.getAllByLabelText('Class Leader')).toHaveLength(2);
});

describe('rankings', () => {
  const openRankings = async () => {
    await openClass();
    await openTab('Rankings');
  };

  it('names the chosen exam at once, and never shows the results of another one', async () => {
    await openRankings();
    await screen.findByText('277.5/300');
    const answer = school.hold(of('teacher', 'rankings'));
    press(/First monthly test/);
    press(/Mid-term exams/);
    await screen.findByText('Mid-term exams');
    expect(screen.queryByText('277.5/300')).toBeNull();
    press(/Mid-term exams/);
    await act(async () => press(/First monthly test/));
    await act(async () => answer());
    expect(await screen.findByText('277.5/300')).toBeVisible();
    expect(school.requestsTo(of('teacher', 'rankings')).map(({ query }) => query.exam_id)).toEqual(['1', '3', '1']);
  });

  it.each([
    ['exams', 'No rankings available', 404],
    ['exams', LOST, 422],
    ['rankings', LOST, 422],
  ])('without %s it says: %s', async (what, text, status) => {
    school.reply(of('teacher', what), status, { success: false });
    await openRankings();
    expect(await screen.findByText(text)).toBeVisible();
    expect(screen.queryByText('First monthly test') !== null).toBe(what === 'rankings');
  });

  it('gives administrators no rankings where there are none', async () => {
    school.reply(of('admin', 'rankings'), 404, { success: false });
    await openAdminClass();
    await openTab('Rankings');
    expect(await screen.findByText('No rankings available')).toBeVisible();
  });
});

it.each([{}, { classData: 'Grade 5' }, { classData: [] }])(
  'lists the classes where none is named: %j',
  async (params) => {
    await openClass(params);
    expect(await screen.findByText('Grade 5 B')).toBeVisible();
  },
);
