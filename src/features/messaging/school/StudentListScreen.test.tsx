import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { messageNotificationService } from '../messageNotificationService';
import { AdminStudentListScreen, StaffStudentListScreen, StudentListScreen } from './StudentListScreen';

const aung = {
  student_id: 1,
  name: 'Aung',
  roll_no: 12,
  group_id: 31,
  unread_count: 2,
  last_message: { content: '[Image]', sent_at: new Date().toISOString() },
  guardian: { name: 'Daw Hla', relationship: 'Mother' },
};
const abel = { ...aung, student_id: 2, name: 'Abel', roll_no: 'AB-3', group_id: null };
const may = {
  ...aung,
  student_id: 3,
  name: 'May',
  roll_no: 4,
  group_id: undefined,
  last_message: null,
  unread_count: 0,
};

const reply = (role: string, data: object) => school.answer(`GET /${role}/chat/classes/4/students`, data);
const chatsOf = (...students: object[]) => ({
  class_name: 'Year 10 B',
  chats: students.map((payload) => ({ payload })),
});

const open = async (Screen: typeof StudentListScreen | typeof AdminStudentListScreen, as: string) => {
  await renderScreen(Screen, { classId: '4' }, { as });
  await screen.findByText('Aung');
};

it('finds students by name and roll number', async () => {
  reply('teacher', chatsOf(aung, abel, may));
  await open(StudentListScreen, 'teacher');
  expect(screen.getAllByText('Guardian: Daw Hla • Mother')).toHaveLength(3);
  expect(screen.getByText('📷 Image')).toBeVisible();
  const found = (text: string) => {
    fireEvent.changeText(screen.getByPlaceholderText('Search by name or roll number...'), text);
    return ['Aung', 'Abel', 'May', /found$/].map((name) => screen.queryByText(name)?.props.children ?? '');
  };
  expect(found('ab')).toEqual(['', 'Abel', '', '1 student found']);
  expect(found('1')).toEqual(['Aung', '', '', '1 student found']);
  expect(found('  ')).toEqual(['Aung', 'Abel', 'May', '3 students found']);
  expect(found('zz')).toEqual(['', '', '', '0 students found']);
  expect(screen.getByText('Try a different search term')).toBeVisible();
  press('Clear Filter');
  expect(screen.getByText('Aung')).toBeVisible();
});

it.each`
  as           | Screen                    | name      | params                                                                                                   | total
  ${'teacher'} | ${StudentListScreen}      | ${'Aung'} | ${'{"groupId":31,"studentId":1,"studentName":"Aung","guardianName":"Daw Hla"}'}                          | ${5}
  ${'teacher'} | ${StudentListScreen}      | ${'May'}  | ${'{"groupId":"32","studentId":3,"studentName":"May","guardianName":"Daw Hla"}'}                         | ${5}
  ${'admin'}   | ${AdminStudentListScreen} | ${'Aung'} | ${'{"groupId":31,"studentId":1,"studentName":"Aung","guardianName":"Daw Hla","initialUnreadCount":2}'}   | ${3}
  ${'admin'}   | ${AdminStudentListScreen} | ${'Abel'} | ${'{"groupId":"32","studentId":2,"studentName":"Abel","guardianName":"Daw Hla","initialUnreadCount":0}'} | ${5}
  ${'staff'}   | ${StaffStudentListScreen} | ${'May'}  | ${'{"groupId":"32","studentId":3,"studentName":"May","guardianName":"Daw Hla","initialUnreadCount":0}'}  | ${5}
`('opens the conversation about $name for a $as', async ({ as, Screen, name, params, total }) => {
  reply(as, chatsOf(aung, abel, may));
  school.answer(`POST /${as}/chat/groups`, { group_id: '32' });
  await open(Screen, as);
  messageNotificationService.updateTotalUnreadCount(5);
  press(new RegExp(name));
  expect(await screen.findByText(/^Route \w+ChatDetail/)).toHaveTextContent(
    `Route ${as[0].toUpperCase()}${as.slice(1)}ChatDetail ${params}`,
  );
  expect(messageNotificationService.getTotalUnreadCount()).toBe(total);
});

it.each`
  as           | Screen                    | answer                               | told
  ${'teacher'} | ${StudentListScreen}      | ${{ success: false, message: 'No' }} | ${'No'}
  ${'teacher'} | ${StudentListScreen}      | ${{ success: true, data: {} }}       | ${'Failed to create group'}
  ${'admin'}   | ${AdminStudentListScreen} | ${{ success: false, message: 'No' }} | ${'No'}
  ${'admin'}   | ${AdminStudentListScreen} | ${{ success: true }}                 | ${'Failed to create conversation'}
`('tells a $as "$told" when no group comes', async ({ as, Screen, answer, told }) => {
  reply(as, chatsOf(aung, abel));
  school.reply(`POST /${as}/chat/groups`, 200, answer);
  await open(Screen, as);
  press(/Abel/);
  await waitFor(() => expect(alerts()).toEqual([['Error', told]]));
  expect(screen.getByText('NEW')).toBeVisible();
});

it.each`
  as           | Screen                    | params            | data                    | shown
  ${'teacher'} | ${StudentListScreen}      | ${{ classId: 4 }} | ${{ class_name: 'X' }}  | ${'Failed to load students'}
  ${'admin'}   | ${AdminStudentListScreen} | ${{ classId: 4 }} | ${{ students: [aung] }} | ${'Aung'}
  ${'admin'}   | ${AdminStudentListScreen} | ${{ classId: 4 }} | ${undefined}            | ${'No students found'}
  ${'teacher'} | ${StudentListScreen}      | ${undefined}      | ${undefined}            | ${'No students found'}
`('shows a $as "$shown" for $data', async ({ as, Screen, params, data, shown }) => {
  reply(as, data);
  await renderScreen(Screen, params, { as });
  expect(await screen.findByText(shown)).toBeVisible();
});

it('opens the conversation that the family has begun meanwhile', async () => {
  reply('teacher', chatsOf(aung, abel));
  school.reply('POST /teacher/chat/groups', 409, { success: false, message: 'It exists' });
  await open(StudentListScreen, 'teacher');
  reply('teacher', chatsOf(aung, { ...abel, group_id: 40 }));
  press(/Abel/);
  expect(await screen.findByText(/^Route TeacherChatDetail/)).toHaveTextContent(/"groupId":40/);
  expect(alerts()).toEqual([]);
});

it('shows no more as unread what a teacher has read', async () => {
  reply('teacher', chatsOf(aung, may));
  await open(StudentListScreen, 'teacher');
  expect(screen.getByText('2 unread messages')).toBeVisible();
  act(() => messageNotificationService.decrementUnreadCount(2, 31));
  expect(screen.queryByText('2 unread messages')).toBeNull();
});
