import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { CountsCard } from '@/components/CountsCard';
import { LoadingView } from '@/components/LoadingView';
import { ScreenHeader } from '@/components/ScreenHeader';
import { SearchField } from '@/components/SearchField';
import { plainDate, slashDate } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { ATTENDANCE_GREEN, PERSONNEL_MARKS } from '../marks';
import { PersonRow } from './PersonRow';
import { PERSONNEL_ROSTERS, type PersonnelAttendanceEntry, type PersonnelRoster } from './personnelRosters';
import { RosterDate } from './RosterDate';
import { RosterList } from './RosterList';
import { createStyles } from './rosterScreen.styles';
import { isFoundBy } from './studentRosterRules';
import { usePersonnelRoster } from './usePersonnelRoster';
import { ViewOnlyNotice } from './ViewOnlyNotice';

/** Who of the school's own people is there today. */
function PersonnelRosterScreen({ roster }: { roster: PersonnelRoster }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { date, isViewOnly, people, counts, status, refresh } = usePersonnelRoster(roster);
  const [query, setQuery] = useState('');
  const found = useMemo(
    () => people.filter(({ name, department }) => isFoundBy(query, name, department)),
    [people, query],
  );
  const isAdmin = roster.viewer === 'admin';

  const renderPerson = ({ item }: { item: PersonnelAttendanceEntry }) => (
    <PersonRow person={item} markSize={isAdmin ? 44 : 32} />
  );

  return (
    <View style={styles.screen}>
      <ScreenHeader title={t(roster.titleKey)} backgroundColor={ATTENDANCE_GREEN} />
      {status === 'loading' ? (
        <LoadingView color={ATTENDANCE_GREEN} />
      ) : (
        <>
          <View style={[styles.top, styles.fixedTop]}>
            <RosterDate
              text={isAdmin ? slashDate(date) : plainDate(date)}
              isPill={isAdmin}
              isCentred={roster.isDateCentred}
            />
            <CountsCard marks={PERSONNEL_MARKS} counts={counts} />
            {isViewOnly ? (
              <ViewOnlyNotice title={isAdmin ? t('staff.common.viewOnly') : undefined} hint={t(roster.hintKey)} />
            ) : null}
            <SearchField
              query={query}
              onQueryChange={setQuery}
              placeholder={t('staff.attendance.searchByNameOrRoll')}
            />
          </View>
          <RosterList
            data={found}
            keyExtractor={({ id }) => String(id)}
            renderItem={renderPerson}
            emptyMessage={people.length === 0 ? t(roster.emptyKey) : undefined}
            status={status}
            onPullDown={refresh}
          />
        </>
      )}
    </View>
  );
}

export const StaffTeacherAttendanceScreen = () => <PersonnelRosterScreen roster={PERSONNEL_ROSTERS.staffTeachers} />;
export const StaffViewAttendanceScreen = () => <PersonnelRosterScreen roster={PERSONNEL_ROSTERS.staffStaff} />;
export const AdminTeacherAttendanceScreen = () => <PersonnelRosterScreen roster={PERSONNEL_ROSTERS.adminTeachers} />;
export const AdminStaffAttendanceScreen = () => <PersonnelRosterScreen roster={PERSONNEL_ROSTERS.adminStaff} />;
