import Clock from 'lucide-react-native/icons/clock';
import { FormField } from '@/components/FormField';
import { formatTime } from '@/dates/writtenDates';
import { TimeInput } from '@/platform/TimeInput';
import { moderateScale, useTheme } from '@/theme';
import { FieldBox } from './FieldBox';

type TimePickerFieldProps = {
  label: string;
  placeholder: string;
  /** "HH:mm", or nothing. */
  value: string;
  onTimeChange: (time: string) => void;
  error?: string;
};

export function TimePickerField({ label, placeholder, value, onTimeChange, error }: TimePickerFieldProps) {
  const { colors } = useTheme();
  const text = formatTime(value);
  return (
    <FormField label={label} isRequired error={error}>
      <TimeInput label={[label, text].filter(Boolean).join(': ')} time={value} onTimeChange={onTimeChange}>
        <FieldBox
          text={text}
          placeholder={placeholder}
          isWrong={!!error}
          start={<Clock size={moderateScale(18)} color={colors.textSecondary} />}
        />
      </TimeInput>
    </FormField>
  );
}
