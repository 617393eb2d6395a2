import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { GuardianPeriodRecord } from '../attendanceTypes';
import { readStatus } from './childAttendance';
import { dayStatusLook } from './dayStatusLook';

/** The child's mark in one lesson. */
export function PeriodRow({ period }: { period: GuardianPeriodRecord }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { label, start_time: start, end_time: end } = period;
  const isKnown = readStatus(period.status) !== 'unknown';
  const look = dayStatusLook(period.status, colors);
  return (
    <View style={styles.row} accessible>
      <View style={styles.texts}>
        <AppText style={styles.label}>{label}</AppText>
        {start && end ? <AppText style={styles.time}>{`${start} - ${end}`}</AppText> : null}
      </View>
      <View style={[styles.badge, isKnown && { backgroundColor: look.backgroundColor }]}>
        <AppText style={[styles.status, isKnown && { color: look.color }]}>{t(look.labelKey)}</AppText>
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 8,
    padding: 12,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1, gap: 2 },
  label: { color: colors.textPrimary, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.base) },
  time: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  badge: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: Radius.full, backgroundColor: colors.border },
  status: {
    color: colors.textSecondary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.sm),
    textTransform: 'capitalize',
  },
}));
