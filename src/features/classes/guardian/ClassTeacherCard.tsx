import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { GuardianClassTeacher } from './classAPI';
import { initialsOf } from './classInfo';
import { TeacherCard } from './TeacherCard';

type ClassTeacherCardProps = {
  teacher: GuardianClassTeacher;
  /** Comes before the pictures of the teacher's own record. */
  photo?: string;
};

export function ClassTeacherCard({ teacher, photo }: ClassTeacherCardProps) {
  const { t } = useAppTranslation();
  return (
    <TeacherCard
      name={teacher.name}
      role={teacher.role || t('classInfo.classTeacher')}
      initials={initialsOf(teacher.name)}
      photo={photo || teacher.photo_url || teacher.photo}
    />
  );
}
