import { act, fireEvent, screen } from '@testing-library/react-native';
import { watchAppState } from '@tests/appState';
import { setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { Pressable } from 'react-native';
import { useStudentContext } from '@/core/account/StudentContext';
import { i18n } from '@/i18n/i18n';
import { TimetableScreen } from './TimetableScreen';

const routeOf = (child: number) => `GET /guardian/students/${child}/timetable`;
const giveWeek = (schedule: unknown) => school.answer(routeOf(1035), { schedule });
const openDay = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

// A Wednesday.
beforeEach(() => setToday(new Date('2027-03-10T08:10')));
afterEach(async () => {
  jest.useRealTimers();
  await i18n.changeLanguage('en');
});

const lesson = {
  period: 1,
  start_time: '08:00',
  end_time: '08:45',
  room: 7,
  room_mm: '၇',
  subjects: [{ subject: 'Art', subject_mm: 'ပန်းချီ', teacher: 'Daw Hla' }],
};

it('shows what is different from the usual week, in the language that is chosen', async () => {
  const brk = { type: 'break', start_time: '9', name: 'Rest', name_mm: ' ', note: ' ' };
  giveWeek({
    Wednesday: [
      { ...lesson, substitute_teacher: 'U Ba', substitute_teacher_mm: 'ဦးဘ', original_time: '10:00' },
      { ...lesson, swapped_with: ' Music ', substitute_teacher: ' ' },
      brk,
      { ...brk, type: 'Break' },
    ],
    Friday: { 3: lesson, 5: null },
  });
  await renderScreen(TimetableScreen, undefined, { as: 'guardian' });
  expect(await screen.findByText('Substitute: U Ba • Original time: 10:00')).toBeVisible();
  for (const text of ['3 classes', 'Swapped with Music', 'Rest', '9 -  • -- mins', 'No subjects listed']) {
    expect(screen.getByText(text)).toBeVisible();
  }
  expect(screen.getAllByText('Room 7 • 08:00 - 08:45')[0]).toBeVisible();
  await act(() => i18n.changeLanguage('mm'));
  for (const text of [/ဦးဘ • .+10:00/, 'Rest']) expect(screen.getByText(text)).toBeVisible();
  expect(screen.getAllByText('ပန်းချီ')[0]).toBeVisible();
  await act(() => i18n.changeLanguage('en'));
  expect(school.requestsTo(routeOf(1035))).toHaveLength(1);

  openDay('Fri');
  for (const text of ['Friday', '1 classes']) expect(screen.getByText(text)).toBeVisible();
  openDay('Sun');
  expect(screen.getByText('0 classes')).toBeVisible();
  giveWeek(undefined);
  await pullToRefresh();
  expect(screen.getByText('Sunday')).toBeVisible();
  openDay('Fri');
  expect(screen.getByText('1 classes')).toBeVisible();
});

function ScreenWithChildren() {
  const { students, setSelectedStudent } = useStudentContext();
  return (
    <>
      <TimetableScreen />
      {students.map((child) => (
        <Pressable key={child.id} role="button" aria-label={`${child.id}`} onPress={() => setSelectedStudent(child)} />
      ))}
    </>
  );
}

it("never shows one child's lessons for another", async () => {
  giveWeek({ Wednesday: [lesson] });
  school.reply(routeOf(1003), 422, { success: false, message: 'Closed' });
  await renderScreen(ScreenWithChildren, undefined, { as: 'guardian' });
  expect(await screen.findByText('Daw Hla')).toBeVisible();
  press('1003');
  expect((await screen.findAllByText('Could not load the data.'))[0]).toBeVisible();
  expect(screen.getByText('Su Myat Oo')).toBeVisible();
  for (const text of ['Daw Hla', 'No classes scheduled', '0 classes']) expect(screen.queryByText(text)).toBeNull();
});

it('asks for the children again when a pull finds none', async () => {
  school.reply('GET /guardian/students', 422, {});
  await renderScreen(TimetableScreen, undefined, { as: 'guardian' });
  expect((await screen.findAllByText('Could not load the data.'))[0]).toBeVisible();
  school.restore('GET /guardian/students');
  await pullToRefresh();
  expect(await screen.findByText('7 classes')).toBeVisible();
});

it('tells a guardian whose children the school does not know yet what to do', async () => {
  school.answer('GET /guardian/students', []);
  await renderScreen(TimetableScreen, undefined, { as: 'guardian' });
  expect((await screen.findAllByText('No students. Please contact your school.'))[0]).toBeVisible();
});

it('opens on the new day in the morning', async () => {
  const enter = watchAppState();
  await renderScreen(TimetableScreen, undefined, { as: 'guardian' });
  expect(await screen.findByRole('heading', { name: 'Wednesday' })).toBeVisible();
  openDay('Fri');
  jest.setSystemTime(new Date('2027-03-11T08:10'));
  await enter('active');
  expect(await screen.findByRole('heading', { name: 'Thursday' })).toBeVisible();
});
