import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { formatMmk } from '@/components/formatMmk';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { DueDate } from './DueDate';
import { writeFeeCount } from './writeFeeCount';

type SummaryCardProps = { totalAmount: number; unpaidCount: number; nextDueDate: string | null };

/** All that is due, and until when the first of it. */
export function SummaryCard({ totalAmount, unpaidCount, nextDueDate }: SummaryCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <AppText look="body" style={styles.label}>
          {t('fees.totalUnpaid')}
        </AppText>
        <StatusPill label={writeFeeCount(unpaidCount, t)} color={colors.warning} backgroundColor={colors.warningBg} />
      </View>
      <AppText style={styles.total}>{formatMmk(totalAmount)}</AppText>
      {nextDueDate ? <DueDate label={t('fees.nextDueDate')} date={nextDueDate} /> : null}
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: Spacing.xs },
  top: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  label: { flex: 1 },
  total: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(28) },
}));
