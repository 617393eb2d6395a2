import { setToday } from '@tests/clock';
import { writeFileSize } from '@/components/attachments/writeFileSize';
import { i18n } from '@/i18n/i18n';
import { selectPhotos } from './attachments';
import { classLabel } from './HomeworkForm';
import { EMPTY_DRAFT, findProblems, whatHolds } from './homeworkDraft';

const day = (offset: number) => new Date(2026, 2, 10 + offset).toISOString();
const aDraft = (fields: object) => ({
  ...EMPTY_DRAFT,
  title: 'Map',
  subject_id: 0,
  class_id: 13,
  start_date: day(0),
  end_date: day(0),
  start_time: '10:00',
  end_time: '10:01',
  ...fields,
});

it.each([
  [aDraft({}), {}],
  [aDraft({ end_time: '10:00' }), { times: 'End time must be after start time' }],
  [aDraft({ end_time: '09:00', end_date: day(1) }), {}],
  [aDraft({ start_date: day(2), end_date: day(1) }), { dates: 'End date must be after start date' }],
  [
    EMPTY_DRAFT,
    {
      title: 'Title is required',
      subject_id: 'Subject is required',
      class_id: 'Class is required',
      start_date: 'Start date is required',
      end_date: 'End date is required',
      start_time: 'Start time is required',
      end_time: 'End time is required',
    },
  ],
])('says what is wrong with %j', (draft, problems) => {
  setToday(new Date(2026, 2, 10, 12));
  expect(findProblems(draft, i18n.t)).toEqual(problems);
  jest.useRealTimers();
});

it('takes nothing for chosen that is no longer offered, or has passed', () => {
  const draft = aDraft({ start_date: day(-1) });
  const today = '2026-03-10';
  expect(whatHolds(draft, { today })).toEqual({ ...draft, start_date: '' });
  const lists = { subjects: [{ id: '0' }], classes: [{ id: 14 }] };
  expect(whatHolds(draft, { today, ...lists })).toEqual({ ...draft, start_date: '', class_id: '' });
});

it('names a class with its grade', () => {
  const classes = [{ grade: '5', section: 'A' }, { grade: 'Grade 5', section: 'B' }, { grade: '5' }, { section: 'A' }];
  expect(classes.map((one) => classLabel({ id: 1, ...one }))).toEqual([
    '5 A (Grade 5)',
    'Grade 5 B (Grade 5)',
    '5 (Grade 5)',
    'A',
  ]);
});

const LARGEST = 5_242_880;

it.each([
  [[['IMG_1.HEIC', 'image/heic', LARGEST]], ['IMG_1.jpg'], undefined],
  [
    [
      ['a.JPG', '', 0],
      ['b', '', 0],
      ['c.webp', 'image/webp', 0],
    ],
    ['a.JPG', 'b', 'c.webp'],
    undefined,
  ],
  [
    [
      ['a.jpg', '', 1],
      ['b.png', '', LARGEST + 1],
      ['c.txt', 'text/plain', 1],
    ],
    ['a.jpg'],
    'tooLarge',
  ],
  [[['a.txt', 'text/plain', 1]], [], 'unsupported'],
  [[], [], undefined],
] as const)('takes of the pictures %j those named %j', (picked, names, problem) => {
  const pictures = picked.map(([name, type, size]) => ({ uri: 'file:a', name, type, size }));
  const { photos, ...rest } = selectPhotos(pictures);
  expect([photos.map(({ name }) => name), rest.problem]).toEqual([names, problem]);
});

it('writes sizes in the largest unit that fits', () => {
  expect([0, 1000, 1536, LARGEST].map(writeFileSize)).toEqual(['0 B', '1000 B', '1.5 KB', '5 MB']);
});
