import { useMemo } from 'react';
import { useStudentContext } from '@/core/account/StudentContext';
import { ExplainedError } from '@/core/http/apiErrors';
import { findOnItsWay } from '@/core/http/deliver';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { ScreenProps } from '@/routing/defineRoutes';
import { feesAPI } from '../feesService';
import { type InvoiceToPay, readInvoiceToPay } from '../feeTypes';
import type { FeesParams } from '../routes';
import { getUnpaid } from './getUnpaid';
import { readLastUsed } from './lastUsedMethod';
import { paymentPlace } from './sendPayment';

async function loadAccounts() {
  const [methods, options, lastUsed] = await Promise.all([
    feesAPI.getPaymentMethods(),
    // A school without them gives no discount.
    feesAPI.getPaymentOptions().catch((error) => {
      if (error instanceof ExplainedError) return [];
      throw error;
    }),
    readLastUsed(),
  ]);
  return { methods, options, lastUsed };
}

/** To where the money can go, and what several months at once cost. */
export type PaymentAccounts = Awaited<ReturnType<typeof loadAccounts>>;

type PaymentPage = { accounts: PaymentAccounts; invoice?: InvoiceToPay };

/** Accounts are shown only for what is still to be paid: the other parent may have been quicker. */
async function loadPage(studentId: RecordId, invoiceId: RecordId, last?: PaymentPage): Promise<PaymentPage> {
  const [accounts, invoice] = await Promise.all([loadAccounts(), getUnpaid(studentId, invoiceId)]);
  // What is still being sent from here may have arrived already.
  const sentInvoice = findOnItsWay(paymentPlace(studentId, invoiceId)) && last?.invoice;
  return { accounts, invoice: sentInvoice || invoice };
}

export function usePaymentInstructionsScreen({ route }: ScreenProps<FeesParams, 'PaymentInstructions'>) {
  const { invoiceData, studentId } = route.params ?? {};
  // A push message can bring anything.
  const given = useMemo(() => readInvoiceToPay(invoiceData), [invoiceData]);
  const { students, isLoading, refreshSelectedStudent } = useStudentContext();
  // The invoice is this child's, whichever is chosen by now.
  const child = students.find(({ id }) => isSameId(id, studentId));
  const load = useKeyedLoad<PaymentPage>(
    child && given.id ? paymentPlace(child.id, given.id) : null,
    (last) => loadPage(child?.id ?? '', given.id, last),
    { refreshesOnReturn: 'always', givesOnlyNewest: true },
  );
  const { data } = load;

  const findProblem = () => {
    if (!given.id) return 'Invoice data not found';
    if (!child) return isLoading ? undefined : 'Student not found. Please select a student first.';
    return load.status === 'loading' ? undefined : load.reason || 'Failed to load payment data';
  };
  return {
    invoiceNumber: given.invoice_number,
    ready: child && data?.invoice && { ...data, child, invoice: data.invoice, lookAgain: load.loadQuietly },
    isClosed: !!data && !data.invoice,
    problem: findProblem(),
    retry: students.length === 0 ? refreshSelectedStudent : load.reload,
  };
}
