import { readChildDay } from '../attendanceTypes';
import { getTodayStatus } from './childAttendance';

const today = '2026-03-10';
const period = (number: number, status: unknown) => ({
  period_number: number,
  label: `Period ${number}`,
  status,
});

it.each`
  today                                     | day                                                                       | status       | currentPeriod
  ${'the last lesson that has a mark'}      | ${{ periods: [period(7, null), period(2, 'late'), period(1, 'absent')] }} | ${'late'}    | ${'Period 2'}
  ${'a mark in capitals'}                   | ${{ periods: [period(1, 'ABSENT')] }}                                     | ${'absent'}  | ${'Period 1'}
  ${'no guess at a mark that is not known'} | ${{ periods: [period(1, 'excused')] }}                                    | ${'unknown'} | ${'Period 1'}
  ${'no guess at a mark that is no text'}   | ${{ periods: [period(1, 5)] }}                                            | ${'unknown'} | ${'Period 1'}
  ${'the office before the first mark'}     | ${{ status: 'absent', periods: [period(1, null)] }}                       | ${'absent'}  | ${undefined}
  ${'nothing before the child arrives'}     | ${{ status: null, periods: [period(1, null)] }}                           | ${undefined} | ${undefined}
  ${'the day itself without lessons'}       | ${{ status: 'leave', periods: [] }}                                       | ${'leave'}   | ${undefined}
  ${'no guess at a day without a status'}   | ${{}}                                                                     | ${'unknown'} | ${undefined}
  ${'nothing about another day'}            | ${{ date: '2026-03-09', status: 'absent' }}                               | ${undefined} | ${undefined}
`('takes for today $today', ({ day, status, currentPeriod }) => {
  const found = getTodayStatus([readChildDay({ date: today, ...day })], today);
  expect([found?.status, found?.currentPeriod]).toEqual([status, currentPeriod]);
});
