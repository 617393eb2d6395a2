import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import { LoadedList } from '@/components/LoadedList';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useChildLoad } from '@/core/account/useChildLoad';
import type { RecordId } from '@/core/session/types';
import { i18n } from '@/i18n/i18n';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale } from '@/theme';
import { ClassPanel } from '../shared/ClassPanel';
import { ClassTeacherCard } from './ClassTeacherCard';
import { classAPI } from './classAPI';
import { shortClassName, toClassSubjects } from './classInfo';
import { SubjectCard } from './SubjectCard';

const TEAL = '#14B8A6';

/** All or nothing: half of a class would read like one without teachers or subjects. */
async function getChildsClass(childId: RecordId) {
  const [info, details, teachers] = await Promise.all([
    classAPI.getClassInfo(childId),
    classAPI.getClassDetails(childId),
    classAPI.getClassTeachers(childId),
  ]);
  return { info, classTeacher: teachers.class_teacher, subjects: toClassSubjects(details, teachers) };
}

/** The class of the chosen child, with its teachers. */
export function ClassInfoScreen() {
  const { t } = useAppTranslation();
  const { child, ...load } = useChildLoad({ subject: 'class' }, ({ id }) => getChildsClass(id));
  const { info, classTeacher, subjects = [] } = load.data ?? {};

  const renderClass = () => {
    const knownName = [child?.grade, child?.section].filter((text) => text && text !== 'N/A').join(' ');
    // In English in every language.
    const unit = i18n.t(info?.student_count === 1 ? 'classInfo.student' : 'classInfo.students', { lng: 'en' });
    return (
      <ClassPanel
        icon={<GraduationCap size={moderateScale(28)} color="#FFFFFF" />}
        title={info ? shortClassName(info.grade_name || 'N/A') : knownName}
        details={[info && (info.academic_year || 'N/A')]}
        count={info?.student_count}
        unit={unit}
      />
    );
  };
  return (
    <Screen>
      <ScreenHeader title={t('classInfo.title')} subtitle={child?.name}>
        {child ? renderClass() : null}
      </ScreenHeader>
      <LoadedList
        load={load}
        data={subjects}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <SubjectCard subject={item} />}
        ListHeaderComponent={
          classTeacher ? <ClassTeacherCard teacher={classTeacher} photo={info?.class_teacher_photo} /> : null
        }
        emptyText={t('subjects.noSubjects')}
        loadingText={t('classInfo.loading')}
        color={TEAL}
      />
    </Screen>
  );
}
