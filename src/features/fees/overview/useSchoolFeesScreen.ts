import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { getFullUrl } from '@/components/fullUrl';
import { useChildLoad } from '@/core/account/useChildLoad';
import { extractApiErrorMessage } from '@/core/http/apiErrors';
import { confirm, listOf } from '@/core/http/replies';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { feesAPI } from '../feesService';
import type { FeePayment } from '../feeTypes';
import { type FeeInvoiceView, transformInvoice } from '../invoices';
import { paymentEvents } from '../paymentEvents';
import type { FeeTab } from './feeTabs';

async function getFees(studentId: RecordId) {
  const { data: due } = await confirm(feesAPI.getInvoices(studentId));
  const { data: history } = await confirm(feesAPI.getPaymentHistory(studentId));
  return { invoices: listOf(due?.invoices).map(transformInvoice), payments: listOf(history?.payments) };
}

export function useSchoolFeesScreen() {
  const { t } = useAppTranslation();
  const { navigate } = useNavigation();
  const [activeTab, setActiveTab] = useState<FeeTab>('unpaid');
  const [failure, setFailure] = useState('');
  const [receiptUrl, setReceiptUrl] = useState<string>();

  const { reloading, upToDate } = useLoadAfterSending(paymentEvents);
  const { child, data, ...load } = useChildLoad(
    { subject: 'fees', onFailure: (error) => setFailure(extractApiErrorMessage(error)), ...reloading },
    ({ id }) => upToDate(getFees(id)),
  );

  const studentId = child?.id;
  const payNow = useCallback(
    (invoiceData: FeeInvoiceView) => navigate('PaymentInstructions', { invoiceData, studentId }),
    [navigate, studentId],
  );
  const viewReceipt = useCallback(({ receipt_image_url }: FeePayment) => {
    const url = receipt_image_url ?? '';
    getFullUrl(url).then(setReceiptUrl, () => setReceiptUrl(url));
  }, []);
  const closeReceipt = useCallback(() => setReceiptUrl(undefined), []);

  return {
    // After a failed pull nobody must take what was due before for what is due now.
    load: { ...load, data: load.hasFailed ? undefined : data },
    failedText: child ? failure || 'Failed to load fees' : t('common.noData'),
    activeTab,
    setActiveTab,
    payNow,
    receiptUrl,
    viewReceipt,
    closeReceipt,
  };
}
