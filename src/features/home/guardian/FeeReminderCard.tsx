import ArrowRight from 'lucide-react-native/icons/arrow-right';
import CreditCard from 'lucide-react-native/icons/credit-card';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { formatMmk } from '@/components/formatMmk';
import { Touchable } from '@/components/Touchable';
import { ACCENT, ACCENT_SURFACE } from '@/features/fees/accent';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { FeeReminder } from './feeReminder';

/** What is to be paid for the child. */
export function FeeReminderCard({ reminder, onPayNow }: { reminder: FeeReminder; onPayNow: () => void }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { totalAmount, dueDate, feeCount } = reminder;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <View style={styles.tile}>
          <CreditCard size={moderateScale(22)} color={ACCENT} />
        </View>
        <View style={styles.texts}>
          <AppText look="detail" style={styles.title}>
            {t('home.totalPayment')}
          </AppText>
          <AppText style={styles.amount}>{formatMmk(totalAmount)}</AppText>
        </View>
      </View>
      <View style={styles.row}>
        <View style={styles.texts}>
          <AppText look="detail">{`${t('home.paymentDue')}: ${dueDate}`}</AppText>
          {feeCount > 1 ? (
            <AppText look="detail">{`${feeCount} ${t('home.fees')} ${t('home.included')}`}</AppText>
          ) : null}
        </View>
        <Touchable onPress={onPayNow} style={styles.button}>
          <AppText style={styles.buttonLabel}>{t('home.payNow')}</AppText>
          <ArrowRight size={moderateScale(14)} color={colors.white} />
        </Touchable>
      </View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: 10, borderColor: ACCENT, borderRadius: Radius.xl },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: `${ACCENT}26`,
  },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.textPrimary, fontFamily: FontFamily.bold },
  amount: { color: inkOf(ACCENT, colors), fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.xs,
    minHeight: 44,
    paddingHorizontal: 14,
    borderRadius: Radius.full,
    backgroundColor: ACCENT_SURFACE,
  },
  buttonLabel: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
}));
