import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { StudentCard } from '@/components/StudentCard';
import type { StudentOption } from '@/components/studentOption';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing } from '@/theme';

type SwitchStudentProps = { students: StudentOption[]; onStudentPress: (id: RecordId) => void };

/** The guardian's children, of whom one is the child that the whole app speaks of. */
export function SwitchStudent({ students, onStudentPress }: SwitchStudentProps) {
  const { t } = useAppTranslation();
  return (
    <View style={{ gap: Spacing.sm }}>
      <AppText role="heading" look="heading">
        {t('settings.switchStudent')}
      </AppText>
      {students.map((student) => (
        <StudentCard
          key={student.id}
          student={student}
          detail={[student.grade, student.rollNo].filter(Boolean).join(' • ')}
          aria-label={`Select ${student.name}`}
          aria-selected={student.isSelected}
          onPress={() => onStudentPress(student.id)}
        />
      ))}
    </View>
  );
}
