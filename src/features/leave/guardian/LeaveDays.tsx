import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { DatePicker } from '@/components/DatePicker';
import { dayKey, parseDay } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type LeaveDaysProps = {
  /** Days such as "2026-03-02", or nothing. */
  start: string;
  end: string;
  isWrong: boolean;
  onStartSelect: (day: string) => void;
  onEndSelect: (day: string) => void;
};

/** The first and the last day of a leave. */
export function LeaveDays({ start, end, isWrong, onStartSelect, onEndSelect }: LeaveDaysProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [picker, setPicker] = useState({ isForEnd: false, isOpen: false, openings: 0 });
  const close = () => setPicker((last) => ({ ...last, isOpen: false }));
  const firstDay = parseDay(start);

  const renderField = (label: string, day: string, isForEnd: boolean) => (
    <Pressable
      role="button"
      aria-label={[label, day].filter(Boolean).join(' ')}
      onPress={() => setPicker(({ openings }) => ({ isForEnd, isOpen: true, openings: openings + 1 }))}
      style={({ pressed }) => [styles.field, isWrong && styles.wrong, pressed && styles.pressed]}
    >
      <CalendarDays size={moderateScale(18)} color={colors.textSecondary} />
      <AppText look={day ? 'label' : 'body'} style={styles.day}>
        {day || label}
      </AppText>
    </Pressable>
  );
  return (
    <View style={styles.row}>
      {renderField(t('leaveRequest.startDate'), start, false)}
      {renderField(t('leaveRequest.endDate'), end, true)}
      <DatePicker
        // A new one opens on the month of the chosen day, not on the one that was looked at last.
        key={picker.openings}
        visible={picker.isOpen}
        selectedDate={parseDay(picker.isForEnd ? end : start) ?? firstDay ?? new Date()}
        minDate={picker.isForEnd ? firstDay : undefined}
        onDateSelect={(date) => {
          (picker.isForEnd ? onEndSelect : onStartSelect)(dayKey(date));
          close();
        }}
        onClose={close}
      />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', gap: 12 },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    minHeight: moderateScale(48),
    padding: 12,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
  },
  wrong: { borderColor: colors.absent },
  pressed: { opacity: 0.7 },
  day: { flex: 1 },
}));
