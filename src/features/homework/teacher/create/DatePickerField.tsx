import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useState } from 'react';
import { DatePicker } from '@/components/DatePicker';
import { FieldButton } from '@/components/FieldButton';
import { FormField } from '@/components/FormField';
import { dayKey } from '@/dates/calendar';
import { schoolNow } from '@/dates/schoolClock';
import { formatDateMedium } from '@/dates/writtenDates';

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
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const date = value ? new Date(value) : undefined;
  return (
    <FormField label={label} isRequired error={error}>
      <FieldButton
        label={label}
        value={date && formatDateMedium(dayKey(date))}
        placeholder={placeholder}
        Icon={CalendarDays}
        isOpen={isOpen}
        isWrong={!!error}
        onPress={() => setIsOpen(true)}
      />
      <DatePicker
        visible={isOpen}
        selectedDate={date ?? schoolNow()}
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
