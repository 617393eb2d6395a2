import { memo } from 'react';
import { MarkCircles, type MarkSize } from '@/components/MarkCircles';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { StudentMark } from '../attendanceTypes';
import { STUDENT_MARKS } from '../marks';
import { MarkRow } from './MarkRow';
import type { StudentEntry } from './studentRosterRules';

type StudentMarkRowProps = {
  student: StudentEntry;
  mark: StudentMark | null;
  /** Said where students of several classes stand together. */
  className?: string;
  markSize: MarkSize;
  isDisabled: boolean;
  onMark: (student: StudentEntry, mark: StudentMark) => void;
};

export const StudentMarkRow = memo(function StudentMarkRow(props: StudentMarkRowProps) {
  const { student, mark, className, markSize, isDisabled, onMark } = props;
  const { t } = useAppTranslation();
  return (
    <MarkRow
      name={student.name}
      details={[`${t('attendance.rollNo')}: ${student.rollNo}`, className]}
      isChanged={mark !== student.recordedMark}
    >
      <MarkCircles
        marks={STUDENT_MARKS}
        selected={mark}
        personName={student.name}
        size={markSize}
        isDisabled={isDisabled}
        onMark={(chosen) => onMark(student, chosen)}
      />
    </MarkRow>
  );
});
