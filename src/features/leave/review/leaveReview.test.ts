import { fileAddress } from '@/components/fullUrl';
import { readReviewedRequest } from '../leaveTypes';
import { normalizeLeaveAttachments, storagePath } from '../shared/leaveAttachments';
import { COMMON_WORDING, STAFF_WORDING, toLeaveReviewItem } from './leaveReview';

it.each([
  ['Approved', 'approved'],
  ['REJECTED', 'rejected'],
  ['CANCELLED', 'pending'],
  ['', 'pending'],
])('counts a request with the status %s as %s', (status, shown) => {
  expect(COMMON_WORDING.status(status)).toBe(shown);
});

it.each([
  ['Medical Leave', 'Sick'],
  ['casual, as he is sick', 'Sick'],
  ['Casual Leave', 'Casual'],
  ['Emergency', 'Emergency'],
  ['Other', 'Personal'],
  ['', 'Personal'],
])('shows the type %s as %s', (type, shown) => {
  expect(COMMON_WORDING.type(type)).toBe(shown);
});

it.each`
  value                    | common           | ofStaff
  ${'2024-05-01T10:30:00'} | ${'5/1/2024'}    | ${'May 1, 2024, 10:30 AM'}
  ${'2024-13-45T10:00'}    | ${'2024-13-45'}  | ${'2024-13-45'}
  ${'last Monday'}         | ${'last Monday'} | ${'last Monday'}
  ${''}                    | ${''}            | ${''}
`('writes the date $value as "$common", and for staff as "$ofStaff"', ({ value, common, ofStaff }) => {
  expect([COMMON_WORDING.date(value), STAFF_WORDING.date(value)]).toEqual([common, ofStaff]);
});

it('reads employees and records with missing fields', () => {
  const teacher = { id: 42, teacher_name: 'Daw Nilar Win', teacher_id: 'T-203', department: 'Science' };
  expect(toLeaveReviewItem(readReviewedRequest(teacher), COMMON_WORDING)).toMatchObject({
    id: '42',
    studentName: 'Daw Nilar Win',
    studentId: 'T-203',
    grade: 'Science',
    reason: '',
    status: 'pending',
  });
});

it.each([
  ['/storage/leave/a.pdf', 'http://school.test/api/', 'http://school.test/storage/leave/a.pdf'],
  ['storage/leave/a.pdf', 'http://school.test/api', 'http://school.test/storage/leave/a.pdf'],
  ['//leave/a.pdf', 'http://school.test/', 'http://school.test/storage/leave/a.pdf'],
  ['leave/a.pdf', 'http://school.test/api/v1/', 'http://school.test/api/v1/storage/leave/a.pdf'],
  ['https://files.test/a.pdf', 'http://school.test/', 'https://files.test/a.pdf'],
  ['', 'http://school.test/', ''],
])('finds the file "%s" of %s', (path, base, url) => {
  expect(fileAddress(storagePath(path), base)).toBe(url);
});

const listed = { id: 7, url: 'leave/b.png', name: 'b.png' };
it.each([
  [{ attachments: [listed, null], attachment: 'leave/a.pdf' }, [listed]],
  [{ attachments: [], attachment: 'leave/a.pdf' }, [{ id: 'leave/a.pdf', url: 'leave/a.pdf', name: 'a.pdf' }]],
  [{ attachment: { id: 0, url: ' uploads/ ' } }, [{ id: 'uploads/', url: 'uploads/', name: 'Attachment' }]],
  [{ attachments: null, attachment: ' ' }, undefined],
  [{ attachment: { name: 'a.pdf' } }, undefined],
])('reads the files of %j', (record, files) => {
  expect(normalizeLeaveAttachments(readReviewedRequest(record))).toEqual(files);
});
