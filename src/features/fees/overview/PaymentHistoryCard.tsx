import { memo } from 'react';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import type { FeePayment } from '../feeTypes';
import { formatDate } from '../invoices';
import { FeeCard } from './FeeCard';
import { FEE_TABS, type HistoryTab, TAB_PAYMENTS } from './feeTabs';

type PaymentHistoryCardProps = {
  payment: FeePayment;
  tab: HistoryTab;
  onViewReceipt: (payment: FeePayment) => void;
};

/** A payment that was sent in, and what the school said to it. */
export const PaymentHistoryCard = memo(function PaymentHistoryCard(props: PaymentHistoryCardProps) {
  const { payment, tab, onViewReceipt } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { payment_method: method, rejection_reason: reason } = payment;
  // Where the line is too long, it breaks before the date and not within it.
  const date = formatDate(payment.payment_date, payment.payment_date_raw).replaceAll(' ', '\u00A0');
  return (
    <FeeCard
      name={payment.payment_number}
      amount={payment.payment_amount ?? 0}
      iconColor={FEE_TABS[tab].color}
      mark={{ sign: TAB_PAYMENTS[tab].mark, color: FEE_TABS[tab].color }}
      fees={payment.fee_details.map((fee) => ({
        id: fee.id,
        name: fee.fee_name,
        amount: fee.paid_amount ?? 0,
        isPartial: fee.is_partial === true,
      }))}
      notes={payment.notes}
      action={
        <Button
          variant="outlined"
          color={colors.primary}
          label={t('fees.viewReceipt').split(' ')[0] ?? ''}
          description={t('fees.viewReceipt')}
          onPress={() => onViewReceipt(payment)}
          style={{ flexGrow: 1 }}
        />
      }
      reason={
        tab === 'rejected' && reason ? (
          <AppText look="body" style={{ color: colors.error, fontStyle: 'italic' }}>{`❌ ${reason}`}</AppText>
        ) : null
      }
    >
      <AppText look="detail">{[method, date].filter(Boolean).join(' • ')}</AppText>
    </FeeCard>
  );
});
