import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { Touchable } from '@/components/Touchable';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { ACCENT } from '../accent';
import { PAYMENT_TYPES, type PaymentType } from './paymentRules';

const BARRED_TEXT = 'Not available for overdue invoices';

type PaymentTypeCardProps = { type: PaymentType; isOverdue: boolean; onChoose: (type: PaymentType) => void };

export function PaymentTypeCard({ type, isOverdue, onChoose }: PaymentTypeCardProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <AppText look="heading">Payment Type</AppText>
      <View role="radiogroup" style={styles.options}>
        {(['full', 'partial'] as const).map((id) => {
          const label = PAYMENT_TYPES[id];
          const isChosen = id === type;
          const isBarred = id === 'partial' && isOverdue;
          return (
            <Touchable
              key={id}
              role="radio"
              aria-label={isBarred ? `${label}, ${BARRED_TEXT}` : label}
              aria-checked={isChosen}
              disabled={isBarred}
              onPress={() => onChoose(id)}
              style={[styles.option, isChosen && styles.chosen]}
            >
              <View style={[styles.ring, isChosen && styles.chosenRing, isBarred && styles.barred]}>
                {isChosen ? <View style={styles.dot} /> : null}
              </View>
              <View style={styles.texts}>
                <AppText look="label" style={isBarred && styles.barredLabel}>
                  {label}
                </AppText>
                {isBarred ? (
                  <AppText look="detail" style={styles.reason}>
                    {BARRED_TEXT}
                  </AppText>
                ) : null}
              </View>
            </Touchable>
          );
        })}
      </View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: 12 },
  options: { gap: 8 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: moderateScale(48),
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
  },
  chosen: { borderColor: ACCENT, backgroundColor: `${ACCENT}14` },
  ring: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.textMuted,
    borderRadius: Radius.full,
  },
  chosenRing: { borderColor: ACCENT },
  barred: { borderColor: colors.textMuted, opacity: 0.5 },
  dot: { width: 10, height: 10, borderRadius: Radius.full, backgroundColor: ACCENT },
  texts: { flex: 1, gap: 2 },
  barredLabel: { color: colors.textMuted },
  reason: { color: colors.error },
}));
