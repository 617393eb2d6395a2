import { memo } from 'react';
import { Avatar } from '@/components/Avatar';
import { MarkCard } from '@/components/MarkCard';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { AttendanceHistoryStudent } from '../attendanceTypes';
import { MarkPill } from '../MarkPill';

export const HistoryStudentRow = memo(function HistoryStudentRow({ student }: { student: AttendanceHistoryStudent }) {
  const { t } = useAppTranslation();
  const { name, roll_no: rollNo, avatar, status } = student;
  return (
    <MarkCard
      title={name}
      detail={`${t('attendance.rollNo')}: ${rollNo}`}
      avatar={<Avatar name={name} imageUrl={avatar} />}
    >
      <MarkPill status={status} />
    </MarkCard>
  );
});
