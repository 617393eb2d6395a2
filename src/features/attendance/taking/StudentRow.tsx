import { memo } from 'react';
import { Avatar } from '@/components/Avatar';
import { MarkCard } from '@/components/MarkCard';
import { MarkCircles } from '@/components/MarkCircles';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import type { StudentMark } from '../attendanceTypes';
import { ATTENDANCE_GREEN, STUDENT_MARKS } from '../marks';
import type { AttendanceRosterEntry } from './takingRules';

type StudentRowProps = {
  student: AttendanceRosterEntry;
  mark: StudentMark | null;
  /** Others have one by now, and without this one none can be sent. */
  isMarkMissing: boolean;
  /** Missing where the marks can only be looked at. */
  onMark?: (student: AttendanceRosterEntry, mark: StudentMark) => void;
};

export const StudentRow = memo(function StudentRow({ student, mark, isMarkMissing, onMark }: StudentRowProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { name, rollNo, avatarUrl } = student;
  const isUnsent = mark !== student.status;
  return (
    <MarkCard
      title={name}
      detail={`${t('screens.rollNo')}: ${rollNo}`}
      avatar={<Avatar name={name} imageUrl={avatarUrl} />}
      borderColor={isMarkMissing ? colors.statsPendingText : isUnsent ? ATTENDANCE_GREEN : undefined}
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
