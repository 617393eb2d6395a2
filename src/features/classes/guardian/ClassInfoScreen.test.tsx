import { screen } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import { ClassInfoScreen } from './ClassInfoScreen';
import { readClassDetails, readClassTeachers } from './classAPI';
import { getSubjectColor, initialsOf, shortClassName, toClassSubjects } from './classInfo';

it('shows nothing of a class that could only be loaded in part', async () => {
  const details = 'GET /guardian/students/1035/class/details';
  school.reply(details, 422, { success: false });
  await renderScreen(ClassInfoScreen, undefined, { as: 'guardian' });
  await screen.findByText('Could not load the data.');
  expect(screen.getByText('Grade 5 B')).toBeVisible();
  expect(screen.queryByText(/students?$/)).toBeNull();
  school.restore(details);
  press('Retry');
  await screen.findByText('Grade 5 - B');
  for (const text of ['16 students', 'Class Teacher', 'Geometry']) expect(screen.getByText(text)).toBeVisible();
});

it.each([
  ['could not be loaded', 'Could not load the data.', 422, { success: false }],
  ['are not known to the school', 'No students. Please contact your school.', 200, { success: true, data: [] }],
])('can load later when the children %s', async (_case, text, status, body) => {
  school.reply('GET /guardian/students', status, body);
  await renderScreen(ClassInfoScreen, undefined, { as: 'guardian' });
  await screen.findByText(text);
  school.restore('GET /guardian/students');
  press('Retry');
  expect(await screen.findByText('Geometry')).toBeVisible();
});

it('takes the subjects from the teachers, else from the details', () => {
  const details = readClassDetails({
    subjects: [
      { name: 'Art', category: 'core', teacher: { name: 'U Ba' } },
      { name: ' Class Teacher ' },
      { name: 'English', category: 'Core', teacher: '' },
      { name: 'Music', teacher: {} },
    ],
  });
  const nobody = readClassTeachers({ subject_teachers: [{ name: 'U Ba', subjects: ['N/A', ' '] }, { name: 'U Hla' }] });
  expect(toClassSubjects(details, nobody)).toEqual([
    { name: 'Art', teacher: 'U Ba', isCore: false },
    { name: 'English', teacher: 'N/A', isCore: true },
    { name: 'Music', teacher: 'N/A', isCore: false },
  ]);
  const somebody = readClassTeachers({ subject_teachers: { 2: { subjects: [' Art ', 'Class Teacher', 'Music'] } } });
  expect(toClassSubjects(details, somebody)).toEqual([
    { name: 'Art', teacher: 'N/A', isCore: true },
    { name: 'Music', teacher: 'N/A', isCore: true },
  ]);
});

it('gives subjects their colours', () => {
  const names = ['Physical Education', 'mathematics'];
  expect(names.map(getSubjectColor)).toEqual(['#FF5722', '#6E6E73']);
});

it('shortens names', () => {
  const names = ['Grade 5 - Section A', 'Grade 5-section B', 'Grade 5 Section C'];
  expect(names.map(shortClassName)).toEqual(['Grade 5 - A', 'Grade 5 - B', 'Grade 5 Section C']);
  expect([' daw  su hlaing', 'Su ', ''].map(initialsOf)).toEqual(['DS', 'SU', '']);
});
