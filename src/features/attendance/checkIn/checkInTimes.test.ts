import { readOwnDays, readSelfCheckIn } from '../attendanceTypes';
import { timesOfDay, timesOfReply } from './checkInTimes';

it('finds the day in whatever way the server writes days and times', () => {
  const DAY = '2026-03-02';
  const lateOnThatDay = new Date(2026, 2, 2, 23, 30).toISOString();
  const find = (...records: object[]) => timesOfDay(readOwnDays({ records }), DAY);
  expect([
    find({ date: '2026-03-01', checkInTime: '07:00' }, { date: DAY, checkInTime: '8:05 AM' }),
    find({ date: lateOnThatDay, checkInTime: '08:05:10', checkOutTime: '04:05 PM' }),
    find({ date: `${DAY} 00:00:00`, checkInTime: null, check_in_time: `${DAY} 08:05:00`, checkOutTime: '12:10 am' }),
    find({ date: `${DAY} (Monday)`, checkInTime: '08:05' }),
    find(),
  ]).toEqual([
    { checkInAt: `${DAY}T08:05`, checkOutAt: null },
    { checkInAt: `${DAY}T08:05:10`, checkOutAt: `${DAY}T16:05` },
    { checkInAt: `${DAY}T08:05:00`, checkOutAt: `${DAY}T00:10` },
    { checkInAt: `${DAY}T08:05`, checkOutAt: null },
    { checkInAt: null, checkOutAt: null },
  ]);
});

it.each(['N/A', '-', '--:--', '00:00:00', '0000-00-00 00:00:00', '2026-03-02 00:00:00'])(
  'takes "%s" for a time that does not exist yet',
  (none) => {
    const record = { date: '2026-03-02', checkInTime: '08:05', checkOutTime: none, check_out_time: none };
    const reply = { date: '2026-03-02', check_in_time: '08:05', check_out_time: none, check_out_timestamp: none };
    const times = { checkInAt: '2026-03-02T08:05', checkOutAt: null };
    expect(timesOfDay(readOwnDays({ records: [record] }), '2026-03-02')).toEqual(times);
    expect(timesOfReply(readSelfCheckIn(reply))).toEqual(times);
  },
);

it('takes the moment that the server names before the time of day', () => {
  const reply = { date: '2026-03-02', check_in_time: ' 08:05 ', check_out_time: '16:00' };
  const check_out_timestamp = '2026-03-02T09:30:00Z';
  expect(timesOfReply(readSelfCheckIn({ ...reply, check_out_timestamp }))).toEqual({
    checkInAt: '2026-03-02T08:05',
    checkOutAt: check_out_timestamp,
  });
});
