import { formatDisplayDateTime, mapCreatedReport, mapReportFromApi, parseDailyReportRecipients } from './dailyReports';

it('reads reports under the other names that servers use', () => {
  const record = {
    id: 1,
    title: '',
    subject: 'Gate',
    recipient: 'Office',
    message: 'Open',
    created_at: '2026-03-02T09:00:00Z',
  };
  expect(mapReportFromApi({ ...record, status: ' RESOLVED ' })).toMatchObject({
    title: 'Gate',
    recipient: 'Office',
    description: 'Open',
    date: '2026-03-02',
    status: 'Resolved',
  });
  const statuses = ['Acknowledged', 'under_review', 'lost', null].map(
    (status) => mapReportFromApi({ id: 1, status }).status,
  );
  expect(statuses).toEqual(['Acknowledged', 'Under Review', 'Under Review', 'Under Review']);
});

it('fills up the answer to a new report with what was typed, on the day of the device', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 2, 0, 10) });
  const typed = { category: 'Request', recipient: 7, subject: 'Lamp', message: 'It flickers.' } as const;
  expect(mapCreatedReport({ id: 5 }, typed, 'Office')).toEqual({
    id: 5,
    title: 'Lamp',
    recipient: 'Office',
    sender: '',
    description: 'It flickers.',
    date: '2026-03-02',
    category: 'Request',
    status: 'Under Review',
  });
  jest.useRealTimers();
});

it('sends to the short name of a recipient, else to the id as it came', () => {
  const rows = [{ id: 1, slug: 'head', name: 'Head' }, null, { id: 7, slug: '', name: 'Office' }];
  for (const data of [rows, { recipients: rows }]) {
    expect(parseDailyReportRecipients(data).map(({ value }) => value)).toEqual(['head', 7]);
  }
  expect(parseDailyReportRecipients({ recipients: { id: 1 } as never })).toEqual([]);
});

it.each([
  ['2026-03-02T15:20:00', /2026.*(3|15):20/],
  ['2026-03-02', /^[^:]*2026[^:]*$/],
  ['soon', /^soon$/],
  ['  ', /^$/],
])('writes "%s" as a moment', (written, shown) => {
  expect(formatDisplayDateTime(written)).toMatch(shown);
});
