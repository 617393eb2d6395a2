import { useNavigation } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { setToday } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import type { ComponentProps } from 'react';
import { ownedStore } from '@/core/session/ownedStore';
import { store } from '@/platform/store';
import { AcademicStudentReportScreen } from './AcademicStudentReportScreen';
import { AcademicSubjectLessonReportScreen } from './AcademicSubjectLessonReportScreen';

const DISCIPLINE = '/teacher/academic-report/students/7/discipline';
const PROGRESS = '/teacher/academic-report/subjects/9/students/7/lesson-progress';
const CATALOGUE = 'GET /teacher/academic-report/disciplines';
const PENDING = 'Pending Report (Local)';
const DOUBT = 'Could not confirm that this reached the school. Please try again. It will not be sent twice.';
const FOUND = 'Report submitted successfully.';
const NOTHING = 'No saved report for this month.';

const reply = (route: string, data: object) => school.answer(route, data);
const bodiesOf = (path: string) => school.requestsTo(`POST ${path}`).map(({ body }) => body);
const lastAlert = (text: string) => waitFor(() => expect(alerts().at(-1)?.[1]).toBe(text));

const openDiscipline = async (as = 'teacher', classId = 13) => {
  await renderScreen(AcademicStudentReportScreen, { studentId: 7, studentName: 'Aye', classId }, { as });
  await screen.findAllByText(/^(No saved report|Submitted History|Pending Report)/);
};
const saveDraft = async (...percentages: string[]) => {
  press('Open discipline form');
  await screen.findByText('Edit discipline');
  for (const [index, text] of percentages.entries()) {
    fireEvent.changeText(screen.getByLabelText(['Order', 'Respect'][index] ?? ''), text);
  }
  press('Save Report');
  await lastAlert('Report saved locally. Please submit to send.');
};
const reopen = async (as?: string, classId?: number) => {
  screen.unmount();
  await openDiscipline(as, classId);
};

let openNotifications: () => void;
let comeBack: () => void;

function ScreenWithWayOut(props: ComponentProps<typeof AcademicStudentReportScreen>) {
  const navigation = useNavigation();
  openNotifications = () => navigation.navigate('Notifications');
  comeBack = navigation.goBack;
  return <AcademicStudentReportScreen {...props} />;
}

beforeEach(() => {
  // In UTC it is still March.
  setToday(new Date(2026, 3, 1, 5));
  reply(CATALOGUE, {
    disciplines: [
      { id: 1, name: 'Order' },
      { id: 2, name: 'Respect' },
    ],
  });
});
afterEach(() => jest.useRealTimers());

it('keeps a draft on the phone for the teacher who wrote it, and sends it with its ids', async () => {
  await openDiscipline();
  press('Open discipline form');
  press('Open discipline form');
  await screen.findByText('Edit discipline');
  expect(school.requestsTo(CATALOGUE)).toHaveLength(2);
  fireEvent.changeText(screen.getByLabelText('Order'), '150');
  expect(screen.getByRole('button', { name: 'Save Report' })).toBeDisabled();
  press('Close');
  await saveDraft('150', '8a');

  await reopen('both');
  expect(screen.queryByText(PENDING)).toBeNull();
  await reopen('teacher');
  expect(await screen.findByText(PENDING)).toBeVisible();
  expect(screen.getByText('100%')).toBeVisible();

  school.reply(`POST ${DISCIPLINE}`, 200, { success: false, message: 'Closed' }, 1);
  press('Submit');
  await lastAlert('Error: Closed');
  school.reply(`POST ${DISCIPLINE}`, 422, { message: 'Too late' }, 1);
  press('Submit');
  await lastAlert('Too late');
  press('Submit');
  await lastAlert('Report received.');
  const rows = [
    { id: 1, name: 'Order', percentage: 100 },
    { id: 2, name: 'Respect', percentage: 8 },
  ];
  expect(bodiesOf(DISCIPLINE).at(-1)).toEqual({ class_id: 13, submit_date: '2026-04-01', rows });
  await waitFor(() => expect(!!screen.queryByText(PENDING)).toBe(false));
});

it('keeps what was entered for its class, month and draft, until that is saved or thrown away', async () => {
  const openForm = async (button: string) => {
    press(button);
    await screen.findByText('Edit discipline');
  };
  const order = () => screen.getByLabelText('Order');
  const enterAndLeave = async (percentage: string) => {
    fireEvent.changeText(order(), percentage);
    fireEvent(order(), 'requestClose');
    await reopen();
  };
  const expectForm = async (button: string, percentage: string) => {
    await openForm(button);
    expect(order().props.value).toBe(percentage);
  };
  await openDiscipline();
  await openForm('Open discipline form');
  await enterAndLeave('64');
  await reopen('teacher', 14);
  await expectForm('Open discipline form', '');
  await reopen();
  press('Previous Month');
  await expectForm('Open discipline form', '');
  press('Close');
  press('Next Month');
  await expectForm('Open discipline form', '64');
  press('Close');
  await expectForm('Open discipline form', '');
  press('Close');

  await saveDraft('50', '50');
  await expectForm('Edit', '50');
  await enterAndLeave('60');
  await expectForm('Open discipline form', '');
  press('Close');
  await expectForm('Edit', '60');
  press('Close');
  await expectForm('Edit', '50');
  await enterAndLeave('60');
  // Changes that are not saved come first.
  await expectForm('Submit', '60');
  fireEvent(order(), 'requestClose');
  await saveDraft('70', '70');
  await expectForm('Edit', '70');
});

it('names the student as the school does, whatever the route says', async () => {
  reply('GET /teacher/academic-report/classes/13/students', { students: [{ id: '7', name: 'Bo Bo' }] });
  await openDiscipline();
  expect(await screen.findByText('Bo Bo')).toBeVisible();
  expect(screen.queryByText('Aye')).toBeNull();
});

it('saves and submits for the month in which the button was pressed', async () => {
  jest.setSystemTime(new Date(2026, 3, 5, 12));
  await openDiscipline();
  await saveDraft('50', '50');
  press('Previous Month');
  await screen.findByText(NOTHING);
  await saveDraft('60', '60');
  const release = school.hold(`POST ${DISCIPLINE}`);
  press('Submit');
  press('Next Month');
  release();
  await lastAlert('Report received.');
  const rows = [{ percentage: 60 }, { percentage: 60 }];
  expect(bodiesOf(DISCIPLINE)).toMatchObject([{ submit_date: '2026-03-31', rows }]);

  const expectDrafts = async () => {
    expect(await screen.findByText(PENDING)).toBeVisible();
    press('Previous Month');
    await waitFor(() => expect(!!screen.queryByText(PENDING)).toBe(false));
  };
  await expectDrafts();
  await reopen();
  await expectDrafts();
  press('Next Month');
  press('Next Month');
  await saveDraft('70', '70');
  press('Submit');
  await waitFor(() => expect(bodiesOf(DISCIPLINE).at(-1)).toMatchObject({ submit_date: '2026-05-01' }));
});

it('sends a draft once, though its screen is opened anew meanwhile', async () => {
  await openDiscipline();
  await saveDraft('50', '50');
  const release = school.hold(`POST ${DISCIPLINE}`);
  press('Submit');
  await reopen();
  press('Submit');
  release();
  await lastAlert('Report received.\n\nAye');
  await waitFor(() => expect(!!screen.queryByText(PENDING)).toBe(false));
  expect(bodiesOf(DISCIPLINE)).toHaveLength(1);
});

it('sends nothing that another window has sent meanwhile', async () => {
  await openDiscipline();
  await saveDraft('50', '50');
  await ownedStore.write('academicStudentReport:pendingDrafts:7:13', {});
  press('Submit');
  await waitFor(() => expect(!!screen.queryByText(PENDING)).toBe(false));
  expect(bodiesOf(DISCIPLINE)).toEqual([]);
});

it('keeps a draft that was written while the one before it was on its way', async () => {
  await openDiscipline();
  await saveDraft('50', '50');
  const release = school.hold(`POST ${DISCIPLINE}`);
  press('Submit');
  await reopen();
  await saveDraft('60', '60');
  release();
  await lastAlert('Report received.\n\nAye');
  await reopen();
  expect(await screen.findByText(PENDING)).toBeVisible();
});

it('makes way for the screen to which a notification leads, and comes back with what was typed', async () => {
  await renderScreen(ScreenWithWayOut, { studentId: 7, classId: 13 }, { as: 'teacher' });
  await screen.findByText(NOTHING);
  press('Open discipline form');
  fireEvent.changeText(await screen.findByLabelText('Order'), '64');
  act(openNotifications);
  await waitFor(() => expect(screen.queryByDisplayValue('64')).not.toBeOnTheScreen());
  act(comeBack);
  expect(await screen.findByDisplayValue('64')).toBeVisible();
});

it('keeps the form open when the phone cannot keep the draft', async () => {
  await openDiscipline();
  const setItem = jest.spyOn(store, 'setItem').mockRejectedValue(new Error('The disk is full'));
  press('Open discipline form');
  await screen.findByText('Edit discipline');
  fireEvent.changeText(screen.getByLabelText('Order'), '5');
  fireEvent.changeText(screen.getByLabelText('Respect'), '5');
  press('Save Report');
  await lastAlert('Error: The disk is full');
  expect(alerts()).toHaveLength(1);
  expect(screen.getByText('Edit discipline')).toBeVisible();
  setItem.mockRestore();
});

it.each([
  { fault: 'its answer is lost', cut: 'lose', isDeadAfter: false, first: FOUND, second: '' },
  { fault: 'the line is dead after it', cut: 'lose', isDeadAfter: true, first: DOUBT, second: FOUND },
  { fault: 'it gets lost itself', cut: 'drop', isDeadAfter: false, first: DOUBT, second: 'Report received.' },
] as const)('files a report once when $fault, next to one that says the same', async (sending) => {
  const { cut, isDeadAfter, first, second } = sending;
  await openDiscipline();
  await saveDraft('5', '5');
  press('Submit');
  await lastAlert('Report received.');
  await saveDraft('5', '5');
  const release = school.hold(`POST ${DISCIPLINE}`);
  school[cut](`POST ${DISCIPLINE}`, 1);
  press('Submit');
  await waitFor(() => expect(bodiesOf(DISCIPLINE)).toHaveLength(2));
  if (isDeadAfter) school.drop(`GET ${DISCIPLINE}`);
  release();
  await lastAlert(first);
  if (second) {
    school.restore(`GET ${DISCIPLINE}`);
    await waitFor(() => expect(screen.getByRole('button', { name: 'Submit' })).toBeEnabled());
    press('Submit');
    await lastAlert(second);
  }
  await waitFor(() => expect(!!screen.queryByText(PENDING)).toBe(false));
  expect(await screen.findByText('Submitted History #2')).toBeVisible();
  expect(screen.queryByText('Submitted History #3')).toBeNull();
});

it('finds its report though the school writes the names in its own way', async () => {
  await openDiscipline();
  await saveDraft('5', '6');
  school.drop(`POST ${DISCIPLINE}`, 1);
  const release = school.hold(`POST ${DISCIPLINE}`);
  press('Submit');
  await waitFor(() => expect(bodiesOf(DISCIPLINE)).toHaveLength(1));
  const rows = ['Order &amp; calm', 'Respect'].map((name, index) => ({ name, percentage: 5 + index }));
  reply(`GET ${DISCIPLINE}`, { submissions: [{ submit_date: '2026-04-01', rows }] });
  release();
  await lastAlert(FOUND);
});

it('shows what was sent while the history cannot be loaded', async () => {
  await openDiscipline();
  await saveDraft('41', '42');
  school.reply(`GET ${DISCIPLINE}`, 422, {});
  press('Submit');
  await lastAlert('Report received.');
  expect(await screen.findByText('Submitted History #1')).toBeVisible();
  expect(screen.getByText('41%')).toBeVisible();
  press('Previous Month');
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  expect(screen.queryByText(NOTHING)).toBeNull();
});

it('reports the lessons that a student was taught', async () => {
  reply('GET /teacher/academic-report/subjects/9/lessons', {
    lessons: [
      { lesson_id: 101, title: 'Plants', number: 1 },
      { lesson_id: 102, title: 'Animals', number: 2 },
      { lesson_id: 103, number: 3 },
      { lesson_id: 104 },
    ],
  });
  const params = { studentId: 7, subjectId: 9, subjectName: 'Science' };
  await renderScreen(AcademicSubjectLessonReportScreen, params, { as: 'teacher' });
  await screen.findByText(NOTHING);
  press('Open lesson checklist');
  await screen.findByText('Edit lessons');
  press('Save');
  await lastAlert('Please mark at least one lesson as taught before saving.');
  expect(screen.getByText('Edit lessons')).toBeVisible();
  fireEvent.press(screen.getByRole('checkbox', { name: 'Plants' }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Lesson 3' }));
  expect(screen.getByRole('checkbox', { name: 'Lesson' })).not.toBeChecked();
  fireEvent.changeText(screen.getByLabelText('Comment'), ' Curious ');
  press('Save');
  expect(await screen.findByText(PENDING)).toBeVisible();
  await act(async () => press('Submit'));
  await lastAlert('Report received.');
  expect(bodiesOf(PROGRESS)).toEqual([
    { completed_date: '2026-04-01', total_lessons: 4, completed_lesson_numbers: [101, 103], comment: 'Curious' },
  ]);

  // The school writes the comment in its own way.
  press('Open lesson checklist');
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Plants' }));
  fireEvent.changeText(screen.getByLabelText('Comment'), "Can't wait");
  press('Save');
  school.drop(`POST ${PROGRESS}`, 1);
  const release = school.hold(`POST ${PROGRESS}`);
  fireEvent.press(await screen.findByRole('button', { name: 'Submit' }));
  await waitFor(() => expect(bodiesOf(PROGRESS)).toHaveLength(2));
  const filed = { submit_date: '2026-04-01', total_lessons: 4, completed_lesson_numbers: [101] };
  reply(`GET ${PROGRESS}`, { submissions: [{ ...filed, comment: 'Can&#039;t wait' }] });
  release();
  await lastAlert(FOUND);
});
