import { readSubjectLesson } from '../academicReportTypes';
import { findTaught, readProgress } from './lessonRules';

const lessons = [
  { lesson_id: 2, number: 1 },
  { lesson_id: 3, number: 2 },
  { lesson_id: 14, number: 3 },
].map(readSubjectLesson);

it.each([
  ['ids that are numbers of other lessons too', [2, 3], [2, 3]],
  ['ids as texts', ['14'], [14]],
  ['numbers', [1, 3], [2, 3, 14]],
  ['nothing', [], []],
])('ticks the lessons of a report that lists %s', (_, listed, ids) => {
  const taught = findTaught(lessons, listed);
  expect(taught.map(({ lesson_id }) => lesson_id)).toEqual(ids);
});

it('reads a list of reports, newest first and without those on no lessons, or a single report', () => {
  const old = { submit_date: '2026-03-02', total_lessons: 5 };
  const empty = { submit_date: '2026-03-03', total_lessons: 0 };
  const recent = { submit_date: '2026-03-09', total_lessons: 5 };
  expect(readProgress({ submissions: [old, empty, recent] })).toMatchObject([recent, old]);

  const single = { submissions: [], month: '2026-03', total_lessons: 12, completed_lesson_numbers: [1, 2] };
  expect(readProgress(single)).toMatchObject([{ submit_date: '2026-03-01', completed_lesson_numbers: [1, 2] }]);
  expect(readProgress({ ...single, completed_date: '2026-03-07' })).toMatchObject([{ submit_date: '2026-03-07' }]);
  expect(readProgress({ month: '2026-03' })).toEqual([]);
});
