import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { formatMmk } from '@/components/formatMmk';
import { StatusPill } from '@/components/StatusPill';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { type FeeLine, FeeLines } from './FeeLines';
import { writeFeeCount } from './writeFeeCount';

type FeeCardProps = {
  name: string;
  amount: number;
  iconColor: string;
  /** How it stands: a sign beside the name, whose colour the card's border takes. */
  mark?: { sign: string; color: string };
  /** A tap opens their list, if there are any. */
  fees: FeeLine[];
  notes?: string | null;
  /** The button or word at the side; below, where there is no room for it. */
  action: ReactNode;
  /** Below the amount. */
  children: ReactNode;
  /** Below all of that, over the whole width. */
  reason?: ReactNode;
};

/** What invoices and payments have in common. */
export function FeeCard(props: FeeCardProps) {
  const { name, amount, iconColor, mark, fees, notes } = props;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const [isWanted, setIsWanted] = useState(false);
  const isExpandable = fees.length > 0;
  const isOpen = isWanted && isExpandable;

  return (
    <Card style={[styles.card, mark && { borderWidth: 1.5, borderColor: mark.color }]}>
      <View style={styles.top}>
        <Touchable
          aria-label={`${name} ${formatMmk(amount)}`}
          aria-expanded={isExpandable ? isOpen : undefined}
          disabled={!isExpandable}
          onPress={() => setIsWanted(!isOpen)}
          style={styles.main}
        >
          <View style={styles.title}>
            <View style={[styles.tile, { backgroundColor: `${iconColor}20` }]}>
              <ReceiptText size={moderateScale(16)} color={iconColor} />
            </View>
            <AppText look="label" style={styles.name}>
              {name}
            </AppText>
            {mark ? <StatusPill label={mark.sign} color={mark.color} style={styles.mark} /> : null}
          </View>
          <AppText style={styles.amount}>{formatMmk(amount)}</AppText>
          {props.children}
          {isExpandable ? (
            <AppText look="detail" style={styles.count}>
              {`${writeFeeCount(fees.length, t)}  ${isOpen ? '▲' : '▼'}`}
            </AppText>
          ) : null}
        </Touchable>
        {props.action}
      </View>
      {props.reason}
      {notes && !isOpen ? (
        <AppText look="detail" numberOfLines={2}>
          {notes}
        </AppText>
      ) : null}
      {isOpen ? <FeeLines fees={fees} notes={notes} /> : null}
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: Spacing.sm },
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.sm },
  // Takes all the room beside the button. Where little is left, the button goes below and fills the line.
  main: { flexGrow: 999, flexShrink: 1, flexBasis: 164, gap: 4 },
  tile: {
    width: moderateScale(28),
    height: moderateScale(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  name: { flexShrink: 1 },
  mark: { paddingHorizontal: 6, paddingVertical: 1 },
  amount: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(20) },
  count: {
    alignSelf: 'flex-start',
    marginTop: 4,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
}));
