import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { inkOf, styleFactory, useTheme } from '@/theme';
import { ACCENT } from '../accent';
import type { PaymentMethod } from '../feeTypes';
import { MethodCard } from './MethodCard';

type MethodListProps = {
  methods: PaymentMethod[];
  /** The one that the payment is made with. */
  chosen?: PaymentMethod;
  onCopy: (method: PaymentMethod) => void;
};

/** The school's accounts. Copying a number chooses the account. */
export function MethodList({ methods, chosen, onCopy }: MethodListProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.column}>
      <View style={styles.heading}>
        <AppText look="heading">Available Payment Methods</AppText>
        {chosen ? (
          <AppText look="label" style={styles.chosen}>
            ✓ Method Selected
          </AppText>
        ) : null}
      </View>
      {methods.map((method) => (
        <MethodCard key={method.id} method={method} isLastUsed={method === chosen} onCopy={() => onCopy(method)} />
      ))}
      {methods.length === 0 ? (
        <Card>
          <AppText look="body" style={styles.empty}>
            No payment methods available
          </AppText>
        </Card>
      ) : null}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  column: { gap: 12 },
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    rowGap: 4,
  },
  chosen: { color: inkOf(ACCENT, colors) },
  empty: { paddingVertical: 24, textAlign: 'center' },
}));
