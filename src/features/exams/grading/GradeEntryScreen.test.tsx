import { subjectIdOf } from '@school/people';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { pause } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { logout } from '@/core/account/session';
import { NoAnswer } from '@/core/http/apiErrors';
import { examService } from '../examService';
import { GradeEntryScreen } from './GradeEntryScreen';

const STUDENTS = 'GET /teacher/exams/7/students';
const GRADES = 'POST /teacher/exams/7/grades';
const COMPLETE = 'POST /teacher/exams/7/complete';

const params = { examId: 7, classId: 3, subjectId: 1, returnToModal: true };
const art = { id: 1, name: 'Art', marks: '100.00', is_your_subject: true };
const answerSubjects = (...subjects: object[]) => school.answer('GET /teacher/exams/7', { subjects, class: { id: 3 } });
const students = [
  { id: 1, name: 'Thiri', current_score: null },
  { id: 2, name: 'Zaw', current_score: '72.50', current_remark: 'Neat', graded_by: 'admin' },
  { id: '3', name: 'Nilar', current_score: 64.25, can_grade: false, grading_disabled_reason: 'Absent' },
  { id: 4, name: 'Hla' },
];
const answer = (...changes: object[]) =>
  school.answer(STUDENTS, { students: students.map((student, index) => ({ ...student, ...changes[index] })) });

const field = (name: string) => screen.getByLabelText(`${name}: Marks`);
const type = (name: string, text: string) => fireEvent.changeText(field(name), text);
const marks = () => students.map(({ name }) => field(name).props.value);

const open = async (more?: object, as = 'teacher') => {
  await renderScreen(GradeEntryScreen, { ...params, ...more }, { as });
  await screen.findByLabelText('Thiri: Marks');
};
const leave = async () => {
  screen.unmount();
  // What is written when the screen goes is on its way.
  await act(async () => {});
};
const writeRemark = (name: string, remark: string) => {
  press(`${name}: Remark`);
  fireEvent.changeText(screen.getByLabelText('Exam Remark'), remark);
  press('Save Remark');
};
const submit = async (button = 'Save') => {
  press('Save Grades');
  await act(async () => pressInAlert(button));
};

beforeEach(() => {
  school.answer('GET /teacher/exams', { exams: [{ id: 7, class_id: 3, title: 'Mid-term', class: 'Grade 5 B' }] });
  answerSubjects({ ...art, id: 2, name: 'Music', is_your_subject: false }, art);
  answer();
});

it('sends the marks of the class, and leads back to its exam', async () => {
  await open();
  expect(marks()).toEqual(['', '73', '64', '']);
  type('Thiri', '100');
  type('Thiri', '101');
  expect(field('Thiri').props.value).toBe('100');
  type('Thiri', '8.5');
  type('Nilar', '99');
  // Changes nothing, and so costs no decimals.
  type('Zaw', '73.');
  writeRemark('Hla', 'Ill');
  expect(screen.getByLabelText('Average: 74.0%')).toBeVisible();
  for (const figure of ['Graded: 2', 'Not sent: 2']) expect(screen.getByLabelText(figure)).toBeVisible();

  school.reply(GRADES, 200, { success: true });
  await submit();
  // A remark never goes out without marks.
  await waitFor(() => expect(alerts().at(-1)?.[1]).toMatch(/^Grades submitted successfully\n\nRemarks .*:\nHla$/));
  // What nobody has touched could undo a correction.
  const grades = [{ student_id: 1, score: 85, remark: '' }];
  const sent = school.requestsTo(GRADES).map(({ body, query }) => ({ body, query }));
  expect(sent).toEqual([{ body: { class_id: 3, grades }, query: {} }]);
  for (const figure of ['Graded: 3', 'Not sent: 1']) expect(screen.getByLabelText(figure)).toBeVisible();

  act(() => pressInAlert('OK'));
  expect(await screen.findByText('Route ExamsTests {"examId":7,"classId":3}')).toBeVisible();

  // Only what was never sent comes back, whatever the school has by now.
  await leave();
  answer({ current_score: null });
  await open();
  expect(marks()).toEqual(['', '73', '64', '']);
  press('Hla: Remark');
  expect(screen.getByLabelText('Exam Remark').props.value).toBe('Ill');
});

it('tells students of one name apart by the roll numbers of their class', async () => {
  const ROSTER = 'GET /teacher/classes/3/students';
  school.reply(ROSTER, 500, {});
  answer({}, {}, {}, { name: 'Thiri' });
  await renderScreen(GradeEntryScreen, params, { as: 'teacher' });
  expect(await screen.findAllByLabelText('Thiri: Marks')).toHaveLength(2);
  await waitFor(() => expect(school.requestsTo(ROSTER)).toHaveLength(1));
  // Nobody must take a place in the list for a number.
  expect(screen.queryByText('004')).toBeNull();

  school.answer(ROSTER, { students: [1, 2, 3, 4].map((id) => ({ id: String(id), roll_no: id + 4 })) });
  await pullToRefresh();
  for (const roll of ['5', '6', '7', '8']) expect(await screen.findByText(roll)).toBeVisible();
});

it('brings back what was typed and not sent, for this sheet and this teacher only', async () => {
  await open();
  type('Thiri', '85');
  type('Zaw', '');
  type('Hla', '40');
  await leave();

  answerSubjects(art, { ...art, id: 2 });
  await open({ subjectId: 2 });
  expect(marks()).toEqual(['', '73', '64', '']);
  await leave();
  await logout();
  await open({}, 'both');
  expect(marks()).toEqual(['', '73', '64', '']);
  await leave();
  await logout();

  answer({}, {}, {}, { current_score: 55, graded_by: 'admin' });
  // A push message has texts for ids.
  await open({ examId: '7', classId: '3', subjectId: '1' });
  await waitFor(() => expect(marks()).toEqual(['85', '73', '64', '55']));
});

it('keeps the marks when the school does not take them, and when the class is loaded again', async () => {
  await open();
  type('Thiri', '85');
  type('Zaw', '');
  school.reply(GRADES, 200, { success: false });
  await submit();
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', 'Failed to save grades. Please try again.']));
  expect(school.requestsTo(COMPLETE)).toEqual([]);
  expect(marks()).toEqual(['85', '', '64', '']);

  await pullToRefresh();
  expect(marks()).toEqual(['85', '73', '64', '']);
  school.reply(STUDENTS, 422, {});
  await pullToRefresh();
  expect(await screen.findByText('Failed to load students')).toBeVisible();
  answer();
  press('Retry');
  await screen.findByLabelText('Thiri: Marks');
  expect(marks()).toEqual(['85', '73', '64', '']);
});

it('brings back marks that were changed after their answer got lost', async () => {
  await open();
  type('Thiri', '70');
  type('Hla', '40');
  school.reply(GRADES, 422, {});
  await submit('Confirm');
  await waitFor(() => expect(alerts()).toHaveLength(2));
  type('Thiri', '75');
  await leave();

  // The school had taken them all the same, and Hla's were corrected since: the teacher is told, once.
  answer({ current_score: '70.00' }, {}, {}, { current_score: 45 });
  await open();
  await waitFor(() => expect(marks()).toEqual(['75', '73', '64', '45']));
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Grade Entry', expect.stringMatching(/ stay:\nHla$/)]));
  await leave();
  await open();
  await pause();
  expect(alerts()).toHaveLength(3);

  // Nobody is to believe that a student has marks where the row was closed without any.
  type('Thiri', '80');
  await leave();
  answer({ can_grade: false });
  await open();
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Grade Entry', expect.stringMatching(/ count:\nThiri$/)]));
});

it.each([
  ['Save', { marked: false }, 0, ''],
  ['Save', { marked: true }, 1, ''],
  ['Save and finish exam', { marked: false }, 1, '\n\nEnglish is pending'],
])('finishes the exam once all have marks, or on request: %s, %j', async (button, { marked }, times, reason) => {
  school.reply(GRADES, 200, { success: true });
  school.reply(COMPLETE, 422, { success: false, message: 'English is pending' });
  await open();
  type('Thiri', '85');
  press('Save Grades');
  expect(alerts().at(-1)).toEqual(['Save Grades', expect.stringMatching(/^Students without marks: 1\./)]);
  // By a colleague.
  if (marked) answer({}, {}, {}, { current_score: 55 });
  await act(async () => pressInAlert(button));
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', `Grades submitted successfully${reason}`]));
  await pause();
  expect(school.requestsTo(COMPLETE).map(({ body }) => body)).toEqual(Array(times).fill(undefined));
});

it('says that nobody knows whether the exam is finished', async () => {
  school.reply(GRADES, 200, { success: true });
  // An answer that says nothing.
  school.reply(COMPLETE, 200, {});
  await open();
  type('Thiri', '85');
  await submit('Save and finish exam');
  const doubt = 'Could not confirm that the exam is finished. Please save the grades again later.';
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', `Grades submitted successfully\n\n${doubt}`]));

  // Nor would anybody else know why no results come.
  jest.spyOn(examService, 'completeExam').mockRejectedValueOnce(new NoAnswer());
  answer({ current_score: 85 }, {}, {}, { current_score: 55 });
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[1]).toBe('Grades submitted successfully'));
  act(() => pressInAlert('OK'));
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Mid-term', doubt]));
});

it.each([
  [0, 1],
  [1, 0],
  [2, 1],
])('keeps an exam open that would end for a class with some marks: %i of 2', async (given, times) => {
  const exams = [3, 4].map((class_id) => ({ id: 7, class_id, class: `Grade ${class_id}` }));
  school.answer('GET /teacher/exams', { exams });
  school.reply(GRADES, 200, { success: true });
  school.reply(COMPLETE, 200, { success: true });
  answer({ current_score: 85 }, {}, {}, { current_score: 55 });
  const { getExamStudents } = examService;
  jest.spyOn(examService, 'getExamStudents').mockImplementation(async (sheet) => {
    const rows = await getExamStudents(sheet);
    if (sheet.classId === params.classId) return rows;
    return rows.slice(0, 2).map((row, index) => ({ ...row, current_score: index < given ? 50 : undefined }));
  });
  await open();
  await submit('Confirm');
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  act(() => pressInAlert('OK'));
  // Else nobody would know why no results come.
  const reason = ['Grade Entry', expect.stringMatching(/^Grade 4, Art\nStudents without marks: 1\./)];
  if (times === 0) await waitFor(() => expect(alerts().at(-1)).toEqual(reason));
  else await waitFor(() => expect(school.requestsTo(COMPLETE)).toHaveLength(times));
  expect(school.requestsTo(COMPLETE)).toHaveLength(times);
  jest.restoreAllMocks();
});

it('cannot remove marks that the school has, and says so', async () => {
  school.reply(GRADES, 200, { success: true });
  await open();
  type('Thiri', '85');
  type('Zaw', '');
  await submit();
  const text = /\n\nOnly the office can remove marks.*:\nZaw$/;
  await waitFor(() => expect(alerts().at(-1)?.[1]).toMatch(text));
  expect(marks()).toEqual(['85', '73', '64', '']);
  await leave();

  // Nor the only ones of the class.
  answer({}, {}, { current_score: null });
  await open();
  type('Zaw', '');
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[1]).toMatch(text));
  expect(marks()).toEqual(['', '73', '', '']);
});

it('shows what the school makes of marks that arrive after the teacher has left', async () => {
  await open();
  type('Thiri', '70');
  school.reply(GRADES, 200, { success: true });
  const answerLate = school.hold(GRADES);
  await submit();
  await waitFor(() => expect(school.requestsTo(GRADES)).toHaveLength(1));
  await leave();
  await open();
  expect(marks()).toEqual(['70', '73', '64', '']);
  expect(screen.getByRole('button', { name: 'Save Grades' })).toBeDisabled();
  answer({ current_score: 71 });
  answerLate();
  await waitFor(() => expect(marks()).toEqual(['71', '73', '64', '']));
});

it('lets nobody correct marks that an earlier visit is about to send, and names their class', async () => {
  school.reply(GRADES, 200, { success: true });
  await open();
  type('Thiri', '70');
  const answerLate = school.hold(STUDENTS);
  await submit();
  await leave();
  school.restore(STUDENTS);
  answer();
  await open();
  expect(screen.getByRole('button', { name: 'Save Grades' })).toBeDisabled();
  answer({ current_score: 70 });
  answerLate();
  const text = 'Grades submitted successfully\n\nGrade 5 B, Art';
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', text]));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Save Grades' })).toBeEnabled());
  expect(marks()).toEqual(['70', '73', '64', '']);
});

it('keeps what is typed when the students that an earlier visit has asked for arrive', async () => {
  const answerLate = school.hold(STUDENTS);
  await renderScreen(GradeEntryScreen, params, { as: 'teacher' });
  await waitFor(() => expect(school.requestsTo(STUDENTS)).toHaveLength(1));
  await leave();
  school.restore(STUDENTS);
  answer({ current_score: 50 });
  await open();
  type('Thiri', '75');
  answerLate();
  await pause();
  expect(marks()).toEqual(['75', '73', '64', '']);
});

it('undoes nothing that the office has corrected since the sheet was opened', async () => {
  await open();
  type('Thiri', '85');
  type('Hla', '40');
  school.reply(GRADES, 200, { success: true });
  answer({}, { current_score: 60 }, {}, { current_score: 55, graded_by: 'admin' });
  await submit('Confirm');
  // Who has typed in vain is told.
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  expect(alerts().at(-2)).toEqual(['Grade Entry', expect.stringMatching(/ stay:\nHla$/)]);
  expect(marks()).toEqual(['85', '60', '64', '55']);
  expect(school.requestsTo(GRADES).map(({ body }) => body)).toMatchObject([{ grades: [{ score: 85 }] }]);

  // Nobody is kept from sending where it cannot be seen what has been corrected.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Save Grades' })).toBeEnabled());
  type('Thiri', '86');
  school.reply(STUDENTS, 422, {});
  await submit('Confirm');
  await waitFor(() => expect(school.requestsTo(GRADES)[1]?.body).toMatchObject({ grades: [{ score: 86 }] }));
});

it('gives each subject its own marks, and once, though the answer is lost', async () => {
  const grades = 'POST /teacher/exams/3/grades';
  const openSubject = async (subjectId: number, subject: string) => {
    await renderScreen(GradeEntryScreen, { examId: 3, classId: 13, subjectId }, { as: 'teacher' });
    expect(await screen.findByText(`${subject} • Max marks: 100`)).toBeVisible();
    return (await screen.findAllByLabelText(/: Marks$/))[0] as ReturnType<typeof field>;
  };
  fireEvent.changeText(await openSubject(21, 'Geometry'), '77');
  school.lose(grades);
  await submit('Confirm');
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  expect(school.requestsTo(grades)).toHaveLength(1);
  await leave();
  expect((await openSubject(subjectIdOf(201), 'Mathematics')).props.value).toBe('');
  await leave();
  expect((await openSubject(21, 'Geometry')).props.value).toBe('77');
});

it('waits for the marks only', async () => {
  answer({ current_score: 85 }, {}, {}, { current_score: 55 });
  await open();
  school.reply(GRADES, 200, { success: true });
  const complete = school.hold(COMPLETE);
  await submit('Confirm');
  await waitFor(() => expect(alerts().map(([title]) => title)).toEqual(['Grades Saved', 'Success']));
  expect(screen.getByRole('button', { name: 'Save Grades' })).toBeEnabled();
  complete();
  await waitFor(() => expect(school.requestsTo(COMPLETE)).toHaveLength(1));
});

it.each([
  [{ examId: undefined }, 'Missing exam or class information'],
  [{ classId: '' }, 'Missing exam or class information'],
])('asks for nothing without an exam and a class: %j', async (more, text) => {
  await renderScreen(GradeEntryScreen, { ...params, ...more }, { as: 'teacher' });
  expect(await screen.findByText(text)).toBeVisible();
  expect(school.requests.filter(({ path }) => path.includes('/students'))).toEqual([]);
});

it('says itself whose marks are entered, whatever the route says', async () => {
  answerSubjects({ ...art, marks: 50 });
  await open({ examTitle: 'Final', className: 'Grade 9 A', subject: 'English', maxMarks: '1000' });
  expect(screen.getByText('Grade 5 B - Mid-term')).toBeVisible();
  expect(screen.getByText('Art • Max marks: 50')).toBeVisible();
  type('Thiri', '51');
  expect(field('Thiri').props.value).toBe('');
  await leave();
  // That of a colleague.
  await renderScreen(GradeEntryScreen, { ...params, subjectId: 2 }, { as: 'teacher' });
  expect(await screen.findByText('Missing exam or class information')).toBeVisible();
});

it('has nothing to send without marks', async () => {
  school.answer(STUDENTS, { students: [] });
  await renderScreen(GradeEntryScreen, params, { as: 'teacher' });
  expect(await screen.findByLabelText('Average: 0.0%')).toBeVisible();
  press('Save Grades');
  expect(alerts()).toEqual([['Error', 'Please enter at least one grade']]);
});
