import { useNavigation } from '@react-navigation/native';
import Users from 'lucide-react-native/icons/users';
import { memo, useState } from 'react';
import { LoadedList } from '@/components/LoadedList';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import type { ClassCard } from '../classTypes';
import { toAvatar } from '../shared/toAvatar';
import type { ClassPortal } from './classPortals';
import type { StudentRow } from './classRows';
import { StudentModal } from './StudentModal';
import { StudentRowCard } from './StudentRowCard';
import { useLeaderChoice } from './useLeaderChoice';

type StudentListProps = {
  load: KeyedLoad<StudentRow[]>;
  /** Colour of the class, as "#RRGGBB". */
  color: string;
  paleColor: string;
  onStudentPress?: (student: StudentRow) => void;
};

/** Apart from the sheet, which opens and closes without drawing the rows again. */
const StudentList = memo(function StudentList({ load, color, paleColor, onStudentPress }: StudentListProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  return (
    <LoadedList
      load={load}
      data={load.data ?? []}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => (
        <StudentRowCard student={item} color={color} paleColor={paleColor} onPress={onStudentPress} />
      )}
      emptyText={t('classDetail.noStudents')}
      emptyIcon={<Users size={moderateScale(40)} color={colors.textTertiary} />}
    />
  );
});

type StudentsTabProps = Omit<StudentListProps, 'onStudentPress'> & { schoolClass: ClassCard; portal: ClassPortal };

/** Who sits in the class. Teachers open a student's sheet from here. */
export function StudentsTab({ schoolClass, portal, ...list }: StudentsTabProps) {
  const { id: classId, grade, section } = schoolClass;
  const navigation = useNavigation();
  const [openStudent, setOpenStudent] = useState<StudentRow>();
  const { isChoosing, chooseLeader } = useLeaderChoice(classId, list.load);
  const close = () => setOpenStudent(undefined);

  const openProfile = ({ id, name, roll_no: rollNo, avatar }: StudentRow) => {
    close();
    const student = { id, name, rollNo, ...toAvatar(avatar, name) };
    navigation.navigate('StudentProfile', { student, classData: { grade, section } });
  };
  return (
    <>
      <StudentList {...list} onStudentPress={portal.opensStudents ? setOpenStudent : undefined} />
      <StudentModal
        student={openStudent}
        color={list.color}
        paleColor={list.paleColor}
        isAssigning={isChoosing}
        onClose={close}
        onViewProfile={openProfile}
        onAssignLeader={({ id }) =>
          // By then another student's sheet may be open.
          chooseLeader(id, () => setOpenStudent((open) => (isSameId(open?.id, id) ? undefined : open)))
        }
      />
    </>
  );
}
