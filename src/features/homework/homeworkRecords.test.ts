import type { Sent } from '@/core/reading/readers';
import { attachmentNameFromUrl } from './homeworkAttachments';
import { toGuardianHomework, toHomeworkRecord } from './homeworkRecords';
import { dateRangeOf, timeRangeOf } from './homeworkTimes';
import { type HomeworkApiItem, readHomeworkItem } from './homeworkTypes';

const anItem = (item: Sent<HomeworkApiItem>) => toHomeworkRecord(readHomeworkItem({ id: 1, ...item }));

it.each([
  ['2026-03-05 02:30:00', '2026-03-09 09:30:00', 'Mar 5, 2026 - Mar 9, 2026', '9:00 AM - 4:00 PM'],
  ['2026-03-05T09:00:00+06:30', '2026-03-05T18:00:00.000000Z', 'Mar 5, 2026 - Mar 6, 2026', '9:00 AM - 12:30 AM'],
  ['2026-03-05T01:00:00Z', '2026-03-05T02:00:00Z', 'Mar 5, 2026 - Mar 5, 2026', '7:30 AM - 8:30 AM'],
  ['soon', '2026-03-09 09:30:00', '', ''],
])("shows a teacher's homework from %s to %s on the school's clocks", (start, end, days, times) => {
  const record = anItem({ start_date_time: start, end_date_time: end });
  expect([dateRangeOf(record), timeRangeOf(record)]).toEqual([days, times]);
});

it('ends on the day that it is due, and not on the next one', () => {
  const record = anItem({ assigned_date: '2026-03-05', due_date: '2026-03-09' });
  expect([dateRangeOf(record), timeRangeOf(record)]).toEqual(['Mar 5, 2026 - Mar 9, 2026', '']);
});

it.each([
  ['Published', 'non_auto_graded', ['results', 'Regular'], ['upcoming', 'Non_autograded']],
  ['resulted', 'Non-Autograded', ['results', 'Non_autograded'], ['results', 'Non_autograded']],
  ['COMPLETED', 'auto-graded', ['completed', 'Auto_graded'], ['completed', 'Auto_graded']],
  ['archived', 'constructor', ['upcoming', 'Regular'], ['upcoming', 'Regular']],
  [null, null, ['upcoming', 'Regular'], ['upcoming', 'Regular']],
])('reads the status %s and the type %s for teachers and for families', (status, type, forTeacher, forFamily) => {
  const record = anItem({ status, homework_type: type });
  const ofChild = toGuardianHomework({ id: 1, status, type }, 7);
  expect([record.status, record.type]).toEqual(forTeacher);
  expect([ofChild.status, ofChild.type]).toEqual(forFamily);
});

it('takes entries that are no usual ones as far as they go', () => {
  const times = { start_time: '09:00', end_time: '10:30' };
  const odd = { id: 2, title: 'Odd', status: 'ongoing', type: 'essay', attachments: ['http://a/b.pdf', null, {}] };
  expect(anItem({ ...odd, ...times })).toMatchObject({
    ...odd,
    ...times,
    type: 'Regular',
    attachments: [{ name: 'b.pdf', url: 'http://a/b.pdf' }],
  });
});

it.each([
  ['https://school/files/Work%20sheet.PDF?v=2', 'Work sheet.PDF'],
  ['https://school/files/', 'attachment_1'],
  ['https://school/%E0%A4', 'attachment_1'],
])('calls the file at %s "%s"', (url, name) => {
  expect(attachmentNameFromUrl(url, 0)).toBe(name);
});
