import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DatePicker } from '@/components/DatePicker';
import { FieldButton } from '@/components/FieldButton';
import { dayKey, parseDay } from '@/dates/calendar';
import { schoolNow } from '@/dates/schoolClock';
import { useAppTranslation } from '@/i18n/useAppTranslation';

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
  const [picker, setPicker] = useState({ isForEnd: false, isOpen: false, openings: 0 });
  const close = () => setPicker((last) => ({ ...last, isOpen: false }));
  const firstDay = parseDay(start);

  const renderField = (label: string, day: string, isForEnd: boolean) => (
    <View style={styles.field}>
      <FieldButton
        label={label}
        Icon={CalendarDays}
        value={day}
        isOpen={picker.isOpen && picker.isForEnd === isForEnd}
        isWrong={isWrong}
        onPress={() => setPicker(({ openings }) => ({ isForEnd, isOpen: true, openings: openings + 1 }))}
      />
    </View>
  );
  return (
    <View style={styles.row}>
      {renderField(t('leaveRequest.startDate'), start, false)}
      {renderField(t('leaveRequest.endDate'), end, true)}
      <DatePicker
        // A new one opens on the month of the chosen day, not on the one that was looked at last.
        key={picker.openings}
        visible={picker.isOpen}
        selectedDate={parseDay(picker.isForEnd ? end : start) ?? firstDay ?? schoolNow()}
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  field: { flex: 1 },
});
