import { CountsCard } from '@/components/CountsCard';
import { ATTENDANCE_GREEN } from '../marks';
import { useStudentMarks } from './useStudentMarks';

type StatsCardProps = { stats: Record<'present' | 'absent' | 'leave', number>; hasStartedMarking: boolean };

const NOT_STARTED = { present: '-', absent: '-', leave: '-' };

export const StatsCard = ({ stats, hasStartedMarking }: StatsCardProps) => (
  <CountsCard
    marks={useStudentMarks()}
    counts={hasStartedMarking ? stats : NOT_STARTED}
    borderColor={ATTENDANCE_GREEN}
  />
);
