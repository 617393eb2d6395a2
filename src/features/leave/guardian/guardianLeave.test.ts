import { codeToSend, filterByCombined, filterBySearch, sortRequests, toGuardianLeave } from './guardianLeave';

const aRecord = (fields: object) => ({
  id: 1,
  leave_type: 'Sick Leave',
  start_date: '2026-03-05',
  end_date: '2026-03-07',
  reason: 'Fever',
  status: 'PENDING',
  total_days: 3,
  ...fields,
});
const read = (fields: object) => toGuardianLeave(7)(aRecord(fields));

it.each([
  [{ name: 'Sick Leave' }, 'Medical', 'sick'],
  ['Medical Leave', 'Other', 'sick'],
  ['Personal Leave', 'Personal', 'casual'],
  ['Casual Leave', 'Other', 'casual'],
  ['casual', 'Other', 'casual'],
  [{ name: 'Emergency Leave' }, 'Emergency', 'emergency'],
  ['Festival', 'Other', 'other'],
  [{}, 'Other', 'other'],
])('shows the type %j as %s, and sends it back as "%s" unless another is chosen', (leave_type, shown, code) => {
  const request = read({ leave_type });
  expect([request.leaveType, codeToSend(request.leaveType, request)]).toEqual([shown, code]);
  const [another, itsCode] = shown === 'Personal' ? (['Medical', 'sick'] as const) : (['Personal', 'casual'] as const);
  expect(codeToSend(another, request)).toBe(itsCode);
});

it('reads records in whatever way servers write them', () => {
  const odd = { status: undefined, start_date: null, end_date: null, reason: null, total_days: null };
  expect(read(odd)).toMatchObject({
    status: 'Pending',
    startDate: '',
    endDate: '',
    days: 0,
    reason: '',
    remark: '',
    submittedDate: '',
  });
  expect(read({ status: 'cancelled', total_days: '2' })).toMatchObject({
    status: 'Cancelled',
    days: 2,
  });
  expect(read({ created_at: null, submitted_date: '2026-03-01' }).submittedDate).toBe('2026-03-01');
});

const REQUESTS = [
  { id: 1, created_at: '2026-03-01', status: 'cancelled', reason: 'Medical check' },
  { id: 2, created_at: undefined, status: 'approved', reason: 'Fever' },
  { id: 3, created_at: '2026-03-04T08:15:00Z', status: 'rejected', leave_type: 'Personal Leave' },
  { id: 4, created_at: '2026-03-04T09:00:00Z', status: 'pending', leave_type: 'Personal Leave' },
].map(read);

it.each([
  [sortRequests(REQUESTS, 'newest'), [3, 4, 1, 2]],
  [sortRequests(REQUESTS, 'oldest'), [2, 1, 3, 4]],
  [sortRequests(REQUESTS, 'status'), [4, 2, 3, 1]],
  [filterByCombined(REQUESTS), [1, 2, 3, 4]],
  [filterByCombined(REQUESTS, 'Approved'), [2]],
  [filterByCombined(REQUESTS, undefined, 'Personal'), [3, 4]],
  [filterByCombined(REQUESTS, 'Pending', 'Medical'), []],
  [filterBySearch(REQUESTS, '  '), [1, 2, 3, 4]],
  [filterBySearch(REQUESTS, 'Med'), [1, 2]],
  [filterBySearch(REQUESTS, 'sick'), []],
])('sorts and filters (%#)', (found, ids) => {
  expect(found.map(({ id }) => id)).toEqual(ids);
});
