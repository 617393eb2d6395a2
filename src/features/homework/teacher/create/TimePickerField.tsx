import Clock from 'lucide-react-native/icons/clock';
import { FieldBox } from '@/components/FieldBox';
import { FormField } from '@/components/FormField';
import { formatTime } from '@/dates/writtenDates';
import { TimeInput } from '@/platform/TimeInput';

type TimePickerFieldProps = {
  label: string;
  placeholder: string;
  /** "HH:mm", or nothing. */
  value: string;
  onTimeChange: (time: string) => void;
  error?: string;
};

export function TimePickerField({ label, placeholder, value, onTimeChange, error }: TimePickerFieldProps) {
  const text = formatTime(value);
  return (
    <FormField label={label} isRequired error={error}>
      <TimeInput label={[label, text].filter(Boolean).join(': ')} time={value} onTimeChange={onTimeChange}>
        <FieldBox value={text} placeholder={placeholder} Icon={Clock} isWrong={!!error} />
      </TimeInput>
    </FormField>
  );
}
