import { act, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { pause, setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { i18n } from '@/i18n/i18n';
import { PayslipsScreen, StaffPayslipsScreen } from './PayslipsScreen';

beforeEach(() => setToday(new Date(2027, 0, 20)));
afterEach(() => jest.useRealTimers());

const aPayslip = { id: 7, period: 'Salary', month: 'January', year: 2027, total_amount: 1250000, status: 'paid' };
const answerWith = (role: string, payslips: object[]) => school.answer(`GET /${role}/payslips`, { payslips });

it('shows staff what is paid and what is pending, and asks for each year', async () => {
  answerWith('staff', [aPayslip, null as never, { ...aPayslip, id: 8, status: 'pending' }, { id: 9 }]);
  await renderScreen(StaffPayslipsScreen, undefined, { as: 'staff' });
  expect(await screen.findAllByText('1,250,000 MMK')).toHaveLength(2);
  expect(screen.getByText('Paid')).toBeVisible();
  expect(screen.getByText('Pending')).toBeVisible();

  press('Previous Month');
  await screen.findByText('No payslips found');
  expect(school.requestsTo('GET /staff/payslips').map(({ query }) => query)).toEqual([
    { page: '1', per_page: '20', year: '2027' },
    { page: '1', per_page: '20', year: '2026' },
  ]);
  await act(() => i18n.changeLanguage('zh'));
  await waitFor(() => expect(school.requestsTo('GET /staff/payslips')).toHaveLength(3));
  await act(() => i18n.changeLanguage('en'));
});

it('shows teachers only what is paid, and asks once for all years', async () => {
  answerWith('teacher', [
    { ...aPayslip, total_amount: 5, status: 'pending' },
    { ...aPayslip, id: 8, month: 'Dec', year: 2026, status: 'Paid' },
  ]);
  await renderScreen(PayslipsScreen, undefined, { as: 'teacher' });
  await screen.findByText('No payslips found');
  press('Previous Month');
  expect(screen.getByText('1,250,000 MMK')).toBeVisible();
  expect(school.requestsTo('GET /teacher/payslips').map(({ query }) => query)).toEqual([{}]);
});

it('never lets the late list of another year take away a salary', async () => {
  answerWith('staff', [aPayslip]);
  await renderScreen(StaffPayslipsScreen, undefined, { as: 'staff' });
  await screen.findByText('Salary');
  const release = school.hold('GET /staff/payslips');
  press('Previous Month');
  press('Next Month');
  expect(screen.getByText('Salary')).toBeVisible();
  release();
  await pause();
  expect(screen.getByText('Salary')).toBeVisible();
});

it('keeps what was loaded under its year, and never reports a failure as a month without pay', async () => {
  answerWith('staff', [aPayslip]);
  await renderScreen(StaffPayslipsScreen, undefined, { as: 'staff' });
  await screen.findByText('Salary');
  school.reply('GET /staff/payslips', 422, { success: false, message: 'Closed today' });
  await pullToRefresh();
  expect(screen.getByText('Salary')).toBeVisible();

  press('Previous Month');
  await screen.findByText('Could not load payslips.');
  press('Next Month');
  expect(screen.getByText('Salary')).toBeVisible();
  await pause();
  expect(screen.getByText('Salary')).toBeVisible();
  expect(alerts()).toEqual(Array(3).fill(['Error', 'Closed today']));

  press('Next Month');
  expect(screen.queryByText('No payslips found')).toBeNull();
  answerWith('staff', []);
  press('Retry');
  expect(await screen.findByText('No payslips found')).toBeVisible();
});

it.each`
  role         | Screen                 | status | reply                                          | told
  ${'staff'}   | ${StaffPayslipsScreen} | ${200} | ${{ success: false }}                          | ${[['Error', 'Could not load payslip details.']]}
  ${'staff'}   | ${StaffPayslipsScreen} | ${422} | ${{}}                                          | ${[['Error', 'Failed to fetch payslip details']]}
  ${'staff'}   | ${StaffPayslipsScreen} | ${422} | ${{ success: false, message: 'Unauthorized' }} | ${[]}
  ${'teacher'} | ${PayslipsScreen}      | ${200} | ${{ success: false }}                          | ${[]}
  ${'teacher'} | ${PayslipsScreen}      | ${422} | ${{ success: false, message: 'Unauthorized' }} | ${[['Error', 'Unauthorized']]}
`(
  'tells $role of $told when details are answered with $status $reply',
  async ({ role, Screen, status, reply, told }) => {
    answerWith(role, [aPayslip]);
    school.reply(`GET /${role}/payslips/7`, status, reply);
    await renderScreen(Screen, undefined, { as: role });
    await screen.findByText('Salary');
    press(/Salary/);
    expect(await screen.findByText('Pay Period:')).toBeVisible();
    expect(alerts()).toEqual(told);
  },
);

it.each`
  role         | Screen                 | payment_info                 | shown                                       | missing
  ${'staff'}   | ${StaffPayslipsScreen} | ${{ paid_at: '2027-01-18' }} | ${['Reference:', 'Paid At:', '2027-01-18']} | ${'Receptionist:'}
  ${'staff'}   | ${StaffPayslipsScreen} | ${{ paid_at: '' }}           | ${['Basic Salary:']}                        | ${'Payment Information'}
  ${'teacher'} | ${PayslipsScreen}      | ${{ reference: 'SAL-7' }}    | ${['Payment Information', 'Paid At:']}      | ${'Reference:'}
`('shows $role $shown of the payment $payment_info', async ({ role, Screen, payment_info, shown, missing }) => {
  answerWith(role, [aPayslip]);
  const detail = { total_amount: '900000', attendance: { days_absent: 0 }, earnings: null, payment_info };
  school.answer(`GET /${role}/payslips/7`, detail);
  await renderScreen(Screen, undefined, { as: role });
  await screen.findByText('Salary');
  press(/Salary/);
  expect(await screen.findByText('900,000 MMK')).toBeVisible();
  for (const text of shown) expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText(missing)).toBeNull();
  expect(screen.queryByText('0 MMK')).toBeNull();
});
