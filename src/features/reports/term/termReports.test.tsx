import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { logout } from '@/core/account/session';
import { TeacherBehaviourEntryScreen } from './TeacherBehaviourEntryScreen';
import { TeacherExamReportStudentsScreen } from './TeacherExamReportStudentsScreen';
import { TeacherExamReportTermsScreen } from './TeacherTermsScreen';

const MARKS = '/teacher/report-card/exam/subjects/4/terms/t1/students';
const REPORT = '/teacher/report-card/behaviour/classes/5/terms/t1/students/7';

const reply = (route: string, data: object) => school.answer(route, data);
const bodiesOf = (path: string) => school.requestsTo(`POST ${path}`).map(({ body }) => body);
const lastAlert = (...alert: unknown[]) => waitFor(() => expect(alerts().at(-1)).toEqual(alert));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const whenFree = () => waitFor(() => expect(screen.getByRole('button', { name: 'Send to Admin' })).toBeEnabled());
const leave = async () => {
  screen.unmount();
  // What is written when the screen goes is on its way.
  await act(async () => {});
};

it.each([
  ['the home call fails', 422, {}, '1st Term', 'term-1'],
  ['the subject has terms', 200, [null, { id: 8, label: 'Summer' }], 'Summer', 8],
  ['the subject has none', 200, [null], '1st Term', 'term-1'],
])('offers terms when %s', async (_, status, related_term, termLabel, termId) => {
  const exam_report_subjects = [{ id: '12', related_term }];
  school.reply('GET /teacher/report-card/home', status, { success: status === 200, data: { exam_report_subjects } });
  await renderScreen(TeacherExamReportTermsScreen, { subjectId: 12 }, { as: 'teacher' });
  await screen.findByText(termLabel);
  press(termLabel);
  const params = JSON.stringify({ subjectId: 12, termId, termLabel });
  expect(await screen.findByText(`Route TeacherExamReportStudents ${params}`)).toBeVisible();
});

describe('marks', () => {
  const giveMarks = (...marks: (number | null)[]) =>
    reply(`GET ${MARKS}`, {
      students: ['Aye', 'Bo', 'Cho'].map((name, id) => ({ id, name, roll_no: id, mark_percentage: marks[id] })),
    });
  const open = async (as = 'teacher') => {
    await renderScreen(TeacherExamReportStudentsScreen, { subjectId: 4, termId: 't1' }, { as });
    await screen.findByText('82.5%');
  };
  beforeEach(() => giveMarks(82.5, null, null));

  it('go to the office after a question, without those that it holds', async () => {
    await open();
    type('Bo', '4x5');
    type('Cho', '101');
    expect(screen.getAllByText(/Not sent$/)).toHaveLength(2);
    press('Send to Admin');
    expect(alerts().at(-1)?.[0]).toBe('Send to admin?');
    school.reply(`POST ${MARKS}/marks`, 200, { success: true });
    const answerLate = school.hold(`POST ${MARKS}/marks`);
    act(() => pressInAlert('Send'));
    await waitFor(() => expect(bodiesOf(`${MARKS}/marks`)).toHaveLength(1));
    giveMarks(82.5, 45, null);
    answerLate();
    await lastAlert('Send to Admin', 'Marks have been submitted to admin.');
    const students = [{ student_id: 1, mark_percentage: 45 }];
    expect(bodiesOf(`${MARKS}/marks`)).toEqual([{ students }]);
    expect(await screen.findByText('45%')).toBeVisible();

    // What could not be sent is there to be mended, now and later.
    await whenFree();
    type('Cho', '');
    expect(screen.queryByRole('button', { name: 'Send to Admin' })).toBeNull();
    type('Cho', '101');
    await leave();
    await open();
    await waitFor(() => expect(screen.getByLabelText('Cho').props.value).toBe('101'));
    expect(screen.getByRole('button', { name: 'Send to Admin' })).toBeVisible();
  });

  it('never undo what the office has marked meanwhile, and stay though its list lacks them', async () => {
    await open();
    type('Bo', '45');
    type('Cho', '46');
    giveMarks(85, null, 70);
    press('Send to Admin');
    const kept = 'The school already has other marks for these students. They stay:\nCho';
    await lastAlert('Send to Admin', 'Marks have been submitted to admin.');
    expect(alerts().at(-2)).toEqual(['Send to Admin', kept]);
    expect(bodiesOf(`${MARKS}/marks`)).toMatchObject([{ students: [{ mark_percentage: 45 }] }]);
    for (const mark of ['85%', '45%', '70%']) expect(screen.getByText(mark)).toBeVisible();
  });

  it('count as sent without an answer once the school holds them', async () => {
    await open();
    type('Bo', '45');
    type('Cho', '46');
    school.drop(`POST ${MARKS}/marks`);
    const release = school.hold(`POST ${MARKS}/marks`);
    press('Send to Admin');
    await waitFor(() => expect(bodiesOf(`${MARKS}/marks`)).toHaveLength(1));
    giveMarks(83, 45, 46);
    release();
    await lastAlert('Send to Admin', 'Marks have been submitted to admin.');
    expect(bodiesOf(`${MARKS}/marks`)).toHaveLength(1);
  });

  it('can be corrected as long as no answer has come', async () => {
    await open();
    type('Bo', '9');
    type('Cho', '46');
    school.drop(`POST ${MARKS}/marks`, 1);
    const release = school.hold(`POST ${MARKS}/marks`);
    press('Send to Admin');
    await waitFor(() => expect(bodiesOf(`${MARKS}/marks`)).toHaveLength(1));
    school.reply(`GET ${MARKS}`, 422, {});
    release();
    await lastAlert('Error', expect.stringMatching(/^Could not confirm/));
    await whenFree();
    type('Bo', '90');
    await leave();
    giveMarks(82.5, 9, 46);
    await open();
    await waitFor(() => expect(screen.getByLabelText('Bo').props.value).toBe('90'));
    school.reply(`POST ${MARKS}/marks`, 200, { success: true });
    press('Send to Admin');
    await lastAlert('Send to Admin', 'Marks have been submitted to admin.');
    expect(bodiesOf(`${MARKS}/marks`)[1]).toMatchObject({ students: [{ mark_percentage: 90 }] });
  });

  it('stay on the phone until then, for the teacher who typed them', async () => {
    await open();
    type('Bo', '45');
    type('Cho', '46');
    school.reply(`POST ${MARKS}/marks`, 200, { success: false, message: 'Closed' });
    press('Send to Admin');
    await lastAlert('Submit failed', 'Closed');
    await leave();
    await logout();
    await open('both');
    expect(screen.getByLabelText('Bo').props.value).toBe('');
    await leave();
    await logout();
    giveMarks(82.5, 70, null);
    await open();
    expect(await screen.findByText('70%')).toBeVisible();
    // Who has typed in vain is told.
    await lastAlert('Send to Admin', expect.stringMatching(/ stay:\nBo$/));
    await waitFor(() => expect(screen.getByLabelText('Cho').props.value).toBe('46'));
  });
});

describe('a behaviour report', () => {
  const giveReport = (percentage: number | null) =>
    reply(`GET ${REPORT}`, {
      student: { name: 'Aye' },
      criteria_sections: ['Listens', 'Shares'].map((label) => ({
        id: label,
        title: `${label} well`,
        rows: [{ id: label, label, percentage }],
      })),
    });
  const open = async () => {
    const params = { studentId: 7, classId: 5, termId: 't1', termLabel: '1st Term' };
    await renderScreen(TeacherBehaviourEntryScreen, params, { as: 'teacher' });
    expect(await screen.findByText('Aye • 1st Term')).toBeVisible();
  };
  const sendButton = () => screen.queryByRole('button', { name: 'Send to Admin' });
  beforeEach(() => giveReport(null));

  it('is sent whole, and can only be read from then on', async () => {
    await open();
    fireEvent(screen.getByLabelText('Listens'), 'focus');
    type('Listens', '8');
    // Android would select the 8, and the 0 take its place.
    expect(screen.getByLabelText('Listens').props.selectTextOnFocus).toBe(false);
    type('Listens', '80');
    type('Shares', '101');
    expect(sendButton()).toBeDisabled();
    type('Shares', '90');
    await leave();
    await open();
    await waitFor(() => expect(sendButton()).toBeEnabled());
    press('Send to Admin');
    await lastAlert('Send to Admin', 'Behaviour report has been submitted to admin.');
    const criteria = [
      { row_id: 'Listens', percentage: 80 },
      { row_id: 'Shares', percentage: 90 },
    ];
    expect(bodiesOf(REPORT)).toEqual([{ criteria }]);
    expect(await screen.findByText('90%')).toBeVisible();
    expect(sendButton()).toBeNull();
  });

  it.each([
    { held: 80, alert: ['Send to Admin', 'Behaviour report has been submitted to admin.'] },
    { held: null, alert: ['Error', expect.stringMatching(/^Could not confirm/)] },
  ])('without an answer counts as sent if the school holds it: $held', async ({ held, alert }) => {
    await open();
    type('Listens', '80');
    type('Shares', '80');
    school.drop(`POST ${REPORT}`);
    const loseAnswer = school.hold(`POST ${REPORT}`);
    press('Send to Admin');
    await waitFor(() => expect(bodiesOf(REPORT)).toHaveLength(1));
    giveReport(held);
    loseAnswer();
    await lastAlert(...alert);
    if (held) await waitFor(() => expect(!!sendButton()).toBe(false));
    else expect(screen.getByLabelText('Shares').props.value).toBe('80');
  });

  it.each([
    [80, 'Send to Admin', 'Behaviour report has been submitted to admin.'],
    [95, 'Submit failed', 'The school already has another report about this student. It stays.'],
  ])('never takes the place of what a colleague has sent meanwhile: %i', async (percentage, title, text) => {
    await open();
    type('Listens', '80');
    type('Shares', '80');
    giveReport(percentage);
    press('Send to Admin');
    await lastAlert(title, text);
    expect(await screen.findAllByText(`${percentage}%`)).toHaveLength(2);
    expect(bodiesOf(REPORT)).toEqual([]);
  });

  it('can be changed and sent again as long as no answer has come', async () => {
    await open();
    type('Listens', '80');
    type('Shares', '80');
    school.drop(`POST ${REPORT}`, 1);
    const loseAnswer = school.hold(`POST ${REPORT}`);
    press('Send to Admin');
    await waitFor(() => expect(bodiesOf(REPORT)).toHaveLength(1));
    school.reply(`GET ${REPORT}`, 422, {});
    loseAnswer();
    await lastAlert('Error', expect.stringMatching(/^Could not confirm/));
    await whenFree();
    type('Shares', '90');
    await leave();
    giveReport(80);
    await open();
    await whenFree();
    school.reply(`POST ${REPORT}`, 200, { success: true });
    press('Send to Admin');
    await lastAlert('Send to Admin', 'Behaviour report has been submitted to admin.');
    expect(bodiesOf(REPORT)[1]).toMatchObject({ criteria: [{ percentage: 80 }, { percentage: 90 }] });
    expect(await screen.findByText('90%')).toBeVisible();
  });

  it('is named where its page has been left before the answer', async () => {
    await open();
    type('Listens', '80');
    type('Shares', '80');
    school.reply(`POST ${REPORT}`, 200, { success: false, message: 'Closed' });
    const answerLate = school.hold(`POST ${REPORT}`);
    press('Send to Admin');
    await leave();
    answerLate();
    await lastAlert('Submit failed', 'Closed\n\nAye • 1st Term');
  });
});
