import { memo } from 'react';
import { MarkCard } from '@/components/MarkCard';
import { MarkCircles } from '@/components/MarkCircles';
import { PERSONNEL_MARKS } from '../marks';
import type { PersonnelAttendanceEntry } from './personnelRosters';

/** A teacher or a member of the staff, whose mark can only be looked at. */
export const PersonRow = memo(function PersonRow({ person }: { person: PersonnelAttendanceEntry }) {
  return (
    <MarkCard title={person.name} detail={person.department.trim() || '—'}>
      <MarkCircles marks={PERSONNEL_MARKS} selected={person.status} personName={person.name} />
    </MarkCard>
  );
});
