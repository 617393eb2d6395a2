import { isCancel } from 'axios';
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { useArePicturesComing, usePicturePicking } from '@/components/attachments/usePicturePicking';
import { formatMmk } from '@/components/formatMmk';
import { reasonOf } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { ArrivedEarlier, NoAnswer } from '@/core/http/apiErrors';
import { noteSent } from '@/core/http/deliver';
import { useAfterEarlierVisit } from '@/core/http/useAfterEarlierVisit';
import { useSending } from '@/core/http/useSending';
import type { RecordId, SelectedStudent } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { useToday } from '@/dates/useToday';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import type { PickedFile } from '@/platform/formFileTypes';
import type { InvoiceToPay, PaymentMethod } from '../feeTypes';
import { findListed, rememberMethod } from './lastUsedMethod';
import {
  dueOf,
  FULL_PAYMENT,
  isOverdueOn,
  linesOf,
  PAYMENT_TYPES,
  type PaymentChoice,
  type PaymentType,
  periodsOf,
  totalsOf,
} from './paymentRules';
import { problemOfReceipt, RECEIPT_PICTURE } from './problemOfReceipt';
import { hasArrived, type Payment, paymentPlace, sendPayment } from './sendPayment';
import { useCopying } from './useCopying';
import type { PaymentAccounts } from './usePaymentInstructionsScreen';

export type PaymentFormProps = {
  child: SelectedStudent;
  invoice: InvoiceToPay;
  accounts: PaymentAccounts;
  /** Asks the school whether the invoice is still to be paid. */
  lookAgain: () => void;
  /** The payment has been taken and the guardian has read so. */
  onDone: () => void;
};

/** `openedAt` is part of the number that the guardian writes on the transfer, which may be over what was due by then. */
type PaymentDraft = PaymentChoice & { openedAt: number; dueThen?: number; receipt?: PickedFile };

/** The forms of which it was told that they have arrived after all: their alert may still be open. */
const toldOf = new Set<number>();

const tellError = (message: string) => showAlert('Error', message);

const writePeriodProblem = (periods: number[]) =>
  [
    'You have selected different payment periods for different fees. Currently, the system requires all fees to have the same payment period.',
    `Selected periods: ${periods.join(', ')} months`,
    'Please select the same period for all fees.',
  ].join('\n\n');

/** One payment of one invoice, from the first choice to the school's answer. */
export function usePayment({ child, invoice, accounts, lookAgain, onDone }: PaymentFormProps) {
  const { methods, options } = accounts;
  const { fees } = invoice;
  const due = dueOf(fees);
  const isOverdue = isOverdueOn(useToday(), fees);
  const place = paymentPlace(child.id, invoice.id);
  const [now, setNow] = useState(Date.now);
  const [choice, setChoice, forget] = useDraft<PaymentDraft>(place, { ...FULL_PAYMENT, openedAt: now, dueThen: due });
  const { openedAt, receipt, dueThen = due } = choice;
  // Keeps `openedAt` from the first visit on, though nothing has been chosen: it may stand on the transfer already.
  useEffect(() => setChoice((last) => ({ ...last })), [setChoice]);
  const [lastUsed, setLastUsed] = useState(accounts.lastUsed);
  const { isLoading: isSending, send } = useSending(place);
  useAfterEarlierVisit(place, lookAgain);
  const nameIfLeft = useNameIfLeft();
  const copy = useCopying();

  const type = isOverdue ? 'full' : choice.type;
  const lines = linesOf(fees, { ...choice, type });
  const totals = totalsOf(lines, options);
  // The transfer may be from before the invoice was overdue, and over the part that was chosen then.
  const isPartBarred = dueThen === due && type !== choice.type;
  const amountThen = isPartBarred ? totalsOf(linesOf(fees, choice), options).total : dueThen;
  const dueChange = amountThen === due ? '' : i18n.t('payment.amountWas', { amount: formatMmk(amountThen) });
  const method = findListed(methods, lastUsed);

  /** Each change begins with all that is due. */
  const choosePaymentType = (type: PaymentType) =>
    setChoice((last) => (last.type === type ? last : { ...last, type, partialAmounts: {} }));
  const chooseMonths = (feeId: RecordId, months: number) =>
    setChoice((last) => ({ ...last, months: { ...last.months, [feeId]: months } }));
  const changeAmount = (feeId: RecordId, amount: number) =>
    setChoice((last) => ({ ...last, partialAmounts: { ...last.partialAmounts, [feeId]: amount } }));

  /** Whoever copies an account number is about to pay into that account. */
  const copyAccountNumber = (copied: PaymentMethod, label: string) => {
    setLastUsed(rememberMethod(copied));
    lookAgain();
    void copy(label, copied.account_number);
  };

  const pickReceipt = usePicturePicking(place, RECEIPT_PICTURE, (pick) => {
    const problem = problemOfReceipt(pick);
    if (problem) tellError(problem);
    if (pick.status === 'picked') setChoice((last) => ({ ...last, receipt: pick.pictures[0] }));
  });
  const askForReceipt = () =>
    showAlert('Select Receipt', 'Choose how to upload your receipt', [
      { text: 'Take Photo', onPress: () => void pickReceipt('camera') },
      { text: 'Choose from Gallery', onPress: () => void pickReceipt('library') },
      { text: 'Cancel', style: 'cancel' },
    ]);

  const namePayment = (text: string) => nameIfLeft(text, child.name, invoice.invoice_number);
  const tellSuccess = (onRead: () => void) => {
    const text = 'Payment submitted successfully! It will be verified within 1-2 business days.';
    showAlert('Success', namePayment(text), [{ text: 'OK', onPress: onRead }], { cancelable: false });
  };

  const tellArrival = useEffectEvent(() => {
    if (isSending || toldOf.has(openedAt)) return;
    toldOf.add(openedAt);
    const nextPart = { ...FULL_PAYMENT, dueThen: due };
    // Only once it was read: the phone may end the app before. What was picked meanwhile is of another transfer.
    tellSuccess(() => setChoice((last) => ({ ...(last.receipt === receipt ? nextPart : last), openedAt: Date.now() })));
  });
  // Each time the page has loaded, as a payment of which no answer came may have arrived after all.
  useEffect(() => {
    if (!receipt) return;
    let isAwaited = true;
    hasArrived({ studentId: child.id, invoice, openedAt, receipt }).then(
      (isThere) => isThere && isAwaited && tellArrival(),
      () => undefined,
    );
    return () => {
      isAwaited = false;
    };
  }, [child.id, invoice, openedAt, receipt]);

  const pay = (payment: Payment, method: PaymentMethod) =>
    send(async () => {
      try {
        await sendPayment(payment);
      } catch (error) {
        if (isCancel(error)) return;
        // Not after a success: behind the good news it would say that no more is to be transferred.
        lookAgain();
        if (error instanceof ArrivedEarlier && error.isCertain) {
          forget();
          // What is entered next is another transfer, also after the app has ended.
          setNow(Date.now());
        }
        // The other parent may have paid it: then what led here is old.
        noteSent(place);
        const reason = error instanceof NoAnswer ? i18n.t('payment.mayHaveArrived') : reasonOf(error);
        return tellError(namePayment(reason || 'Failed to submit payment. Please try again.'));
      }
      forget();
      setLastUsed(rememberMethod(method));
      tellSuccess(onDone);
    });

  const askToPay = () => {
    // What is being typed then stands as it counts.
    Keyboard.dismiss();
    if (!method || !receipt) return tellError('Please select payment method and upload receipt');
    const periods = periodsOf(lines);
    if (type === 'full' && periods.length > 1)
      return showAlert('Different Payment Periods', writePeriodProblem(periods));
    // Exactly what the question speaks of is sent, whatever changes meanwhile.
    const payment = { studentId: child.id, invoice, openedAt, methodId: method.id, type, lines, receipt };
    const question = [
      'Are you sure you want to submit this payment?',
      `${invoice.invoice_number}\nAmount: ${formatMmk(totals.subtotal)}\nPayment Type: ${PAYMENT_TYPES[type]}`.trim(),
      dueChange,
      'Once submitted, your payment will be verified within 1-2 business days.',
    ]
      .filter(Boolean)
      .join('\n\n');
    showAlert('Confirm Payment', question, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Submit', onPress: () => void pay(payment, method) },
    ]);
  };

  return {
    openedAt,
    type,
    isOverdue,
    lines,
    totals,
    dueChange,
    method,
    lastUsedDate: lastUsed?.lastUsedDate,
    receipt,
    isReceiptComing: useArePicturesComing(place),
    isSending,
    canPay: !!method && !!receipt,
    choosePaymentType,
    chooseMonths,
    changeAmount,
    copyAccountNumber,
    askForReceipt,
    askToPay,
  };
}
