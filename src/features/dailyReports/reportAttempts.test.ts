import { setToday } from '@tests/clock';
import { mapReportFromApi } from './dailyReports';
import { isFoundIn } from './reportAttempts';

const report = { category: 'Lesson Plan', recipient: 'head', subject: 'Week', message: 'As planned' } as const;
const listed = (id: number, date: string, description = 'As planned') =>
  mapReportFromApi({ id, title: 'Week', category: 'Lesson Plan', date, description });

beforeEach(() => setToday(new Date(2026, 2, 10)));
afterEach(() => jest.useRealTimers());

it.each`
  before                       | found                                   | isFound
  ${[listed(1, '2026-03-03')]} | ${listed(2, '2026-03-10', 'Summary')}   | ${true}
  ${[listed(1, '2026-03-10')]} | ${listed(1, '2026-03-10')}              | ${false}
  ${undefined}                 | ${listed(1, '2026-03-10')}              | ${true}
  ${undefined}                 | ${listed(1, '2026-03-03')}              | ${false}
  ${undefined}                 | ${listed(1, '2026-03-10', 'Postponed')} | ${false}
`('never takes an earlier report for the one that got no answer', ({ before, found, isFound }) => {
  expect(isFoundIn([found], { report, before })).toBe(isFound);
});
