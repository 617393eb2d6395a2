import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { ACCENT, ACCENT_SURFACE } from '../accent';
import type { InvoiceFee } from '../feeTypes';
import { badgeOf, PERIODS } from './paymentRules';

type PeriodChoiceProps = { fee: InvoiceFee; months: number; onChoose: (months: number) => void };

/** For how many months a fee is paid at once. */
export function PeriodChoice({ fee, months: chosen, onChoose }: PeriodChoiceProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.column}>
      <View style={styles.heading}>
        <AppText look="detail" style={styles.label}>
          Payment Period
        </AppText>
        <AppText aria-hidden style={styles.hint}>
          ›››
        </AppText>
      </View>
      <ScrollView
        horizontal
        role="radiogroup"
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.pills}
      >
        {PERIODS.map((months) => {
          const isChosen = months === chosen;
          const label = `${months} month`;
          const badge = badgeOf(fee, months);
          return (
            <Touchable
              key={months}
              role="radio"
              aria-label={badge ? `${label} ${badge}` : label}
              aria-checked={isChosen}
              onPress={() => onChoose(months)}
              style={[styles.pill, isChosen && styles.chosenPill]}
            >
              <AppText style={[styles.months, isChosen && styles.onAccent]}>{label}</AppText>
              {badge ? <AppText style={[styles.badge, isChosen && styles.onAccent]}>{badge}</AppText> : null}
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  column: { gap: 6 },
  heading: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { textTransform: 'uppercase' },
  hint: { color: colors.textMuted, fontSize: moderateScale(FontSize.base) },
  pills: { gap: 8 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.borderDark,
    borderRadius: Radius.full,
  },
  chosenPill: { borderColor: ACCENT_SURFACE, backgroundColor: ACCENT_SURFACE },
  months: { color: colors.textPrimary, fontFamily: FontFamily.medium, fontSize: moderateScale(13) },
  badge: { color: inkOf(ACCENT, colors), fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
  onAccent: { color: colors.white },
}));
