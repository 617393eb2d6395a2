import { memo } from 'react';
import { Avatar } from '@/components/Avatar';
import { MarkCard } from '@/components/MarkCard';
import { MarkCircles } from '@/components/MarkCircles';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { StudentMark } from '../attendanceTypes';
import { ATTENDANCE_GREEN, STUDENT_MARKS } from '../marks';
import type { AttendanceRosterEntry } from './takingRules';

type StudentRowProps = {
  student: AttendanceRosterEntry;
  mark: StudentMark | null;
  /** Missing where the marks can only be looked at. */
  onMark?: (student: AttendanceRosterEntry, mark: StudentMark) => void;
};

export const StudentRow = memo(function StudentRow({ student, mark, onMark }: StudentRowProps) {
  const { t } = useAppTranslation();
  const { name, rollNo, avatarUrl } = student;
  return (
    <MarkCard
      title={name}
      detail={`${t('screens.rollNo')}: ${rollNo}`}
      avatar={<Avatar name={name} imageUrl={avatarUrl} />}
      // Not sent yet.
      borderColor={mark === student.status ? undefined : ATTENDANCE_GREEN}
    >
      <MarkCircles
        marks={STUDENT_MARKS}
        selected={mark}
        personName={name}
        onMark={onMark && ((chosen: StudentMark) => onMark(student, chosen))}
      />
    </MarkCard>
  );
});
