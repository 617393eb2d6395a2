import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useState } from 'react';
import { Appearance, Platform, Pressable } from 'react-native';
import { Button } from '@/components/Button';
import { Dialog } from '@/components/Dialog';
import { useIsInSight } from '@/components/useIsInSight';
import { todayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, useTheme } from '@/theme';
import type { TimeInputProps } from './timeInputTypes';

/** Opens the system's dialog for a time. iOS has only the wheels of one, so there they stand in a dialog of the app. */
export function TimeInput({ label, time, onTimeChange, children }: TimeInputProps) {
  const { t } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const [hasWheels, setHasWheels] = useState(false);
  const [wheelsTime, setWheelsTime] = useState(() => new Date());
  const themeVariant = isDark ? 'dark' : 'light';
  // Android's dialog belongs to no screen: it would lie over the one to which a notification leads.
  const isInSight = useIsInSight();
  useEffect(() => {
    if (isInSight && Platform.OS === 'android') return () => void DateTimePickerAndroid.dismiss('time');
  }, [isInSight]);
  const choose = (moment: Date) => onTimeChange(moment.toTimeString().slice(0, 5));

  function openDialog() {
    const value = parseMoment(`${todayKey()}T${time}`) ?? new Date();
    if (Platform.OS === 'ios') {
      setWheelsTime(value);
      return setHasWheels(true);
    }
    // Android's dialogs take their colours from here, and otherwise from the system's settings.
    Appearance.setColorScheme(themeVariant);
    const button = { textColor: inkOf(colors.primary, colors) };
    DateTimePickerAndroid.open({
      mode: 'time',
      value,
      is24Hour: false,
      positiveButton: button,
      negativeButton: button,
      onValueChange: (_event, chosen) => choose(chosen),
    });
  }

  return (
    <>
      <Pressable
        role="button"
        aria-label={label}
        onPress={openDialog}
        style={({ pressed }) => pressed && { opacity: 0.6 }}
      >
        {children}
      </Pressable>
      <Dialog visible={hasWheels} closedBy="tapBeside" onClose={() => setHasWheels(false)}>
        <DateTimePicker
          mode="time"
          display="spinner"
          value={wheelsTime}
          // With "AM" and "PM", as everywhere in the app.
          locale="en-US"
          themeVariant={themeVariant}
          textColor={colors.textPrimary}
          accentColor={colors.primary}
          onValueChange={(_event, chosen) => setWheelsTime(chosen)}
        />
        <Button
          label={t('common.ok')}
          onPress={() => {
            setHasWheels(false);
            choose(wheelsTime);
          }}
        />
      </Dialog>
    </>
  );
}
