import { useRef } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { formatMmk } from '@/components/formatMmk';
import type { RecordId } from '@/core/session/types';
import { inkOf, styleFactory, useTheme } from '@/theme';
import { AmountField } from './AmountField';
import type { PaymentLine } from './paymentRules';

export type PartialPaymentRowProps = {
  line: PaymentLine;
  onAmountChange: (feeId: RecordId, amount: number) => void;
  /** The keyboard is about to come, perhaps over this row. */
  onAmountFocus: (row: View | null) => void;
};

export function PartialPaymentRow({ line, onAmountChange, onAmountFocus }: PartialPaymentRowProps) {
  const styles = createStyles(useTheme().colors);
  const row = useRef<View>(null);
  const { fee, due, paid } = line;
  return (
    <View ref={row} style={styles.column}>
      <AppText look="label">{fee.fee_name}</AppText>
      <AmountField
        label={fee.fee_name}
        amount={paid}
        due={due}
        onChange={(amount) => onAmountChange(fee.id, amount)}
        onFocus={() => onAmountFocus(row.current)}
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
