import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { formatMmk } from '@/components/formatMmk';
import { StatusPill } from '@/components/StatusPill';
import { inkOf, Radius, styleFactory, useTheme } from '@/theme';
import type { PaymentTotals } from './paymentRules';

export function DiscountBox({ totals }: { totals: PaymentTotals }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <AppText look="label" style={styles.text}>
          Payment Period Discount
        </AppText>
        <StatusPill label={`${totals.discountPercent}% OFF`} color={colors.success} />
      </View>
      <AppText look="detail">Discount applied to payment period fees</AppText>
      <View style={styles.row}>
        <AppText look="label" style={styles.text}>
          You Save
        </AppText>
        <AppText look="heading" style={styles.saved}>{`-${formatMmk(totals.discountAmount)}`}</AppText>
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  box: { gap: 6, padding: 12, borderRadius: Radius.md, backgroundColor: colors.successBg },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  text: { flexShrink: 1 },
  saved: { color: inkOf(colors.success, colors) },
}));
