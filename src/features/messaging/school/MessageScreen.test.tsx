import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { act, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { press, renderScreen } from '@tests/screen';
import { noteChange } from '@/core/http/freshness';
import { i18n } from '@/i18n/i18n';
import { messageNotificationService } from '../messageNotificationService';
import { AdminMessageScreen, MessageScreen, StaffMessageScreen, StaffMessageTab } from './MessageScreen';

const classes = [
  { class_id: 4, name: 'Year 10 B', student_count: 2, is_class_teacher: true, unread_count: 2 },
  { class_id: '5', name: 'Nursery', student_count: 1, is_class_teacher: false },
];
const reply = (role: string, data: object) => school.answer(`GET /${role}/chat/classes`, data);

it.each`
  as           | Screen                | face    | account       | route
  ${'teacher'} | ${MessageScreen}      | ${'10'} | ${'Settings'} | ${'TeacherMessageStudentList'}
  ${'admin'}   | ${AdminMessageScreen} | ${'1'}  | ${'Profile'}  | ${'AdminMessageStudentList'}
  ${'staff'}   | ${StaffMessageScreen} | ${'10'} | ${'Settings'} | ${'StaffMessageStudentList'}
  ${'staff'}   | ${StaffMessageTab}    | ${'10'} | ${undefined}  | ${'StaffMessageStudentList'}
`('lists the classes of a $as under a bar with "$account"', async ({ as, Screen, face, account, route }) => {
  reply(as, { classes });
  await renderScreen(Screen, undefined, { as });
  for (const text of ['Year 10 B', face, 'C', '2 Students', 'Class Teacher', '2 unread messages']) {
    expect(await screen.findByText(text)).toBeVisible();
  }
  expect(screen.queryByRole('button', { name: /^(Settings|Profile)$/ })?.props.accessibilityLabel).toBe(account);
  expect(messageNotificationService.getTotalUnreadCount()).toBe(2);
  press(/Year 10 B/);
  await screen.findByText(`Route ${route} {"classId":4,"className":"Year 10 B"}`);
});

let navigation: NavigationProp<ParamListBase>;
function Observed() {
  navigation = useNavigation<NavigationProp<ParamListBase>>();
  return <AdminMessageScreen />;
}

it('knows what has been read when an administrator comes back', async () => {
  watchAppState();
  reply('admin', { classes });
  await renderScreen(Observed, undefined, { as: 'admin' });
  await screen.findByText('2 unread messages');
  press(/Year 10 B/);
  await screen.findByText(/^Route AdminMessageStudentList/);
  reply('admin', { classes: [{ ...classes[0], unread_count: 0 }] });
  // Who reads a conversation tells the school so.
  noteChange();
  await act(async () => navigation.goBack());
  await waitFor(() => expect(screen.queryByText('2 unread messages')).toBeNull());
  expect(screen.getByText('Year 10 B')).toBeVisible();
});

it.each`
  as           | Screen                | loads | badge
  ${'teacher'} | ${MessageScreen}      | ${2}  | ${'Class Teacher'}
  ${'admin'}   | ${AdminMessageScreen} | ${1}  | ${'အတန်းပိုင် ဆရာ/မ'}
  ${'staff'}   | ${StaffMessageScreen} | ${2}  | ${'အတန်းပိုင် ဆရာ/မ'}
`('asks $loads times when a $as changes the language', async ({ as, Screen, loads, badge }) => {
  reply(as, { classes });
  await renderScreen(Screen, undefined, { as });
  await screen.findByText('Year 10 B');
  await act(() => i18n.changeLanguage('mm'));
  expect(await screen.findByText('မက်ဆေ့ချ်များ')).toBeVisible();
  await waitFor(() => expect(school.requestsTo(`GET /${as}/chat/classes`)).toHaveLength(loads));
  expect(screen.getByText(badge)).toBeVisible();
  await act(() => i18n.changeLanguage('en'));
});

it.each`
  as           | Screen                | status | body                                     | told                                           | shown
  ${'teacher'} | ${MessageScreen}      | ${200} | ${{ success: false, data: { classes } }} | ${'Failed to load classes'}                    | ${'Failed to load classes'}
  ${'teacher'} | ${MessageScreen}      | ${422} | ${{ message: 'Closed' }}                 | ${'Closed'}                                    | ${'Closed'}
  ${'teacher'} | ${MessageScreen}      | ${404} | ${{}}                                    | ${'Failed to load classes. Please try again.'} | ${'Failed to load classes'}
  ${'teacher'} | ${MessageScreen}      | ${200} | ${{ success: false }}                    | ${'Failed to load classes'}                    | ${'Failed to load classes'}
  ${'admin'}   | ${AdminMessageScreen} | ${200} | ${{ success: false, data: { classes } }} | ${'Could not load chat classes.'}              | ${'Could not load chat classes.'}
  ${'admin'}   | ${AdminMessageScreen} | ${404} | ${{}}                                    | ${undefined}                                   | ${'No classes available'}
`('shows "$shown" to a $as for $status $body', async ({ as, Screen, status, body, told, shown }) => {
  school.reply(`GET /${as}/chat/classes`, status, body);
  await renderScreen(Screen, undefined, { as });
  expect(await screen.findByText(shown)).toBeVisible();
  expect(alerts()).toEqual(told ? [['Error', told]] : []);
});
