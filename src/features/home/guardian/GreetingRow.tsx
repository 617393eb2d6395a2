import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { StudentSelector } from '@/components/StudentSelector';
import type { StudentOption } from '@/components/studentOption';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontWeight, moderateScale, Spacing } from '@/theme';
import { greetingNow } from '../greetingNow';

type GreetingRowProps = { students: StudentOption[]; onStudentChange: (id: RecordId) => void };

/** Greets the guardian, in English in every language, beside the child of whom the home speaks. */
export function GreetingRow({ students, onStudentChange }: GreetingRowProps) {
  const { t } = useAppTranslation();
  return (
    <View style={styles.row}>
      <AppText numberOfLines={2} style={styles.greeting}>
        {t(`home.${greetingNow()}`, { lng: 'en' })} 👋
      </AppText>
      <StudentSelector students={students} onStudentChange={onStudentChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Spacing.sm,
    minHeight: moderateScale(48),
  },
  greeting: {
    flexShrink: 1,
    color: '#FFFFFF',
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(17),
  },
});
