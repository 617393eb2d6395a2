import { memo } from 'react';
import { MarkCard } from '@/components/MarkCard';
import { MarkCircles } from '@/components/MarkCircles';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { StudentMark } from '../attendanceTypes';
import { ATTENDANCE_GREEN, STUDENT_MARKS } from '../marks';
import type { StudentEntry } from './studentRosterRules';

type StudentMarkRowProps = {
  student: StudentEntry;
  mark: StudentMark | null;
  /** Said where students of several classes stand together. */
  className?: string;
  isDisabled: boolean;
  onMark: (student: StudentEntry, mark: StudentMark) => void;
};

export const StudentMarkRow = memo(function StudentMarkRow(props: StudentMarkRowProps) {
  const { student, mark, className, isDisabled, onMark } = props;
  const { t } = useAppTranslation();
  return (
    <MarkCard
      title={student.name}
      detail={[`${t('attendance.rollNo')}: ${student.rollNo}`, className].filter(Boolean).join('\n')}
      // Not sent yet.
      borderColor={mark === student.recordedMark ? undefined : ATTENDANCE_GREEN}
    >
      <MarkCircles
        marks={STUDENT_MARKS}
        selected={mark}
        personName={student.name}
        isDisabled={isDisabled}
        onMark={(chosen) => onMark(student, chosen)}
      />
    </MarkCard>
  );
});
