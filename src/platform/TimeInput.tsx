import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect } from 'react';
import { Appearance } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { useIsInSight } from '@/components/useIsInSight';
import { todayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import { schoolNow } from '@/dates/schoolClock';
import { inkOf, useTheme } from '@/theme';
import type { TimeInputProps } from './timeInputTypes';

/** Opens the system's dialog for a time. */
export function TimeInput({ label, time, onTimeChange, children }: TimeInputProps) {
  const { colors, isDark } = useTheme();
  // The dialog belongs to no screen: it would lie over the one to which a notification leads.
  const isInSight = useIsInSight();
  useEffect(() => {
    if (isInSight) return () => void DateTimePickerAndroid.dismiss('time');
  }, [isInSight]);

  function openDialog() {
    // It takes its colours from here, and otherwise from the system's settings.
    Appearance.setColorScheme(isDark ? 'dark' : 'light');
    const button = { textColor: inkOf(colors.primary, colors) };
    DateTimePickerAndroid.open({
      mode: 'time',
      value: parseMoment(`${todayKey()}T${time}`) ?? schoolNow(),
      is24Hour: false,
      positiveButton: button,
      negativeButton: button,
      onValueChange: (_event, chosen) => onTimeChange(chosen.toTimeString().slice(0, 5)),
    });
  }
  return (
    <Touchable aria-label={label} onPress={openDialog}>
      {children}
    </Touchable>
  );
}
