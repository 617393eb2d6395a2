import { screen } from '@testing-library/react-native';
import { setToday } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { GuardianAcademicReportScreen } from './GuardianAcademicReportScreen';
import { GuardianBehaviourReportDetailScreen } from './GuardianBehaviourReportDetailScreen';
import { GuardianExamReportDetailScreen } from './GuardianExamReportDetailScreen';
import { GuardianReportCardScreen } from './GuardianReportCardScreen';

const MONTH = 'GET /guardian/academic-report';
const reply = (route: string, data: object) => school.answer(route, data);
const textsOf = (...texts: string[]) => texts.map((text) => screen.queryAllByText(text).length);

afterEach(() => jest.useRealTimers());

it("shows what the teachers wrote in a month, and another month's at a tap", async () => {
  setToday(new Date(2026, 3, 9));
  const submissionOf = (submit_date: string, percentage: number) => ({
    submit_date,
    rows: [{ id: 1, name: 'Order', percentage }],
  });
  reply(MONTH, {
    my_class: [
      {
        id: 1,
        lines: [
          { item_key: 'notDistracting', percentage: 90 },
          { item_key: 'Singing' },
          { type: 'note', text: 'A joy to teach' },
          {},
        ],
        student_discipline: { submissions: [submissionOf('2026-03-05', 51), submissionOf('2026-04-02', 52)] },
      },
      { id: 2 },
    ],
    my_subject: [
      { id: 1, subject_name: ' Science ', total_lessons: 12, completed_lessons: 7, lessons_completed_text: 'Plants' },
      { id: 2, total_lessons: 9, completed_lessons: 4, teacher_comment: ' ' },
    ],
  });
  await renderScreen(GuardianAcademicReportScreen, undefined, { as: 'guardian' });
  expect(await screen.findByText('Discipline (submitted 9.4.2026)')).toBeVisible();
  const shown = [
    'Su Myat Aung',
    'Discipline (submitted 1.3.2026)',
    'Not distracting others in class',
    'Singing',
    'discipline-3',
    'A joy to teach',
    'No class discipline report for this month yet.',
    'Science',
    'Lessons: 7 / 12',
    'Plants',
    '4 / 9',
  ];
  expect(textsOf(...shown)).toEqual(shown.map(() => 1));
  expect(screen.getAllByText(/^5[12]%$/).map(({ props }) => props.children)).toEqual(['52%', '51%']);

  school.reply(MONTH, 422, {});
  press('Previous Month');
  expect(await screen.findByText('Could not load the academic report.')).toBeVisible();
  reply(MONTH, {});
  press('Retry');
  expect(await screen.findByText('No report is available for this month yet.')).toBeVisible();
  expect(school.requestsTo(MONTH).map(({ query }) => query.month)).toEqual(['2026-04', '2026-03', '2026-03']);
});

it('leads from a term to its reports, and asks for the children again when none is known', async () => {
  school.reply('GET /guardian/students', 422, {}, 1);
  reply('GET /guardian/report-card/home', { terms: [{ id: 3, label: 'Summer' }], report_types: [] });
  await renderScreen(GuardianReportCardScreen, undefined, { as: 'guardian' });
  expect(await screen.findByText('Could not load report card.')).toBeVisible();
  press('Retry');
  await screen.findByText('Summer');
  press('Summer');
  press('Behaviour Report');
  expect(
    await screen.findByText('Route GuardianBehaviourReportDetail {"termId":3,"termLabel":"Summer"}'),
  ).toBeVisible();
});

it("shows a term's marks and behaviour with their grades", async () => {
  reply('GET /guardian/report-card/exam', {
    term: { label: 'Summer', report_date: '2026-03-05T23:30:00Z' },
    subjects: [
      { subject_id: 1, subject_name: 'Science', percentage: 74.5 },
      { subject_id: 2, subject_name: 'Art', percentage: null },
    ],
    attendance_percentage: 0,
  });
  await renderScreen(GuardianExamReportDetailScreen, { termId: 3, termLabel: 'Term 3' }, { as: 'guardian' });
  expect(await screen.findByText('Exam Report • Summer')).toBeVisible();
  // Art and the average have no percentage, and so no grade.
  expect(textsOf('75%', 'B', '0%', 'D', '—', '–', '5.3.2026')).toEqual([1, 1, 1, 1, 2, 2, 1]);
  screen.unmount();

  reply('GET /guardian/report-card/behaviour', {
    sections: [{ id: 1, title: 'In class', items: [{ id: 1, label: 'Listens', percentage: 87.5 }, { id: 2 }] }],
  });
  await renderScreen(GuardianBehaviourReportDetailScreen, { termId: 3, termLabel: 'Term 3' }, { as: 'guardian' });
  expect(await screen.findByText('87.5%')).toBeVisible();
  expect(textsOf('Behaviour Report • Term 3', 'A', '—')).toEqual([1, 1, 2]);
});
