import { memo } from 'react';
import { Avatar } from '@/components/Avatar';
import { MarkCard } from '@/components/MarkCard';
import { MarkCircles } from '@/components/MarkCircles';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { StudentMark } from '../attendanceTypes';
import { STUDENT_MARKS } from '../marks';
import type { AttendanceRosterEntry } from './takingRules';

type StudentRowProps = {
  student: AttendanceRosterEntry;
  /** Missing where the marks can only be looked at. */
  onMark?: (studentId: RecordId, mark: StudentMark) => void;
};

export const StudentRow = memo(function StudentRow({ student, onMark }: StudentRowProps) {
  const { t } = useAppTranslation();
  const { id, name, rollNo, avatarUrl, status } = student;
  return (
    <MarkCard
      title={name}
      detail={`${t('screens.rollNo')}: ${rollNo}`}
      avatar={<Avatar name={name} imageUrl={avatarUrl} />}
    >
      <MarkCircles
        marks={STUDENT_MARKS}
        selected={status}
        personName={name}
        onMark={onMark && ((mark: StudentMark) => onMark(id, mark))}
      />
    </MarkCard>
  );
});
