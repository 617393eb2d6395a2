import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { parseDay } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { fittingLine } from '@/platform/fittingLine';
import { Radius, Spacing, styleFactory, useTheme } from '@/theme';

/** Made once, since phones are slow at it. In UTC: the phone may change its time zone meanwhile. */
let writer: Intl.DateTimeFormat | undefined;
function writeDay(date: Date) {
  writer ??= new Intl.DateTimeFormat(undefined, { day: 'numeric', month: 'short', year: 'numeric', timeZone: 'UTC' });
  return writer.format(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()));
}

/** "1 May 2024", as the device's region writes it: the day that the text names, whatever time and zone follow it. */
export function formatLeaveDisplayDate(text: string | null | undefined): string {
  const value = text?.trim();
  if (!value) return '—';
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(value) ?? [];
  const date = parseDay(value) ?? (day ? new Date(Number(year), Number(month) - 1, Number(day)) : new Date(value));
  // Phones would take 12/05/2024 for a day in December, and it may be in May.
  const isGuess = /^\d\d?\D\d\d?\D/.test(value);
  if (isGuess || Number.isNaN(date.getTime())) return value.split('T')[0] ?? '';
  return writeDay(date);
}

/** The first and the last day of a leave, side by side. */
export function LeaveDateRangeDisplay({ startDate, endDate }: { startDate?: string; endDate?: string }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const renderDay = (labelKey: string, day: string | undefined) => (
    <View style={styles.column} accessible>
      <AppText look="detail">{t(labelKey)}</AppText>
      <AppText look="label" {...fittingLine}>
        {formatLeaveDisplayDate(day)}
      </AppText>
    </View>
  );
  return (
    <View style={styles.box}>
      {renderDay('leave.startDate', startDate)}
      <View style={styles.divider} />
      {renderDay('leave.endDate', endDate)}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  box: {
    flexDirection: 'row',
    paddingVertical: 10,
    borderRadius: Radius.md,
    backgroundColor: colors.backgroundTertiary,
  },
  column: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: Spacing.sm },
  divider: { width: 1, backgroundColor: colors.divider },
}));
