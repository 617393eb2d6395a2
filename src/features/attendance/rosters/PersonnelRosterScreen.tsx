import { useState } from 'react';
import { isFoundBy } from '@/components/isFoundBy';
import { LoadedList } from '@/components/LoadedList';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { showFailure } from '@/components/showFailure';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useToday } from '@/dates/useToday';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ATTENDANCE_GREEN, PERSONNEL_MARKS } from '../marks';
import { PersonRow } from './PersonRow';
import {
  getPersonnelDay,
  PERSONNEL_ROSTERS,
  type PersonnelAttendanceEntry,
  type PersonnelRoster,
} from './personnelRosters';
import { RosterTop } from './RosterTop';

const renderPerson = ({ item }: { item: PersonnelAttendanceEntry }) => <PersonRow person={item} />;

/** Who of the school's own people is there today. */
function PersonnelRosterScreen({ roster }: { roster: PersonnelRoster }) {
  const { t, language } = useAppTranslation();
  const today = useToday();
  const [query, setQuery] = useState('');
  const load = useKeyedLoad(`${today} in ${language}`, () => getPersonnelDay(roster, today), {
    onFailure: (error) => showFailure(error, roster.failureKey),
  });
  const { date, isViewOnly, people, counts } = load.data ?? { date: today, isViewOnly: true, people: [] };
  const found = people.filter(({ name, department }) => isFoundBy(query, name, department));

  return (
    <Screen>
      <ScreenHeader title={t(roster.titleKey)} backgroundColor={ATTENDANCE_GREEN} />
      <LoadedList
        load={load}
        data={found}
        renderItem={renderPerson}
        ListHeaderComponent={
          <RosterTop
            date={roster.writeDate(date)}
            marks={PERSONNEL_MARKS}
            counts={counts}
            notice={isViewOnly ? t(roster.hintKey) : undefined}
            query={query}
            onQueryChange={setQuery}
          />
        }
        keyboardShouldPersistTaps="handled"
        emptyText={people.length === 0 ? t(roster.emptyKey) : undefined}
        color={ATTENDANCE_GREEN}
      />
    </Screen>
  );
}

export const StaffTeacherAttendanceScreen = () => <PersonnelRosterScreen roster={PERSONNEL_ROSTERS.staffTeachers} />;
export const StaffViewAttendanceScreen = () => <PersonnelRosterScreen roster={PERSONNEL_ROSTERS.staffStaff} />;
export const AdminTeacherAttendanceScreen = () => <PersonnelRosterScreen roster={PERSONNEL_ROSTERS.adminTeachers} />;
export const AdminStaffAttendanceScreen = () => <PersonnelRosterScreen roster={PERSONNEL_ROSTERS.adminStaff} />;
