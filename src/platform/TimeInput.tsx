import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Pressable } from 'react-native';
import { useTheme } from '@/theme';
import type { TimeInputProps } from './timeInputTypes';

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Today at that time of day, or now. */
function momentOf(time: string): Date {
  const moment = new Date();
  const [hours, minutes] = time.split(':').map(Number);
  if (hours !== undefined && minutes !== undefined) moment.setHours(hours, minutes, 0, 0);
  return moment;
}

/** Opens the system's own way to choose a time. */
export function TimeInput({ label, time, onTimeChange, children }: TimeInputProps) {
  const { isDark } = useTheme();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Pressable
        role="button"
        aria-label={label}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => pressed && { opacity: 0.7 }}
      >
        {children}
      </Pressable>
      {isOpen ? (
        <DateTimePicker
          mode="time"
          value={momentOf(time)}
          is24Hour={false}
          themeVariant={isDark ? 'dark' : 'light'}
          onValueChange={(_event, chosen) => {
            setIsOpen(false);
            onTimeChange(`${twoDigits(chosen.getHours())}:${twoDigits(chosen.getMinutes())}`);
          }}
          onDismiss={() => setIsOpen(false)}
        />
      ) : null}
    </>
  );
}
