import { memo } from 'react';
import { MarkCircles, type MarkSize } from '@/components/MarkCircles';
import { PERSONNEL_MARKS } from '../marks';
import { MarkRow } from './MarkRow';
import type { PersonnelAttendanceEntry } from './personnelRosters';

type PersonRowProps = { person: PersonnelAttendanceEntry; markSize: MarkSize };

/** A teacher or a member of the staff, whose mark can only be looked at. */
export const PersonRow = memo(function PersonRow({ person, markSize }: PersonRowProps) {
  return (
    <MarkRow name={person.name} details={[person.department.trim() || '—']}>
      <MarkCircles marks={PERSONNEL_MARKS} selected={person.status} personName={person.name} size={markSize} />
    </MarkRow>
  );
});
