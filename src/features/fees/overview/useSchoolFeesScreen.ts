import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { getFullUrl } from '@/components/fullUrl';
import { useChildLoad } from '@/core/account/useChildLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { feesAPI } from '../feesService';
import type { FeePayment } from '../feeTypes';
import { type FeeInvoiceView, transformInvoice } from '../invoices';
import type { FeeTab } from './feeTabs';

/** A school that was too slow to answer may book a payment only by then. */
const LATE_LOOKS_AFTER_MS = [10_000, 30_000, 60_000];

async function getFees(studentId: RecordId) {
  const invoices = (await feesAPI.getInvoices(studentId)).map(transformInvoice);
  return { invoices, payments: await feesAPI.getPaymentHistory(studentId) };
}

export function useSchoolFeesScreen() {
  const { t } = useAppTranslation();
  const { navigate } = useNavigation();
  const [activeTab, setActiveTab] = useState<FeeTab>('unpaid');
  const [receiptUrl, setReceiptUrl] = useState<string>();

  const { visit } = useLoadAfterSending('fees');
  // The payment form may have found that the other parent has paid.
  const options = { subject: 'fees', givesOnlyNewest: true, refreshesOnReturn: true, visit };
  const load = useChildLoad(options, ({ id }) => getFees(id));
  const { child, reason, loadQuietly } = load;
  useEffect(() => {
    if (visit === 1) return;
    const looks = LATE_LOOKS_AFTER_MS.map((delay) => setTimeout(loadQuietly, delay));
    return () => looks.forEach(clearTimeout);
  }, [visit, loadQuietly]);

  const studentId = child?.id;
  const payNow = useCallback(
    (invoiceData: FeeInvoiceView) => navigate('PaymentInstructions', { invoiceData, studentId }),
    [navigate, studentId],
  );
  const viewReceipt = useCallback(({ receipt_image_url }: FeePayment) => {
    getFullUrl(receipt_image_url).then(setReceiptUrl, () => setReceiptUrl(receipt_image_url));
  }, []);
  const closeReceipt = useCallback(() => setReceiptUrl(undefined), []);

  return {
    childName: child?.name,
    load,
    failedText: child ? reason || 'Failed to load fees' : t('common.noData'),
    activeTab,
    setActiveTab,
    payNow,
    receiptUrl,
    viewReceipt,
    closeReceipt,
  };
}
