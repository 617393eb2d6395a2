import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { formatMmk } from '@/components/formatMmk';
import { StatusPill } from '@/components/StatusPill';
import type { RecordId } from '@/core/session/types';
import { moderateScale, styleFactory, useTheme } from '@/theme';
import { ACCENT } from '../accent';
import { PeriodChoice } from './PeriodChoice';
import { hasPeriods, type PaymentLine } from './paymentRules';

type FullPaymentRowProps = { line: PaymentLine; onMonthsChosen: (feeId: RecordId, months: number) => void };

export function FullPaymentRow({ line, onMonthsChosen }: FullPaymentRowProps) {
  const styles = createStyles(useTheme().colors);
  const { fee, due, months, paid } = line;
  const isForSeveral = months > 1;
  return (
    <View style={styles.column}>
      <View style={[styles.row, styles.heading]}>
        <AppText look="label" style={styles.name}>
          {fee.fee_name}
        </AppText>
        {isForSeveral ? <StatusPill label={`${months} months`} color={ACCENT} /> : null}
      </View>
      {hasPeriods(fee) ? (
        <PeriodChoice fee={fee} months={months} onChoose={(chosen) => onMonthsChosen(fee.id, chosen)} />
      ) : null}
      <View style={styles.row}>
        <AppText look="detail" style={styles.name}>
          {isForSeveral ? `${formatMmk(due)} × ${months} months` : 'One-time payment'}
        </AppText>
        <AppText look="heading">{formatMmk(paid)}</AppText>
      </View>
    </View>
  );
}

const createStyles = styleFactory(() => ({
  column: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  // The pill that comes and goes must not move what stands below.
  heading: { minHeight: moderateScale(28) },
  name: { flexShrink: 1 },
}));
