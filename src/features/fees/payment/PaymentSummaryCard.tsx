import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { formatMmk } from '@/components/formatMmk';
import type { RecordId } from '@/core/session/types';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { ACCENT_SURFACE } from '../accent';
import { DiscountBox } from './DiscountBox';
import { FullPaymentRow } from './FullPaymentRow';
import { NumberedLines } from './NumberedLines';
import { PartialPaymentRow, type PartialPaymentRowProps } from './PartialPaymentRow';
import type { PaymentLine, PaymentTotals, PaymentType } from './paymentRules';

const NEXT_STEPS = [
  { title: 'Upload your payment receipt below' },
  { title: 'Click "Pay Now" to submit' },
  { title: 'Payment will be verified within 1-2 business days' },
];

type PaymentSummaryCardProps = Omit<PartialPaymentRowProps, 'line'> & {
  type: PaymentType;
  lines: PaymentLine[];
  totals: PaymentTotals;
  /** What to know where another amount was due before. */
  dueChange: string;
  onMonthsChosen: (feeId: RecordId, months: number) => void;
};

/** What is paid for each fee, and all together. */
export function PaymentSummaryCard({
  type,
  lines,
  totals,
  dueChange,
  onMonthsChosen,
  ...row
}: PaymentSummaryCardProps) {
  const styles = createStyles(useTheme().colors);
  const isPartial = type === 'partial';
  return (
    <Card style={styles.card}>
      <View style={styles.heading}>
        <AppText look="heading">Payment Summary</AppText>
        <AppText look="detail">{isPartial ? 'Select fees and adjust amounts' : 'Review your payment details'}</AppText>
      </View>
      {lines.length === 0 ? (
        <AppText look="body">No fee selected</AppText>
      ) : (
        <>
          <View>
            <AppText style={styles.section}>FEES BREAKDOWN</AppText>
            {lines.map((line) => (
              <View key={line.fee.id} style={styles.row}>
                {isPartial ? (
                  <PartialPaymentRow line={line} {...row} />
                ) : (
                  <FullPaymentRow line={line} onMonthsChosen={onMonthsChosen} />
                )}
              </View>
            ))}
          </View>
          {totals.discountAmount > 0 ? <DiscountBox totals={totals} /> : null}
          <View style={styles.total}>
            <AppText style={styles.totalLabel}>Total Amount</AppText>
            <AppText style={styles.totalAmount}>{formatMmk(totals.total)}</AppText>
          </View>
          {dueChange ? <AppText look="body">{dueChange}</AppText> : null}
          <View style={styles.next}>
            <AppText look="label">What happens next?</AppText>
            <NumberedLines lines={NEXT_STEPS} />
          </View>
        </>
      )}
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: 16 },
  heading: { gap: 2 },
  section: {
    color: colors.textSecondary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.sm),
    letterSpacing: 0.6,
  },
  row: { paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: colors.border },
  total: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    padding: 14,
    borderRadius: Radius.md,
    backgroundColor: ACCENT_SURFACE,
  },
  totalLabel: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
  totalAmount: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  next: { gap: 8 },
}));
