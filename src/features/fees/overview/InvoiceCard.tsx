import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { ACCENT_SURFACE } from '../accent';
import { amountDue, type FeeInvoiceView } from '../invoices';
import { DueDate } from './DueDate';
import { FeeCard } from './FeeCard';

const LOOKS = {
  Unpaid: { iconColor: '#EF4444', color: 'warning', labelKey: 'fees.payNow' },
  Pending: { iconColor: '#F59E0B', color: 'warning', labelKey: 'fees.pending' },
  Paid: { iconColor: '#10B981', color: 'success', labelKey: 'fees.paid' },
} as const;

type InvoiceCardProps = { invoice: FeeInvoiceView; onPayNow: (invoice: FeeInvoiceView) => void };

/** An invoice with the button to pay it, or with a word on how it stands since. */
export const InvoiceCard = memo(function InvoiceCard({ invoice, onPayNow }: InvoiceCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const isUnpaid = invoice.status === 'Unpaid';
  const { iconColor, labelKey, ...look } = LOOKS[invoice.status];
  const [label, color] = [t(labelKey), colors[look.color]];
  const dueDate = invoice.due_date || invoice.dueDate;
  return (
    <FeeCard
      name={invoice.name}
      amount={invoice.amount}
      iconColor={iconColor}
      mark={isUnpaid ? { sign: '⚠️', color } : undefined}
      fees={invoice.fees.map((fee) => ({
        id: fee.id,
        name: fee.fee_name,
        amount: amountDue(fee.remaining_amount, fee.amount),
      }))}
      action={
        isUnpaid ? (
          <Button
            label={label}
            description={`${label}: ${invoice.name}`}
            Icon={ArrowRight}
            color={ACCENT_SURFACE}
            onPress={() => onPayNow(invoice)}
            style={styles.payNow}
          />
        ) : (
          <StatusPill label={label} color={color} />
        )
      }
    >
      {isUnpaid && dueDate ? <DueDate label={t('fees.dueDate')} date={dueDate} /> : null}
    </FeeCard>
  );
});

const styles = StyleSheet.create({ payNow: { flexGrow: 1, flexDirection: 'row-reverse' } });
