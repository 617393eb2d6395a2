import { act, fireEvent, screen } from '@testing-library/react-native';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { noteSent } from '@/core/http/deliver';
import { readInvoice } from '../feeTypes';
import { transformInvoice } from '../invoices';
import { InvoiceCard } from './InvoiceCard';
import { SchoolFeesScreen } from './SchoolFeesScreen';

const INVOICES = 'GET /students/1035/invoices';
const HISTORY = 'GET /students/1035/payments/history';

const open = () => renderScreen(SchoolFeesScreen, undefined, { as: 'guardian' });
const showTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const answer = (route: string, data: object) => school.answer(route, data);

it('shows what is due, and pays it for the child whose invoice it is', async () => {
  await open();
  expect(await screen.findByText('131,000 MMK')).toBeVisible();
  const names = screen.getAllByRole('button', { name: /^INV/ }).map((card) => card.props.accessibilityLabel);
  expect(names).toEqual(['INV-501 75,000 MMK', 'INV-503 36,000 MMK', 'INV-502 20,000 MMK']);
  press(/^INV-501/);
  expect(screen.getByText('School ferry')).toBeVisible();
  fireEvent.press(screen.getAllByRole('button', { name: 'Pay Now' })[1] as never);
  expect(await screen.findByText(/^Route PaymentInstructions .*"id":503.*"studentId":1035/)).toBeVisible();
});

it('shows whether the school has accepted a payment, and if not, why', async () => {
  const payment = { payment_number: 'A', payment_amount: '2500.00', payment_date: '2026-12-01', notes: 'By phone' };
  const fees = [{ id: 1, fee_name: 'Books', paid_amount: '2500.00', is_partial: true }];
  answer(HISTORY, {
    payments: [
      { ...payment, id: 1, status: 'rejected', rejection_reason: 'Too dark', receipt_image_url: '/storage/1.jpg' },
      { ...payment, id: 2, status: 'verified', payment_method: { name: 'Lotus Pay' }, fee_details: fees },
    ],
  });
  await open();
  await screen.findByText('131,000 MMK');
  showTab('Pending');
  expect(screen.getByText('No pending payments')).toBeVisible();
  showTab('Rejected');
  for (const text of ['❌ Too dark', 'Dec 1, 2026', 'By phone']) expect(screen.getByText(text)).toBeVisible();
  press('View Receipt');
  fireEvent.press(await screen.findByRole('button', { name: 'Close' }));
  showTab('Paid');
  expect(screen.getByText('Lotus Pay • Dec 1, 2026')).toBeVisible();
  press('A 2,500 MMK');
  expect(screen.getByText('2,500 MMK (Partial)')).toBeVisible();
});

it.each([
  ['pending_verification', 'Pending'],
  ['paid', 'Paid'],
])('shows an invoice that is "%s" as %s, with nothing to pay', async (status, word) => {
  const invoice = transformInvoice(readInvoice({ id: 1, status, due_date: '2026-03-05' }));
  await renderScreen(() => <InvoiceCard invoice={invoice} onPayNow={() => undefined} />);
  expect(screen.getByText(word)).toBeVisible();
  expect(screen.queryByText(/Pay Now|Due Date/)).toBeNull();
});

it("gives the school's reason when it refuses, at the start and after a pull", async () => {
  school.reply(INVOICES, 200, { success: false, message: 'Closed today' });
  await open();
  expect(await screen.findByText('Closed today')).toBeVisible();
  expect(school.requestsTo(HISTORY)).toEqual([]);
  school.restore(INVOICES);
  press('Retry');
  expect(await screen.findByText('131,000 MMK')).toBeVisible();
  school.reply(HISTORY, 422, { message: 'Closed again' });
  await pullToRefresh();
  expect(await screen.findByText('Closed again')).toBeVisible();
  expect(screen.queryByRole('tab')).toBeNull();
});

it('asks for the children again when none is known', async () => {
  school.reply('GET /guardian/students', 422, {}, 1);
  await open();
  expect(await screen.findByText('No data available')).toBeVisible();
  await pullToRefresh();
  expect(await screen.findByText('131,000 MMK')).toBeVisible();
});

it('looks again for a payment that the school books late', async () => {
  await open();
  await screen.findByText('131,000 MMK');
  const timers = jest.spyOn(globalThis, 'setTimeout');
  act(() => noteSent('fees'));
  const look = timers.mock.calls.find(([, delay]) => delay === 10_000)?.[0];
  timers.mockRestore();
  await screen.findByText('131,000 MMK');
  answer(INVOICES, { invoices: [] });
  await act(async () => look?.());
  expect(await screen.findByText('No unpaid invoices')).toBeVisible();
});

it('never shows after a payment what was due before', async () => {
  await open();
  await screen.findByText('131,000 MMK');
  school.reply(INVOICES, 422, {}, 1);
  act(() => noteSent('fees'));
  expect(screen.queryByText('131,000 MMK')).toBeNull();
  await screen.findByText('Retry');
  answer(INVOICES, { invoices: [] });
  press('Retry');
  expect(await screen.findByText('No unpaid invoices')).toBeVisible();
});
