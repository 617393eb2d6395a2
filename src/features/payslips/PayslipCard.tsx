import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, styleFactory, useTheme } from '@/theme';
import { PayslipTile } from './PayslipTile';
import { periodOf, writeAmount } from './payslipRules';
import { lookOfStatus } from './payslipStatuses';
import type { Payslip } from './payslipTypes';

type PayslipCardProps = { payslip: Payslip; onPress: (payslip: Payslip) => void };

/** One payment: for when, how much, and whether it has been made. */
export const PayslipCard = memo(function PayslipCard({ payslip, onPress }: PayslipCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const status = lookOfStatus(payslip.status, colors, t);
  const month = `${payslip.month} ${payslip.year}`;
  const period = periodOf(payslip);

  return (
    <Card style={styles.card} onPress={() => onPress(payslip)}>
      <PayslipTile color={status.color} backgroundColor={status.backgroundColor} />
      <View style={styles.texts}>
        <View style={styles.time}>
          <AppText look="label">{period}</AppText>
          {period === month ? null : <AppText look="detail">{month}</AppText>}
        </View>
        <View style={styles.payment}>
          <AppText style={styles.amount}>{writeAmount(payslip.total_amount)}</AppText>
          {status.label ? <StatusPill {...status} /> : null}
        </View>
      </View>
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Where the two do not fit side by side, the payment goes below.
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 8 },
  time: { flexGrow: 1, flexShrink: 1, flexBasis: 96, gap: 2 },
  payment: { flexShrink: 1, marginLeft: 'auto', alignItems: 'flex-end', gap: 6 },
  amount: {
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.md),
    textAlign: 'right',
  },
}));
