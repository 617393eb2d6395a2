import { useState } from 'react';
import { useStudentContext } from '@/core/account/StudentContext';
import { extractApiErrorMessage } from '@/core/http/apiErrors';
import { confirm, listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { ScreenProps } from '@/routing/defineRoutes';
import { feesAPI } from '../feesService';
import type { FeesParams } from '../routes';
import { readLastUsed } from './lastUsedMethod';

async function loadAccounts() {
  const [methods, options, lastUsed] = await Promise.all([
    confirm(feesAPI.getPaymentMethods()),
    feesAPI.getPaymentOptions(),
    readLastUsed(),
  ]);
  return {
    methods: listOf(methods.data?.payment_methods),
    // A school without them gives no discount.
    options: options?.success === true ? listOf(options.data?.payment_options) : [],
    lastUsed,
  };
}

/** To where the money can go, and what several months at once cost. */
export type PaymentAccounts = Awaited<ReturnType<typeof loadAccounts>>;

export function usePaymentInstructionsScreen({ route }: ScreenProps<FeesParams, 'PaymentInstructions'>) {
  const { invoiceData, studentId } = route.params ?? {};
  // A push message can bring anything.
  const invoice = invoiceData?.id ? invoiceData : undefined;
  const { students, isLoading, refreshSelectedStudent } = useStudentContext();
  // The invoice is this child's, whichever is chosen by now.
  const child = students.find(({ id }) => isSameId(id, studentId));
  const [failure, setFailure] = useState('');
  const load = useKeyedLoad(child && invoice ? 'accounts' : null, loadAccounts, {
    onFailure: (error) => setFailure(extractApiErrorMessage(error)),
  });

  const findProblem = () => {
    if (!invoice) return 'Invoice data not found';
    if (!child) return isLoading ? undefined : 'Student not found. Please select a student first.';
    return load.status === 'loading' ? undefined : failure || 'Failed to load payment data';
  };
  return {
    ready: child && invoice && load.data && { child, invoice, accounts: load.data },
    problem: findProblem(),
    retry: students.length === 0 ? refreshSelectedStudent : load.reload,
  };
}
