import { screen } from '@testing-library/react-native';
import { pause } from '@tests/clock';
import { renderScreen } from '@tests/screen';
import { reportRoutes } from './routes';

it.each([
  'AcademicStudentList',
  'AcademicStudentReport',
  'AcademicSubjectLessonReport',
  'TeacherExamReportTerms',
  'TeacherExamReportStudents',
  'TeacherBehaviourTerms',
  'TeacherBehaviourStudents',
  'TeacherBehaviourEntry',
  'StudentReportCard',
  'GuardianExamReportDetail',
  'GuardianBehaviourReportDetail',
] as const)('asks for nothing when a message opens %s without saying of what', async (name) => {
  const as = name.startsWith('Guardian') ? 'guardian' : 'teacher';
  await renderScreen(reportRoutes[name].getComponent() as never, undefined, { as });
  expect(await screen.findByText('No data available')).toBeVisible();
  await pause();
  expect(school.requests.filter(({ path }) => /report/.test(path))).toEqual([]);
});
