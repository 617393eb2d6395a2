import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { pause } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { draftStore, type FoundDraft } from '@/core/session/draftStore';
import { hasDraft, useDraft } from '@/core/session/useDraft';
import { typedGradesKey } from '../grading/useTypedGrades';
import { AdminExamsScreen, ExamsTestsScreen } from './ExamsTestsScreen';

type TeacherProps = Parameters<typeof ExamsTestsScreen>[0];

const EXAMS = 'GET /teacher/exams';
const exam = (id: number | string, more?: object) => ({
  id,
  class_id: 3,
  status: 'completed',
  title: `Exam ${id}`,
  ...more,
});
const answer = (route: string, data: unknown) => school.answer(route, data);
const answerExams = (...exams: unknown[]) => answer(EXAMS, { exams });
const answerSubjects = (id: number, ...subjects: object[]) =>
  answer(`GET /teacher/exams/${id}`, { class: { id: 30 }, subjects });

const open = (params?: object) => renderScreen(ExamsTestsScreen, params, { as: 'teacher' });
const openExam = async (name: RegExp) => fireEvent.press(await screen.findByRole('button', { name }));

it('lists exams by where they stand, in words that the app may not know', async () => {
  answerExams(
    exam(1, {
      title: 'Algebra',
      class: 'Grade 5 B',
      subject_count: 2,
      start_date: '2026-03-05',
      end_date: '2026-03-05',
    }),
    null,
    exam(1, { title: 'Algebra', class_id: 4, type: 'Oral.Test', start_date: '2026-03-05', end_date: '2026-03-09' }),
    exam(2, { status: 'moved' }),
  );
  await open({ initialTab: 'completed' });
  for (const text of ['Grade 5 B • 2 Subjects', 'Mar 5, 2026', 'Mar 5, 2026 to Mar 9, 2026', 'Oral.Test']) {
    expect(await screen.findByText(text)).toBeVisible();
  }
  fireEvent.press(screen.getByRole('tab', { name: 'Ongoing' }));
  expect(screen.getByText('No exams available')).toBeVisible();
  expect(screen.queryByText('Exam 2')).toBeNull();
});

it.each([
  ['teacher', ExamsTestsScreen],
  ['admin', AdminExamsScreen],
])('never takes a failed load for an empty list (%s)', async (role, Screen) => {
  const route = `GET /${role}/exams`;
  school.answer(route, {});
  await renderScreen(Screen, undefined, { as: role });
  expect(await screen.findByText('Failed to load exams')).toBeVisible();
  answer(route, { exams: [exam(1, { status: 'upcoming' })] });
  press('Retry');
  await screen.findByText('Exam 1');

  school.reply(route, 422, {});
  await pullToRefresh();
  await waitFor(() => expect(alerts()).toEqual([['Error', 'Failed to load exams']]));
  expect(screen.getByText('Exam 1')).toBeVisible();
});

it('shows only the subjects of the exam that is open, and leads to their marks', async () => {
  answerExams(exam(1), exam(2, { class: 'Grade 5 B' }));
  answerSubjects(1, { id: 1, name: 'Late' });
  const mathematics = { id: 5, name: 'Mathematics', marks: '50', is_your_subject: true, examiner: { name: 'U Ba' } };
  answerSubjects(2, mathematics, { id: 6, name: 'Geometry', is_your_subject: '1' });
  const answerLate = school.hold('GET /teacher/exams/1');
  await open({ initialTab: 'completed' });
  await openExam(/Exam 1/);
  await waitFor(() => expect(school.requestsTo('GET /teacher/exams/1')).toHaveLength(1));
  press('Close');
  await openExam(/Exam 2/);
  for (const text of ['50.00 Marks', 'U Ba']) expect(await screen.findByText(text)).toBeVisible();
  expect(screen.getAllByText('Pending')).toHaveLength(2);
  answerLate();
  await pause();
  expect(screen.queryByText('Late')).toBeNull();

  press('Enter Grades: Mathematics');
  const route = 'Route GradeEntry {"examId":2,"classId":30,"subjectId":5,"returnToModal":true}';
  expect(await screen.findByText(route)).toBeVisible();
});

it('says in the sheet that loading failed, and tries again', async () => {
  answerExams(exam(1, { class_id: undefined }));
  school.reply('GET /teacher/exams/1', 422, {});
  await open({ initialTab: 'completed' });
  await openExam(/Exam 1/);
  expect(await screen.findByText('Failed to load exams')).toBeVisible();
  answerSubjects(1, { id: 1, name: 'Science' });
  press('Retry');
  expect(await screen.findByText('Science')).toBeVisible();
  expect(school.requestsTo('GET /teacher/exams/1')[0]?.query).toEqual({ class_id: '' });
});

it.each([
  [true, 'Route ExamResults {"examId":1,"classId":3,"subjectId":1}'],
  [false, null],
])('opens the detailed results of an own subject (%s) only', async (isOwn, route) => {
  answerExams(exam(1, { status: 'results' }));
  answer('GET /teacher/exams/1/results', { subjects: [{ id: 1, name: 'Art', is_your_subject: isOwn, marks: 0 }] });
  await signInAs('teacher');
  const { result: typed } = renderHook(() => useDraft<object | null>(typedGradesKey(1, 3), null));
  act(() => typed.current[1]({ 1: { 7: { marks: '85' } } }));
  await renderScreen(ExamsTestsScreen, { initialTab: 'results' });
  await openExam(/Exam 1/);
  for (const text of ['0 Marks', '0%']) expect(await screen.findByText(text)).toBeVisible();
  expect(typed.current[0]).toBeNull();
  expect(alerts()).toEqual([['Exam 1', expect.stringMatching(/did not reach the school/)]]);
  press('View Detailed Results');
  await pause();
  if (route) expect(await screen.findByText(route)).toBeVisible();
  else expect(screen.getByRole('button', { name: 'View Detailed Results' })).toBeDisabled();
});

it('tells whoever has just started the app, too, that marks did not reach the school', async () => {
  answerExams(exam(1, { status: 'results' }));
  answer('GET /teacher/exams/1/results', { subjects: [{ id: 1, name: 'Art' }] });
  const draft = { 1: { 7: { marks: '85' } } };
  let find = (_found: Record<string, FoundDraft>) => {};
  jest.spyOn(draftStore, 'readAll').mockReturnValueOnce(
    new Promise((resolve) => {
      find = resolve;
    }),
  );
  await open({ initialTab: 'results' });
  await openExam(/Exam 1/);
  await screen.findByText('Art');
  expect(alerts()).toEqual([]);
  find({ [typedGradesKey(1, 3)]: { draft, isIncomplete: false } });
  await waitFor(() => expect(alerts()).toEqual([['Exam 1', expect.stringMatching(/did not reach the school/)]]));
  expect(hasDraft(typedGradesKey(1, 3))).toBe(false);
});

it('lets administrators look on', async () => {
  await renderScreen(AdminExamsScreen, { examId: 3 }, { as: 'admin' });
  fireEvent.press(await screen.findByRole('tab', { name: 'Completed' }));
  await openExam(/Second monthly test/);
  expect(await screen.findByText('Mathematics')).toBeVisible();
  expect(screen.queryByText('Enter Grades')).toBeNull();
  press('Close');
  fireEvent.press(screen.getByRole('tab', { name: 'Results' }));
  await openExam(/First monthly test/);
  expect(await screen.findByText('Science')).toBeVisible();
  expect(screen.queryByText('View Detailed Results')).toBeNull();
  const paths = school.requests.map(({ path }) => path).filter((path) => path.includes('exams'));
  expect(paths).toEqual(['/admin/exams', '/admin/exams/4', '/admin/exams/1/results']);
});

let navigation: TeacherProps['navigation'];
function ObservedScreen(props: TeacherProps) {
  navigation = props.navigation;
  return <ExamsTestsScreen {...props} />;
}

describe('an exam that is asked for', () => {
  const openObserved = (params?: object) => renderScreen(ObservedScreen, params, { as: 'teacher' });
  const askFor = (params: object) => act(async () => navigation.setParams(params));
  const detailRequests = () =>
    school.requests.flatMap(({ path, query }) => (/exams\/\d/.test(path) ? `${path} ${query.class_id}` : []));

  it('opens for its class, once for each time', async () => {
    answerExams(exam(7), exam(7, { class_id: 4 }));
    answerSubjects(7, { id: 1, name: 'Science' });
    await openObserved({ initialTab: 'completed', examId: '7', classId: '4' });
    expect(await screen.findByText('Science')).toBeVisible();
    expect(screen.getByRole('tab', { name: 'Completed' })).toBeSelected();
    press('Close');
    await askFor({ initialTab: 'upcoming', examId: '7', classId: undefined });
    await waitFor(() => expect(detailRequests()).toEqual(['/teacher/exams/7 4', '/teacher/exams/7 3']));
    expect(school.requestsTo(EXAMS)).toHaveLength(1);
  });

  it('waits while another screen is open', async () => {
    answerExams(exam(7));
    answerSubjects(7, { id: 1, name: 'Science' });
    await openObserved({ examId: 7 });
    await act(async () => navigation.navigate('TeacherSubjects'));
    await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
    expect(detailRequests()).toEqual([]);
    await act(async () => navigation.goBack());
    expect(await screen.findByText('Science')).toBeVisible();
  });

  it('is looked for once more when the open list is older than the exam', async () => {
    answerExams(exam(7));
    await openObserved();
    await screen.findByText('No exams available');
    await askFor({ examId: 8, classId: 3 });
    await waitFor(() => expect(school.requestsTo(EXAMS)).toHaveLength(2));
    await pause();
    expect(school.requestsTo(EXAMS)).toHaveLength(2);

    answerExams(exam(7), exam(9));
    answerSubjects(9, { id: 1, name: 'Science' });
    await askFor({ examId: 9, classId: 3 });
    expect(await screen.findByText('Science')).toBeVisible();
    // The same exam of another class is another exam.
    expect(detailRequests()).toEqual(['/teacher/exams/9 3']);
  });
});
