import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { dayKey, monthOf, todayKey } from '@/dates/calendar';
import { monthTitle } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontWeight, moderateScale, Radius, Shadows, Spacing, styleFactory, useTheme } from '@/theme';
import { AppModal } from './AppModal';
import { AppText } from './AppText';
import { MonthGrid, WeekdayRow } from './MonthGrid';
import { MonthStepper } from './MonthStepper';

type Bounds = { minDate?: Date; maxDate?: Date; disableWeekends?: boolean };

type Props = Bounds & {
  visible: boolean;
  selectedDate: Date;
  /** Receives local midnight of the day. The picker stays open until `visible` changes. */
  onDateSelect: (date: Date) => void;
  onClose: () => void;
};

/** A past day can never be chosen, whatever `minDate` says. */
function isDisabled(date: Date, { minDate, maxDate, disableWeekends }: Bounds) {
  const day = dayKey(date);
  return (
    day < todayKey() ||
    (!!minDate && day < dayKey(minDate)) ||
    (!!maxDate && day > dayKey(maxDate)) ||
    (!!disableWeekends && date.getDay() % 6 === 0)
  );
}

/** Asks for one day. It opens on the month that was looked at last. */
export function DatePicker({ visible, selectedDate, onDateSelect, onClose, ...bounds }: Props) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [month, setMonth] = useState(() => monthOf(selectedDate));

  const title = monthTitle(month, t);
  const renderDay = (day: number) => {
    const date = new Date(month.year, month.month - 1, day);
    const isSelected = dayKey(date) === dayKey(selectedDate);
    const isToday = dayKey(date) === todayKey();
    const disabled = isDisabled(date, bounds);
    return (
      <Pressable
        role="button"
        aria-label={`${day} ${title}`}
        aria-selected={isSelected}
        disabled={disabled}
        // Asked again: midnight may have passed since the day was drawn.
        onPress={() => !isDisabled(date, bounds) && onDateSelect(date)}
        style={({ pressed }) => [
          styles.day,
          pressed && styles.pressedDay,
          isToday && styles.today,
          isSelected && styles.selectedDay,
          disabled && styles.disabledDay,
        ]}
      >
        <AppText
          style={[styles.dayText, disabled && styles.disabledDayText, isSelected && styles.selectedDayText]}
          maxFontSizeMultiplier={1.5}
        >
          {day}
        </AppText>
      </Pressable>
    );
  };

  return (
    <AppModal visible={visible} animationType="fade" onRequestClose={onClose}>
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <View style={styles.header}>
            <AppText style={styles.title} role="heading">
              {t('leaveRequest.selectDate')}
            </AppText>
            <Pressable role="button" aria-label={t('common.close')} onPress={onClose} hitSlop={moderateScale(12)}>
              <X size={moderateScale(22)} color={colors.textSecondary} />
            </Pressable>
          </View>
          <MonthStepper month={month} onMonthChange={setMonth} />
          <WeekdayRow
            first="monday"
            renderName={(weekday) => (
              <AppText style={styles.weekday} aria-label={t(`timetable.${weekday}`)}>
                {t(`timetable.${weekday}`).charAt(0)}
              </AppText>
            )}
          />
          <ScrollView style={styles.days} bounces={false}>
            <MonthGrid month={month} first="monday" renderDay={renderDay} />
          </ScrollView>
        </View>
      </View>
    </AppModal>
  );
}

const createStyles = styleFactory((colors) => ({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: moderateScale(Spacing.lg),
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  card: {
    width: '100%',
    maxWidth: moderateScale(400),
    maxHeight: '80%',
    padding: moderateScale(Spacing.md),
    gap: moderateScale(12),
    borderRadius: Radius.xl,
    backgroundColor: colors.surface,
    ...Shadows.card,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(Spacing.sm) },
  title: {
    flex: 1,
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(18),
  },
  weekday: {
    textAlign: 'center',
    color: colors.textSecondary,
    fontFamily: FontFamily.medium,
    fontWeight: FontWeight.medium,
    fontSize: moderateScale(12),
  },
  days: { flexGrow: 0, maxHeight: moderateScale(300) },
  day: {
    flex: 1,
    margin: moderateScale(2),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
  pressedDay: { backgroundColor: colors.backgroundTertiary },
  today: { borderWidth: 2, borderColor: colors.primary },
  selectedDay: { borderWidth: 0, backgroundColor: colors.primary },
  disabledDay: { opacity: 0.3 },
  dayText: { color: colors.textPrimary, fontFamily: FontFamily.regular, fontSize: moderateScale(15) },
  disabledDayText: { color: colors.textTertiary, textDecorationLine: 'line-through' },
  selectedDayText: { color: '#FFFFFF', fontFamily: FontFamily.bold, fontWeight: FontWeight.bold },
}));
