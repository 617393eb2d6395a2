import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import {
  FontFamily,
  FontSize,
  moderateScale,
  Radius,
  Spacing,
  styleFactory,
  type ThemeColors,
  useTheme,
} from '@/theme';
import type { DayStatus, TodayAttendance } from './childAttendance';

const AMBER = { color: '#FFC107', backgroundColor: '#FFF8E1' };

function lookOf(status: DayStatus, colors: ThemeColors) {
  const green = { color: colors.present, backgroundColor: colors.presentBg };
  const red = { color: colors.absent, backgroundColor: colors.absentBg };
  switch (status) {
    case 'present':
      return { ...green, glyph: '✓', labelKey: 'attendance.todayPresent' };
    case 'absent':
      return { ...red, glyph: '✕', labelKey: 'attendance.todayAbsent' };
    case 'leave':
      return { ...AMBER, glyph: '—', labelKey: 'attendance.todayLeave' };
    case 'late':
      return { ...AMBER, glyph: '!', labelKey: 'attendance.todayLate' };
    default:
      return { ...red, glyph: '?', labelKey: 'common.unknown' };
  }
}

/** Whether the child is at school today. */
export function TodayStatus({ status, checkIn, checkOut, currentPeriod }: TodayAttendance) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { glyph, labelKey, color, backgroundColor } = lookOf(status, colors);
  const period = currentPeriod && status !== 'unknown' ? ` (${currentPeriod})` : '';
  const times = [`${t('attendance.checkIn')}: ${checkIn}`, checkOut && `${t('attendance.checkOut')}: ${checkOut}`];

  return (
    <View style={styles.card} accessible>
      <View style={[styles.badge, { backgroundColor }]}>
        <AppText style={[styles.glyph, { color }]} allowFontScaling={false}>
          {glyph}
        </AppText>
      </View>
      <View style={styles.texts}>
        <AppText style={styles.label}>{t(labelKey) + period}</AppText>
        {checkIn ? <AppText style={styles.times}>{times.filter(Boolean).join(' • ')}</AppText> : null}
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.md,
    padding: Spacing.md,
    borderRadius: Radius.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  badge: {
    width: moderateScale(52),
    height: moderateScale(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
  glyph: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize['2xl']) },
  texts: { flex: 1, gap: 4 },
  label: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md) },
  times: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
}));
