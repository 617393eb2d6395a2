import { isSameId } from '@/core/session/ids';
import { ownedStore } from '@/core/session/ownedStore';
import type { RecordId } from '@/core/session/types';
import { rightNow } from '@/dates/schoolClock';
import type { PaymentMethod } from '../feeTypes';

const KEY = '@last_used_payment_method';

export type LastUsedPaymentMethod = {
  methodId: RecordId;
  methodName: string;
  accountNumber: string;
  lastUsedDate: string;
  paymentAmount: number;
  paymentMonths: number;
};

export const readLastUsed = () => ownedStore.read<LastUsedPaymentMethod>(KEY).catch(() => null);

/** Remembers the method for the next payment, if the phone can; what it gives holds for this one in any case. */
export function rememberMethod({ id, name, account_number }: PaymentMethod): LastUsedPaymentMethod {
  const lastUsed = {
    methodId: id,
    methodName: name,
    accountNumber: account_number,
    lastUsedDate: rightNow().toISOString(),
    paymentAmount: 0,
    paymentMonths: 1,
  };
  ownedStore.write(KEY, lastUsed).catch(() => undefined);
  return lastUsed;
}

/** Money must not go to an account that the school no longer lists, or that has another number by now. */
export const findListed = (methods: PaymentMethod[], lastUsed: LastUsedPaymentMethod | null) =>
  methods.find(
    ({ id, account_number }) =>
      isSameId(id, lastUsed?.methodId) && String(account_number) === String(lastUsed?.accountNumber),
  );
