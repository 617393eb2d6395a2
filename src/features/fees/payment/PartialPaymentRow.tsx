import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { formatMmk } from '@/components/formatMmk';
import type { FieldInSight } from '@/components/useFieldInSight';
import type { RecordId } from '@/core/session/types';
import { inkOf, styleFactory, useTheme } from '@/theme';
import { AmountField } from './AmountField';
import type { PaymentLine } from './paymentRules';

export type PartialPaymentRowProps = {
  line: PaymentLine;
  onAmountChange: (feeId: RecordId, amount: number) => void;
  /** Keeps the row clear of the keyboard. */
  placeAmount: FieldInSight;
};

export function PartialPaymentRow({ line, onAmountChange, placeAmount }: PartialPaymentRowProps) {
  const styles = createStyles(useTheme().colors);
  const { fee, due, paid } = line;
  const { group, input } = placeAmount(String(fee.id));
  return (
    <View {...group} style={styles.column}>
      <AppText look="label">{fee.fee_name}</AppText>
      <AmountField
        label={fee.fee_name}
        amount={paid}
        due={due}
        onChange={(amount) => onAmountChange(fee.id, amount)}
        {...input}
      />
      {paid < due ? (
        <View style={styles.remaining}>
          <AppText look="detail" style={styles.amber}>
            Remaining:
          </AppText>
          <AppText look="detail" style={styles.amber}>
            {formatMmk(due - paid)}
          </AppText>
        </View>
      ) : null}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  column: { gap: 10 },
  remaining: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  amber: { color: inkOf(colors.statsPendingText, colors) },
}));
