import { useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing } from '@/theme';
import { byDueDate, calculateTotalUnpaid, type FeeInvoiceView, getNextDueDate, unpaidOf } from '../invoices';
import { EmptyTabIcon } from './EmptyTabIcon';
import { FEE_TABS } from './feeTabs';
import { InfoCard } from './InfoCard';
import { InvoiceCard } from './InvoiceCard';
import { SummaryCard } from './SummaryCard';

const TITLE_KEYS = { monthly: 'fees.monthlyFees', 'one-time': 'fees.additionalFees' };

type UnpaidListProps = {
  load: ListLoad;
  invoices: FeeInvoiceView[];
  onPayNow: (invoice: FeeInvoiceView) => void;
};

/** What is still to be paid: monthly invoices first, each kind by its due date. */
export function UnpaidList({ load, invoices, onPayNow }: UnpaidListProps) {
  const { t } = useAppTranslation();
  const paddingBottom = useSheetClearance();
  const rows = useMemo(() => {
    const unpaid = unpaidOf(invoices).sort(byDueDate);
    return (['monthly', 'one-time'] as const).flatMap((kind) => unpaid.filter(({ type }) => type === kind));
  }, [invoices]);
  const renderInvoice = useCallback(
    ({ item, index }: { item: FeeInvoiceView; index: number }) => (
      <>
        {item.type === rows[index - 1]?.type ? null : (
          <AppText look="heading" role="heading" style={styles.title}>
            {t(TITLE_KEYS[item.type])}
          </AppText>
        )}
        <InvoiceCard invoice={item} onPayNow={onPayNow} />
      </>
    ),
    [rows, t, onPayNow],
  );
  const hasUnpaid = rows.length > 0;
  return (
    <LoadedList
      load={load}
      data={rows}
      renderItem={renderInvoice}
      ListHeaderComponent={
        hasUnpaid ? (
          <SummaryCard
            totalAmount={calculateTotalUnpaid(invoices)}
            unpaidCount={rows.length}
            nextDueDate={getNextDueDate(invoices)}
          />
        ) : null
      }
      ListFooterComponent={
        hasUnpaid ? <InfoCard title={t('fees.unpaidFeesInfo')} text={t('fees.unpaidFeesInfoText')} /> : null
      }
      emptyIcon={<EmptyTabIcon tab="unpaid" />}
      emptyText={t(FEE_TABS.unpaid.emptyKey)}
      contentContainerStyle={{ paddingBottom }}
    />
  );
}

const styles = StyleSheet.create({
  title: { marginTop: Spacing.sm, marginBottom: Spacing.sm },
});
