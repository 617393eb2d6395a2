import Users from 'lucide-react-native/icons/users';
import { LoadedList } from '@/components/LoadedList';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import type { ClassPortal } from './classPortals';
import { StudentModal } from './StudentModal';
import { StudentRowCard } from './StudentRowCard';
import type { useClassStudents } from './useClassStudents';

type StudentsTabProps = {
  students: ReturnType<typeof useClassStudents>;
  portal: ClassPortal;
  /** Of the class, as "#RRGGBB". */
  color: string;
  paleColor: string;
};

/** Who sits in the class. Teachers open a student's sheet from here. */
export function StudentsTab({ students, portal, color, paleColor }: StudentsTabProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { setOpenStudent } = students;
  return (
    <>
      <LoadedList
        load={students.load}
        data={students.load.data ?? []}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => (
          <StudentRowCard
            student={item}
            color={color}
            paleColor={paleColor}
            onPress={portal.opensStudents ? setOpenStudent : undefined}
          />
        )}
        emptyText={t('classDetail.noStudents')}
        emptyIcon={<Users size={moderateScale(40)} color={colors.textTertiary} />}
      />
      <StudentModal
        student={students.openStudent}
        color={color}
        paleColor={paleColor}
        isAssigning={students.isAssigning}
        onClose={() => setOpenStudent(undefined)}
        onViewProfile={students.openProfile}
        onAssignLeader={students.assignLeader}
      />
    </>
  );
}
