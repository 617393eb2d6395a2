import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { formatMmk } from '@/components/formatMmk';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, Spacing, styleFactory, useTheme } from '@/theme';

export type FeeLine = { id: RecordId; name: string; amount: number; isPartial?: boolean };

/** The fees that an invoice or a payment is made of, and all that was noted. */
export function FeeLines({ fees, notes }: { fees: FeeLine[]; notes?: string | null }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View>
      <AppText look="detail" style={[styles.part, styles.title]}>
        {`${t('fees.summary')}:`}
      </AppText>
      {fees.map(({ id, name, amount, isPartial }, index) => (
        <View key={id} style={[styles.line, index > 0 && styles.laterLine]}>
          <AppText look="body" style={styles.name}>
            {name}
          </AppText>
          <AppText look="label" style={styles.amount}>
            {formatMmk(amount)}
            {isPartial ? <AppText style={{ color: inkOf(colors.warning, colors) }}> (Partial)</AppText> : null}
          </AppText>
        </View>
      ))}
      {notes ? (
        <View style={styles.part}>
          <AppText look="label">Notes:</AppText>
          <AppText look="body">{notes}</AppText>
        </View>
      ) : null}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  part: { marginTop: Spacing.xs, paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.border },
  title: { textTransform: 'uppercase' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  laterLine: { borderTopWidth: 1, borderTopColor: colors.border },
  name: { flex: 1 },
  amount: { flexShrink: 1, textAlign: 'right' },
}));
