import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { pause } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { slowPictures } from '@tests/slowPictures';
import type { ComponentProps } from 'react';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { markSessionEnded } from '@/core/session/rememberSession';
import { hasDraft } from '@/core/session/useDraft';
import { pickPictures, toDataUrl } from '@/platform/pictures';
import type { PicturePick } from '@/platform/pictureTypes';
import { store } from '@/platform/store';
import { feesAPI } from '../feesService';
import type { FeeInvoice, PaymentSubmission } from '../feeTypes';
import { PaymentInstructionsScreen } from './PaymentInstructionsScreen';

jest.mock('@/platform/pictures', () => ({ pickPictures: jest.fn(), toDataUrl: jest.fn(async () => RECEIPT) }));
jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn(async () => true) }));

// Not the child that is chosen: its invoice stays its own.
const CHILD = 1003;
const SUBMIT = `POST /students/${CHILD}/payments/submit`;
const INVOICES = `GET /students/${CHILD}/invoices`;
const HISTORY = `GET /students/${CHILD}/payments/history`;
const RECEIPT = 'data:image/jpeg;base64,AAAA';
const aPicture = { uri: 'file:a', name: 'a.jpg', type: 'image/jpeg', size: 1 };
const MAY_BE_TAKEN =
  'Your payment may have reached the school. Look under “Pending” in School Fees before you pay again.';

const tuition = {
  id: 71,
  fee_name: 'Tuition',
  amount: '50000.00',
  supports_payment_period: true,
  supports_discount: true,
};
const anInvoice = (...fees: object[]) => ({ id: 7, invoice_number: 'INV-7', fees });

const open = async (invoiceData: object = anInvoice(tuition)) => {
  school.answer(INVOICES, { invoices: [invoiceData] });
  await renderScreen(PaymentInstructionsScreen, { invoiceData, studentId: CHILD }, { as: 'guardian' });
  await screen.findByText(/^(Payment Type|Retry)$/);
};
/** The school's own invoice, which payments change. */
const openOwn = async () => {
  await signInAs('guardian');
  const invoice = (await feesAPI.getInvoices(CHILD))[0] as FeeInvoice;
  await open(invoice);
  school.restore(INVOICES);
  return invoice;
};
/** The other parent does, on another phone: all, or a part. */
const payElsewhere = async ({ id, fees }: FeeInvoice, part?: number) => {
  const payment = { invoice_ids: [id], payment_method_id: 1, receipt_image: 'data:image/png;base64,AA==' };
  const fee_payment_details = [{ fee_id: fees[0]?.id, paid_amount: part, is_partial: true }];
  const more = part ? { payment_type: 'partial', fee_payment_details } : {};
  await act(() => feesAPI.submitPayment(CHILD, { ...payment, ...more } as PaymentSubmission));
};
const chooseMethod = async () => {
  fireEvent.press(screen.getByRole('tab', { name: 'Methods' }));
  fireEvent.press(screen.getAllByRole('button', { name: 'Copy' }).at(1) as never);
  await screen.findByText('Last Used Method');
};
const addReceipt = async (pick: PicturePick = { status: 'picked', pictures: [aPicture] }) => {
  jest.mocked(pickPictures).mockResolvedValueOnce(pick);
  press(/^(Upload|Change) Receipt$/);
  await act(async () => pressInAlert('Choose from Gallery'));
};
const submit = () => act(async () => pressInAlert('Submit'));
const payNow = () => screen.getByRole('button', { name: /^Pay Now/ });
/** The school takes it, and nobody can see so for a while. */
const payUnheard = async () => {
  school.lose(SUBMIT, 1);
  const answer = school.hold(SUBMIT);
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(school.requestsTo(SUBMIT)).toHaveLength(1));
  school.reply(HISTORY, 422, {});
  answer();
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', MAY_BE_TAKEN]));
  await pause();
  school.restore(HISTORY);
};

it('sends one payment for the child of the invoice, into the account whose number was copied', async () => {
  await open();
  const reference = screen.getByText(/^PGS-1003-1M-\d{6}$/).props.children;
  await chooseMethod();
  expect(screen.getByText(reference)).toBeVisible();
  expect(alerts()).toEqual([['Copied!', 'Account copied to clipboard']]);
  expect(payNow()).toBeDisabled();
  await addReceipt();
  fireEvent.press(screen.getByRole('radio', { name: /^3 month/ }));
  expect(screen.getByText('5% OFF')).toBeVisible();

  fireEvent.press(screen.getByRole('button', { name: 'Pay Now 142,500 MMK' }));
  expect(alerts().at(-1)?.[1]).toContain('INV-7\nAmount: 150,000 MMK\nPayment Type: Full Payment');
  school.reply(SUBMIT, 200, { success: true });
  await act(async () => {
    pressInAlert('Submit');
    pressInAlert('Submit');
  });
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  expect(school.requestsTo(SUBMIT).map(({ body }) => body)).toEqual([
    {
      invoice_ids: [7],
      payment_method_id: 2,
      payment_amount: 150_000,
      payment_type: 'full',
      payment_months: 3,
      payment_date: new Date().toISOString().slice(0, 10),
      receipt_image: RECEIPT,
      fee_payment_details: [
        {
          fee_id: 71,
          fee_name: 'Tuition',
          full_amount: 50_000,
          paid_amount: 150_000,
          is_partial: false,
          payment_months: 3,
        },
      ],
      notes: 'Full payment',
    },
  ]);
  expect(payNow()).toBeDisabled();
  expect(hasDraft(`fees/${CHILD}/7`)).toBe(false);

  // The next payment needs no further choice.
  await open();
  expect(await screen.findByText('Lotus Pay')).toBeVisible();
});

it('pays a part, and shows what is typed while it is typed', async () => {
  await open(anInvoice({ ...tuition, remaining_amount: '20000.00' }));
  await chooseMethod();
  await addReceipt();
  fireEvent.press(screen.getByRole('radio', { name: 'Partial Payment' }));
  const field = screen.getByLabelText('Tuition');
  const shown = ['2', '25', '250', '2500', '2500x'].map((text) => {
    fireEvent.changeText(field, text);
    return [field.props.value, payNow().props['aria-label'] ?? payNow().props.accessibilityLabel];
  });
  expect(shown).toEqual([
    ['2', 'Pay Now 1,000 MMK'],
    ['25', 'Pay Now 1,000 MMK'],
    ['250', 'Pay Now 1,000 MMK'],
    ['2500', 'Pay Now 2,500 MMK'],
    ['2500', 'Pay Now 2,500 MMK'],
  ]);
  fireEvent(field, 'blur');
  expect(field.props.value).toBe('2,500');
  expect(screen.getByText('17,500 MMK')).toBeVisible();

  school.reply(SUBMIT, 200, { success: true });
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(school.requestsTo(SUBMIT)).toHaveLength(1));
  expect(school.requestsTo(SUBMIT)[0]?.body).toMatchObject({
    payment_amount: 2500,
    payment_type: 'partial',
    payment_months: 1,
    fee_payment_details: [{ full_amount: 20_000, paid_amount: 2500, is_partial: true }],
    notes: 'Partial payment: 1 fee(s)',
  });
});

const LOST = 0;
it.each`
  what                            | status  | body                                                   | text
  ${'a refusal'}                  | ${422}  | ${{ success: false, message: 'Closed today' }}         | ${'Closed today'}
  ${'a refusal that answers 200'} | ${200}  | ${{ success: false, message: 'Invoice already paid' }} | ${'Invoice already paid'}
  ${'a refusal without a reason'} | ${200}  | ${{ success: false }}                                  | ${'Failed to submit payment. Please try again.'}
  ${'a lost answer'}              | ${LOST} | ${{}}                                                  | ${MAY_BE_TAKEN}
  ${'a crash'}                    | ${500}  | ${{ message: 'Server error' }}                         | ${MAY_BE_TAKEN}
  ${'an impatient gateway'}       | ${504}  | ${{}}                                                  | ${MAY_BE_TAKEN}
  ${'an answer that is none'}     | ${200}  | ${'<html>Sign in to this network</html>'}              | ${MAY_BE_TAKEN}
`('keeps the form after $what, and sends nothing by itself', async ({ status, body, text }) => {
  await open();
  await chooseMethod();
  await addReceipt();
  if (status === LOST) school.drop(SUBMIT);
  else school.reply(SUBMIT, status, body);
  const answer = school.hold(SUBMIT);
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(school.requestsTo(SUBMIT)).toHaveLength(1));
  // Nobody can look whether it has arrived.
  school.reply(HISTORY, 422, {});
  answer();
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', text]));
  expect(school.requestsTo(SUBMIT)).toHaveLength(1);
  expect(screen.getByText('Receipt Image Selected')).toBeVisible();
  expect(payNow()).toBeEnabled();
});

it('pays once when the answer is lost, and knows it, though the school leaves the invoice open', async () => {
  const invoice = await openOwn();
  school.answer(INVOICES, { invoices: [invoice] });
  school.lose(SUBMIT);
  await chooseMethod();
  await addReceipt();
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  expect(school.requestsTo(SUBMIT)).toHaveLength(1);
});

it('calls no second transfer of the same sum sent when only the first has arrived', async () => {
  const invoice = await openOwn();
  school.answer(INVOICES, { invoices: [invoice] });
  await chooseMethod();
  await addReceipt();
  await payUnheard();
  const second: PicturePick = { status: 'picked', pictures: [{ ...aPicture, size: 2 }] };
  await addReceipt(second);
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[1]).toMatch(/What you have changed since was not sent/));

  // What is entered next is another one, also when the camera has ended the app.
  school.reply(SUBMIT, 200, { success: true });
  await addReceipt(second);
  screen.unmount();
  markSessionEnded();
  await open(invoice);
  await screen.findByText('Receipt Image Selected');
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  expect(school.requestsTo(SUBMIT)).toHaveLength(2);
});

it.each<[string, (enter: ReturnType<typeof watchAppState>) => unknown]>([
  ['while this one is at the bank', (enter) => enter('active')],
  [
    'before this one goes to the bank',
    () => fireEvent.press(screen.getAllByRole('button', { name: 'Copy' })[0] as never),
  ],
  [
    'in the last moment',
    async () => {
      fireEvent.press(payNow());
      await submit();
    },
  ],
])('leads nobody to pay what the other parent has paid %s', async (_when, goOn) => {
  const enter = watchAppState();
  const invoice = await openOwn();
  await chooseMethod();
  await addReceipt();
  await payElsewhere(invoice);
  await goOn(enter);
  expect(await screen.findByText(/^This invoice has been paid/)).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Copy' })).toBeNull();
  expect(school.requestsTo(SUBMIT)).toHaveLength(1);
});

it('pays what is left when the other parent has just paid a part, with the same receipt', async () => {
  const fees = renderHook(() => useLoadAfterSending('fees')).result;
  const invoice = await openOwn();
  await chooseMethod();
  await addReceipt();
  await payElsewhere(invoice, 20_000);
  const { visit } = fees.current;
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[1]).toMatch(/^The amount due has changed/));
  expect(fees.current.visit).toBeGreaterThan(visit);
  fireEvent.press(await screen.findByRole('button', { name: 'Pay Now 30,000 MMK' }));
  // The receipt may be over what was due before.
  expect(alerts().at(-1)?.[1]).toMatch(/it was 50,000 MMK/);
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  expect(school.requestsTo(SUBMIT).map(({ body }) => body)).toMatchObject([{}, { payment_amount: 30_000 }]);
  await pause();
  // Nothing behind the good news warns of what was just done.
  expect(payNow()).toBeDisabled();
});

it.each<[string, (invoice: FeeInvoice, enter: ReturnType<typeof watchAppState>) => unknown]>([
  [
    'the form is opened again',
    (invoiceData) => renderScreen(PaymentInstructionsScreen, { invoiceData, studentId: CHILD }, { as: 'guardian' }),
  ],
  ['somebody comes back to the form', (_invoice, enter) => enter('active')],
])('says that a part has arrived after all, and begins the next one anew, when %s', async (_when, comeBack) => {
  const enter = watchAppState();
  const invoice = await openOwn();
  await chooseMethod();
  await addReceipt();
  fireEvent.press(screen.getByRole('radio', { name: 'Partial Payment' }));
  fireEvent.changeText(screen.getByLabelText('Tuition'), '20000');
  await payUnheard();
  expect(screen.getByText(/it was 50,000 MMK/)).toBeVisible();
  await comeBack(invoice, enter);
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  // Until it was read, the app may end.
  expect(screen.getByText('Receipt Image Selected')).toBeVisible();
  await enter('active');
  await pause();
  expect(alerts().filter(([title]) => title === 'Success')).toHaveLength(1);
  act(() => pressInAlert('OK'));
  expect(screen.getByRole('button', { name: 'Pay Now 30,000 MMK' })).toBeDisabled();
  expect(screen.queryByText(/it was 50,000 MMK/)).toBeNull();
  await addReceipt();
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  expect(school.requestsTo(SUBMIT)).toHaveLength(2);
});

it('pays the next part with a receipt that came while it said that the last one has arrived', async () => {
  const enter = watchAppState();
  await openOwn();
  await chooseMethod();
  await addReceipt();
  fireEvent.press(screen.getByRole('radio', { name: 'Partial Payment' }));
  fireEvent.changeText(screen.getByLabelText('Tuition'), '20000');
  await payUnheard();
  let finish = (_pick: PicturePick) => {};
  jest.mocked(pickPictures).mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  press('Change Receipt');
  await act(async () => pressInAlert('Choose from Gallery'));
  await enter('active');
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  await act(async () => finish({ status: 'picked', pictures: [{ ...aPicture, size: 2 }] }));
  act(() => pressInAlert('OK'));
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[0]).not.toBe('Confirm Payment'));
  expect(alerts().at(-1)?.[0]).toBe('Success');
  expect(school.requestsTo(SUBMIT)).toHaveLength(2);
});

it('pays with the receipt that was chosen last, however long it takes', async () => {
  await openOwn();
  await chooseMethod();
  await addReceipt();
  const finish = slowPictures();
  press('Change Receipt');
  await act(async () => pressInAlert('Choose from Gallery'));
  expect(payNow()).toBeBusy();
  expect(screen.getByRole('button', { name: 'Change Receipt' })).toBeBusy();
  const right = { ...aPicture, uri: 'file:b' };
  await finish(right);
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  expect(jest.mocked(toDataUrl).mock.calls).toEqual([[right, expect.anything()]]);
});

it("takes none of the other parent's payments for its own", async () => {
  await signInAs('guardian');
  await payElsewhere((await feesAPI.getInvoices(CHILD))[0] as FeeInvoice, 1000);
  const invoice = await openOwn();
  await chooseMethod();
  await addReceipt();
  fireEvent.press(screen.getByRole('radio', { name: 'Partial Payment' }));
  fireEvent.changeText(screen.getByLabelText('Tuition'), '1000');
  school.drop(SUBMIT, 1);
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', MAY_BE_TAKEN]));
  await payElsewhere(invoice, 2000);
  // Nor one that the school has rejected.
  const fee_details = [{ id: invoice.fees[0]?.id, is_partial: true, paid_amount: 1000 }];
  const payments = [{ id: 99, status: 'rejected', fee_details }, ...(await feesAPI.getPaymentHistory(CHILD))];
  school.answer(HISTORY, { payments });
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[1]).toMatch(/^The amount due has changed/));
  expect(screen.getByText('Receipt Image Selected')).toBeVisible();
});

it('keeps the receipt of a payment that may never have arrived', async () => {
  await signInAs('guardian');
  await payElsewhere((await feesAPI.getInvoices(CHILD))[0] as FeeInvoice, 1000);
  await openOwn();
  await chooseMethod();
  await addReceipt();
  fireEvent.press(screen.getByRole('radio', { name: 'Partial Payment' }));
  fireEvent.changeText(screen.getByLabelText('Tuition'), '1000');
  school.reply(HISTORY, 422, {});
  school.drop(SUBMIT, 1);
  const answer = school.hold(SUBMIT);
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(school.requestsTo(SUBMIT)).toHaveLength(2));
  school.restore(HISTORY);
  answer();
  await waitFor(() => expect(alerts().at(-1)?.[0]).not.toBe('Confirm Payment'));
  await pause();
  expect(alerts().at(-1)).toEqual(['Error', MAY_BE_TAKEN]);
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(alerts().at(-1)?.[1]).toMatch(/, or one just like it/));
  expect(screen.getByText('Receipt Image Selected')).toBeVisible();
});

it('sends nothing while it cannot see what others have paid, nor twice when somebody comes back meanwhile', async () => {
  await open();
  await chooseMethod();
  await addReceipt();
  const looks = school.requestsTo(INVOICES).length;
  school.reply(INVOICES, 422, {});
  const answer = school.hold(INVOICES);
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(school.requestsTo(INVOICES)).toHaveLength(looks + 1));
  school.restore(INVOICES);
  screen.unmount();
  await open();
  await addReceipt();
  expect(payNow()).toBeBusy();
  answer();
  await waitFor(() =>
    expect(alerts().at(-1)).toEqual(['Error', expect.stringContaining('Failed to submit payment. Please try again.')]),
  );
  expect(school.requestsTo(SUBMIT)).toEqual([]);
});

it('does not pay again when somebody leaves while it sends and opens the invoice anew', async () => {
  const release = school.hold(SUBMIT);
  school.reply(SUBMIT, 200, { success: true });
  await open();
  await chooseMethod();
  await addReceipt();
  fireEvent.press(payNow());
  await submit();
  screen.unmount();

  await open();
  await addReceipt();
  expect(payNow()).toBeBusy();
  release();
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  expect(payNow()).toBeDisabled();
});

let goTo: (route: 'SchoolFees') => void;
function PaymentPage(props: ComponentProps<typeof PaymentInstructionsScreen>) {
  goTo = props.navigation.navigate;
  return <PaymentInstructionsScreen {...props} />;
}

it('says whose payment it was to somebody who has gone on to another page', async () => {
  school.answer(INVOICES, { invoices: [anInvoice(tuition)] });
  await renderScreen(PaymentPage, { invoiceData: anInvoice(tuition), studentId: CHILD }, { as: 'guardian' });
  await screen.findByText('Payment Type');
  await chooseMethod();
  await addReceipt();
  const release = school.hold(SUBMIT);
  school.reply(SUBMIT, 200, { success: true });
  fireEvent.press(payNow());
  await submit();
  act(() => goTo('SchoolFees'));
  release();
  await waitFor(() => expect(alerts().at(-1)?.[1]).toMatch(/days\.\n\nSu Myat Oo, INV-7$/));
});

it('pays only for one period at a time, and overdue invoices only in full', async () => {
  await open();
  fireEvent.press(screen.getByRole('radio', { name: 'Partial Payment' }));
  fireEvent.changeText(screen.getByLabelText('Tuition'), '20000');
  await open(anInvoice({ ...tuition, due_date: 'Jan 5, 2025' }));
  // The money may have been on its way by then.
  expect(screen.getByText(/it was 20,000 MMK/)).toBeVisible();

  const overdue = { id: 72, fee_name: 'Ferry', amount: 1, due_date: 'Jan 5, 2025', supports_payment_period: true };
  await open(anInvoice(tuition, overdue));
  await chooseMethod();
  await addReceipt();
  expect(screen.getByRole('radio', { name: /^Partial Payment/ })).toBeDisabled();
  fireEvent.press(screen.getByRole('radio', { name: '6 month -10%' }));
  const earlier = alerts();
  fireEvent.press(payNow());
  expect(alerts().slice(earlier.length)).toEqual([
    ['Different Payment Periods', expect.stringContaining('\n\nSelected periods: 6, 1 months\n\n')],
  ]);
});

it('takes no account for granted that the school has changed', async () => {
  await open();
  await chooseMethod();
  const changed = { id: 2, name: 'Lotus Pay', type: 'wallet', account_name: 'School', account_number: '09 999' };
  school.answer('GET /payment-methods', { payment_methods: [changed] });
  expect(await store.getItem('@last_used_payment_method')).toContain('09 250 000 301');
  await open();
  expect(screen.queryByText('Last Used Method')).toBeNull();
});

it.each`
  what                    | pick                                             | text
  ${'no camera'}          | ${{ status: 'refused' }}                         | ${'Failed to select image: The app is not allowed to use the camera.'}
  ${'no picker'}          | ${{ status: 'unopened', reason: 'Error: Busy' }} | ${'Failed to open image picker: Error: Busy'}
  ${'an unreadable file'} | ${{ status: 'failed' }}                          | ${'Failed to process image. Please try again.'}
`('keeps the last receipt when there is $what', async ({ pick, text }) => {
  await open();
  await addReceipt();
  await addReceipt(pick);
  expect(alerts().at(-1)).toEqual(['Error', text]);
  expect(screen.getByText('Receipt Image Selected')).toBeVisible();
});

it('says that a receipt could not be read, and sends nothing', async () => {
  await open();
  await chooseMethod();
  await addReceipt();
  jest.mocked(toDataUrl).mockRejectedValueOnce(new Error());
  fireEvent.press(payNow());
  await submit();
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', 'Failed to process image. Please try again.']));
  expect(school.requestsTo(SUBMIT)).toEqual([]);
});

it.each`
  what                  | invoice        | child        | text
  ${'no invoice'}       | ${'7'}         | ${CHILD}     | ${'Invoice data not found'}
  ${'an unknown child'} | ${anInvoice()} | ${1}         | ${'Student not found. Please select a student first.'}
  ${'no child'}         | ${anInvoice()} | ${undefined} | ${'Student not found. Please select a student first.'}
`('pays nothing for $what', async ({ invoice, child, text }) => {
  await renderScreen(PaymentInstructionsScreen, { invoiceData: invoice, studentId: child }, { as: 'guardian' });
  expect(await screen.findByText(text)).toBeVisible();
});

it('says why the accounts did not load, and asks again for them and for the children', async () => {
  school.reply('GET /payment-methods', 200, { success: false, message: 'Closed today' }, 1);
  await open();
  expect(screen.getByText('Closed today')).toBeVisible();
  press('Retry');
  expect(await screen.findByText('Payment Type')).toBeVisible();

  const childrenRoute = 'GET /guardian/students';
  school.reply(childrenRoute, 422, {}, 1);
  await open();
  expect(screen.getByText(/^Student not found/)).toBeVisible();
  press('Retry');
  expect(await screen.findByText('Payment Type')).toBeVisible();
});
