import { screen } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { AcademicReportScreen } from './AcademicReportScreen';
import { AcademicStudentListScreen } from './AcademicStudentListScreen';

const CLASSES = 'GET /teacher/academic-report/classes';
const SUBJECTS = 'GET /teacher/academic-report/subjects';
const reply = (route: string, data: object) => school.answer(route, data);

it('offers the own classes and the subjects, once both have loaded', async () => {
  reply(CLASSES, {
    classes: [
      { id: 5, grade: 'Grade 5', section: 'A', class_teacher_id: '2', class_teacher_name: 'Daw Mya' },
      { id: 6, grade: 'Grade 6', section: 'B', class_teacher_id: 15, class_teacher_name: 'U Kyaw Zin Htet' },
    ],
  });
  school.reply(SUBJECTS, 422, {});
  await renderScreen(AcademicReportScreen, undefined, { as: 'teacher' });
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  expect(screen.queryByText('No classes available')).toBeNull();
  expect(alerts()).toEqual([]);

  reply(SUBJECTS, { subjects: [{ id: 9, name: 'Science', code: 'SCI', icon_color: ' #14B8A6 ' }] });
  press('Retry');
  expect(await screen.findByText('Science')).toBeVisible();
  expect(screen.queryByText('Grade 6 — B')).toBeNull();
  press('Grade 5 — A');
  expect(
    await screen.findByText(
      'Route AcademicStudentList {"sourceType":"class","sourceId":5,"title":"Grade 5 — A","subtitle":"Daw Mya","accentColor":"#A855F7"}',
    ),
  ).toBeVisible();
});

it.each([200, 403])('offers the subjects to whoever is refused the list of classes (%s)', async (status) => {
  school.reply(CLASSES, status, { success: false, message: 'You have no class' });
  reply(SUBJECTS, { subjects: [{ id: 9, name: 'Science' }] });
  await renderScreen(AcademicReportScreen, undefined, { as: 'teacher' });
  for (const text of ['You have no class', 'Science']) expect(await screen.findByText(text)).toBeVisible();
});

it.each([
  ['class', 'AcademicStudentReport', { classId: 4 }],
  ['subject', 'AcademicSubjectLessonReport', { subjectId: 4, subjectName: 'Science' }],
  ['subject', 'StudentReportCard', { accentColor: 'blue', classLabel: 'Science' }],
])('leads from the students of a %s to %s', async (sourceType, route, more) => {
  const students = [
    { id: 7, name: 'Aye', roll_no: '3', gender: 'Female', attendance_percentage: 92.5 },
    { id: 8, name: 'Bo', roll_no: 4 },
  ];
  const path = sourceType === 'class' ? 'classes' : 'subjects';
  reply(`GET /teacher/academic-report/${path}/4/students`, { students, class_leader_id: '7' });
  const params = {
    sourceType,
    sourceId: 4,
    title: 'Science',
    accentColor: 'blue',
    navigateToReportCard: route === 'StudentReportCard',
  };
  await renderScreen(AcademicStudentListScreen, params, { as: 'teacher' });
  expect(await screen.findByText('92.5%')).toBeVisible();
  expect(screen.getAllByText('Class Leader')).toHaveLength(1);
  expect(screen.getByText('-')).toBeVisible();
  press('Aye');
  const student = { studentId: 7, studentName: 'Aye', rollNo: '3', gender: 'Female', accentColor: '#2563EB' };
  expect(await screen.findByText(`Route ${route} ${JSON.stringify({ ...student, ...more })}`)).toBeVisible();
});
