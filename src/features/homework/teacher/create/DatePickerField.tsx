import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useState } from 'react';
import { Pressable } from 'react-native';
import { DatePicker } from '@/components/DatePicker';
import { FormField } from '@/components/FormField';
import { dayKey } from '@/dates/calendar';
import { formatDateMedium } from '@/dates/writtenDates';
import { moderateScale, useTheme } from '@/theme';
import { FieldBox } from './FieldBox';

type DatePickerFieldProps = {
  label: string;
  placeholder: string;
  /** An ISO 8601 text, or nothing. */
  value: string;
  onDateChange: (date: string) => void;
  minDate?: Date;
  error?: string;
};

export function DatePickerField(props: DatePickerFieldProps) {
  const { label, placeholder, value, onDateChange, minDate, error } = props;
  const { colors } = useTheme();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const date = value ? new Date(value) : undefined;
  const text = date && formatDateMedium(dayKey(date));
  return (
    <FormField label={label} isRequired error={error}>
      <Pressable
        role="button"
        aria-label={[label, text].filter(Boolean).join(': ')}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => pressed && { opacity: 0.6 }}
      >
        <FieldBox
          text={text}
          placeholder={placeholder}
          isWrong={!!error}
          start={<CalendarDays size={moderateScale(18)} color={colors.textSecondary} />}
        />
      </Pressable>
      <DatePicker
        visible={isOpen}
        selectedDate={date ?? new Date()}
        minDate={minDate}
        onDateSelect={(chosen) => {
          onDateChange(chosen.toISOString());
          close();
        }}
        onClose={close}
      />
    </FormField>
  );
}
