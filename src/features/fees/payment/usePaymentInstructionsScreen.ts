import { useMemo } from 'react';
import { useStudentContext } from '@/core/account/StudentContext';
import { ExplainedError } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { ScreenProps } from '@/routing/defineRoutes';
import { feesAPI } from '../feesService';
import { readInvoiceToPay } from '../feeTypes';
import type { FeesParams } from '../routes';
import { readLastUsed } from './lastUsedMethod';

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

export function usePaymentInstructionsScreen({ route }: ScreenProps<FeesParams, 'PaymentInstructions'>) {
  const { invoiceData, studentId } = route.params ?? {};
  // A push message can bring anything.
  const given = useMemo(() => readInvoiceToPay(invoiceData), [invoiceData]);
  const invoice = given.id ? given : undefined;
  const { students, isLoading, refreshSelectedStudent } = useStudentContext();
  // The invoice is this child's, whichever is chosen by now.
  const child = students.find(({ id }) => isSameId(id, studentId));
  const load = useKeyedLoad(child && invoice ? 'accounts' : null, loadAccounts);

  const findProblem = () => {
    if (!invoice) return 'Invoice data not found';
    if (!child) return isLoading ? undefined : 'Student not found. Please select a student first.';
    return load.status === 'loading' ? undefined : load.reason || 'Failed to load payment data';
  };
  return {
    ready: child && invoice && load.data && { child, invoice, accounts: load.data },
    problem: findProblem(),
    retry: students.length === 0 ? refreshSelectedStudent : load.reload,
  };
}
