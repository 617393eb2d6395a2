import { formatDisplayDateTime } from '@/dates/formatDisplayDateTime';
import { statusOf, toCreatedReport } from './dailyReports';
import { readRecipients, readReport } from './dailyReportTypes';

it('reads reports under the other names that servers use', () => {
  const record = {
    id: 1,
    title: '',
    subject: 'Gate',
    recipient: 'Office',
    message: 'Open',
    // Before half past six in the morning.
    created_at: '2026-03-01T22:22:00Z',
  };
  expect(readReport(record)).toMatchObject({
    title: 'Gate',
    recipient: 'Office',
    description: 'Open',
    date: '2026-03-02',
  });
  const statuses = [' RESOLVED ', 'Acknowledged', 'under_review', null].map((status) =>
    statusOf(readReport({ status })),
  );
  expect(statuses).toEqual(['Resolved', 'Acknowledged', 'Under Review', 'Under Review']);
});

it('fills up the answer to a new report with what was typed, on the day of the device', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 2, 0, 10) });
  const typed = { category: 'Request', recipient: 7, subject: 'Lamp', message: 'It flickers.' } as const;
  expect(toCreatedReport({ id: 5 }, typed, 'Office')).toMatchObject({
    id: 5,
    title: 'Lamp',
    recipient: 'Office',
    description: 'It flickers.',
    date: '2026-03-02',
    category: 'Request',
  });
  jest.useRealTimers();
});

it('sends to the short name of a recipient, else to the id as it came', () => {
  const rows = [{ id: 1, slug: 'head', name: 'Head' }, null, { id: 7, slug: '', name: 'Office' }];
  for (const data of [rows, { recipients: rows }]) {
    expect(readRecipients(data).map(({ value }) => value)).toEqual(['head', 7]);
  }
  expect(readRecipients({ recipients: { id: 1 } })).toEqual([]);
});

it.each([
  ['2026-03-02T15:20:00', /2026.*(3|15):20/],
  ['2026-03-02 15:20:00', /2026.*(3|15):20/],
  ['2026-03-02', /^[^:]*2026[^:]*$/],
  ['soon', /^soon$/],
  ['', /^$/],
])('writes "%s" as a moment', (written, shown) => {
  expect(formatDisplayDateTime(written)).toMatch(shown);
});
