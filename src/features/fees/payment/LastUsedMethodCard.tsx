import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { Touchable } from '@/components/Touchable';
import { inkOf, styleFactory, useTheme } from '@/theme';
import { ACCENT } from '../accent';
import type { PaymentMethod } from '../feeTypes';
import { formatDate } from '../invoices';
import { CopyableNumber } from './CopyableNumber';

type LastUsedMethodCardProps = {
  method: PaymentMethod;
  lastUsedDate?: string;
  onCopy: () => void;
  onDetailsPress: () => void;
};

/** The account into which this payment goes. */
export function LastUsedMethodCard({ method, lastUsedDate, onCopy, onDetailsPress }: LastUsedMethodCardProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <View style={styles.heading}>
        <AppText look="heading" style={styles.title}>
          Last Used Method
        </AppText>
        <StatusPill label="★" color={ACCENT} />
      </View>
      <View style={styles.row}>
        <View style={styles.texts}>
          <AppText look="label">{method.name}</AppText>
          {lastUsedDate ? <AppText look="detail">{`Last used on ${formatDate(lastUsedDate)}`}</AppText> : null}
        </View>
        <Touchable onPress={onDetailsPress} style={styles.details}>
          <AppText look="label" style={styles.link}>
            View Details
          </AppText>
        </Touchable>
      </View>
      <CopyableNumber number={method.account_number} onCopy={onCopy} />
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  details: { minHeight: 44, justifyContent: 'center' },
  link: { color: inkOf(ACCENT, colors) },
}));
