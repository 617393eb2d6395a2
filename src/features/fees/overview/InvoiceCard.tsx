import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { ACCENT_SURFACE } from '../accent';
import { amountDue, type FeeInvoiceView } from '../invoices';
import { DueDate } from './DueDate';
import { FeeCard } from './FeeCard';

type InvoiceCardProps = { invoice: FeeInvoiceView; onPayNow: (invoice: FeeInvoiceView) => void };

/** An invoice that is still to be paid. */
export const InvoiceCard = memo(function InvoiceCard({ invoice, onPayNow }: InvoiceCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const dueDate = invoice.due_date || invoice.dueDate;
  return (
    <FeeCard
      name={invoice.name}
      amount={invoice.amount}
      iconColor="#EF4444"
      statusColor={colors.warning}
      mark="⚠️"
      fees={invoice.fees.map((fee) => ({
        id: fee.id,
        name: fee.fee_name,
        amount: amountDue(fee.remaining_amount, fee.amount),
      }))}
      action={
        <Button
          label={t('fees.payNow')}
          description={`${t('fees.payNow')}: ${invoice.name}`}
          Icon={ArrowRight}
          color={ACCENT_SURFACE}
          onPress={() => onPayNow(invoice)}
          style={styles.payNow}
        />
      }
    >
      {dueDate ? <DueDate label={t('fees.dueDate')} date={dueDate} /> : null}
    </FeeCard>
  );
});

const styles = StyleSheet.create({ payNow: { flexGrow: 1, flexDirection: 'row-reverse' } });
