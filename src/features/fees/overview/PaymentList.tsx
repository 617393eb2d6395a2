import { useCallback } from 'react';
import { useSheetClearance } from '@/components/BottomSheet';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { FeePayment } from '../feeTypes';
import { EmptyTabIcon } from './EmptyTabIcon';
import { FEE_TABS, type HistoryTab, paymentsUnder } from './feeTabs';
import { InfoCard } from './InfoCard';
import { PaymentHistoryCard } from './PaymentHistoryCard';

type PaymentListProps = {
  load: ListLoad;
  tab: HistoryTab;
  payments: FeePayment[];
  onViewReceipt: (payment: FeePayment) => void;
};

/** The payments that wait for the school, were rejected or were accepted. */
export function PaymentList({ load, tab, payments, onViewReceipt }: PaymentListProps) {
  const { t } = useAppTranslation();
  const paddingBottom = useSheetClearance();
  const rows = paymentsUnder(tab, payments);
  const renderPayment = useCallback(
    ({ item }: { item: FeePayment }) => <PaymentHistoryCard payment={item} tab={tab} onViewReceipt={onViewReceipt} />,
    [tab, onViewReceipt],
  );
  return (
    <LoadedList
      load={load}
      data={rows}
      renderItem={renderPayment}
      ListFooterComponent={
        tab === 'pending' && rows.length > 0 ? (
          <InfoCard title={t('fees.pendingVerificationInfo')} text={t('fees.pendingVerificationInfoText')} />
        ) : null
      }
      emptyIcon={<EmptyTabIcon tab={tab} />}
      emptyText={t(FEE_TABS[tab].emptyKey)}
      contentContainerStyle={{ paddingBottom }}
    />
  );
}
