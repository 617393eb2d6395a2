import {
  changedClasses,
  classEntry,
  type Drafts,
  markStudent,
  type StudentEntry,
  shownMark,
} from './studentRosterRules';

const aClass = (id: number | string, ...statuses: string[]) =>
  classEntry({
    id,
    name: `Class ${id}`,
    students: statuses.map((status, index) => ({ id: index + 1, name: 'May', roll_no: '', status })),
  });

it('reads the marks that the school has recorded', () => {
  const { students = [] } = aClass(7, 'present', 'ABSENT', 'Leave', 'late', '', 'sick');
  const read = students.map(({ recordedMark }) => recordedMark);
  expect(read).toEqual(['present', 'absent', 'leave', 'leave', null, null]);
});

it.each`
  recorded     | taps                    | shown        | sent
  ${''}        | ${['leave']}            | ${'leave'}   | ${['leave']}
  ${''}        | ${['leave', 'leave']}   | ${null}      | ${[]}
  ${'present'} | ${['present']}          | ${'present'} | ${[]}
  ${'present'} | ${['absent', 'absent']} | ${'present'} | ${[]}
  ${'present'} | ${['absent', 'leave']}  | ${'leave'}   | ${['leave']}
`('shows $shown when $recorded is tapped over with $taps', ({ recorded, taps, shown, sent }) => {
  const schoolClass = aClass(7, recorded);
  const classes = [schoolClass];
  const [student] = schoolClass.students as [StudentEntry];
  const drafts = taps.reduce((now: Drafts, tap: 'leave') => markStudent(now, student, tap), {});
  expect(shownMark(student, drafts)).toBe(shown);
  expect(changedClasses(classes, drafts).flatMap(({ marks }) => marks.map(({ status }) => status))).toEqual(sent);
});

it('gives a draft up for what somebody else has recorded since', () => {
  const [student] = aClass(7, '').students as [StudentEntry];
  const drafts = markStudent({}, student, 'absent');
  expect(shownMark({ ...student, recordedMark: 'present' }, drafts)).toBe('present');
});

it('sends classes with numbers first, in their order', () => {
  const classes = ['b', 12, 'a', 7, 9].map((id) => aClass(id, ''));
  const students = classes.flatMap(({ id, students = [] }) => (id === '9' ? [] : students));
  const drafts = students.reduce((now: Drafts, student) => markStudent(now, student, 'leave'), {});
  expect(changedClasses(classes, drafts).map(({ id }) => id)).toEqual(['7', '12', 'b', 'a']);
});
