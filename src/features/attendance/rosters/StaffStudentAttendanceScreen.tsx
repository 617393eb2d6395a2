import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { CountsCard } from '@/components/CountsCard';
import { SaveButton } from '@/components/SaveButton';
import { ScreenHeader } from '@/components/ScreenHeader';
import { SearchField } from '@/components/SearchField';
import type { RecordId } from '@/core/session/types';
import { slashDate } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/navigation/defineRoutes';
import { showAlert } from '@/platform/alert';
import { useTheme } from '@/theme';
import { ATTENDANCE_GREEN, STUDENT_MARKS } from '../marks';
import type { AttendanceParams } from '../routes';
import { RosterDate } from './RosterDate';
import { RosterList } from './RosterList';
import { createStyles } from './rosterScreen.styles';
import { StudentMarkRow } from './StudentMarkRow';
import { StaffStudentAttendanceClassListScreen } from './StudentRostersScreen';
import { oneClassRoster } from './studentRosterPortals';
import { isFoundBy, type StudentEntry, shownMark } from './studentRosterRules';
import { useStudentRosters } from './useStudentRosters';

/** Marks the class that a notification names. */
export function StaffStudentAttendanceScreen({ route }: ScreenProps<AttendanceParams, 'StaffStudentAttendance'>) {
  const { classId, className } = route.params ?? {};
  if (!classId) return <StaffStudentAttendanceClassListScreen />;
  // Another notification may name another class while this screen is open.
  return <OneClassRoster key={classId} classId={classId} givenName={className ?? ''} />;
}

function OneClassRoster({ classId, givenName }: { classId: RecordId; givenName: string }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const portal = useMemo(() => oneClassRoster(classId, givenName), [classId, givenName]);
  const { classes, drafts, status, sendingClassId, ...roster } = useStudentRosters(portal);
  const className = classes[0]?.name ?? givenName;
  const [query, setQuery] = useState('');
  const students = useMemo(
    () => classes.flatMap((one) => one.students).filter(({ name, rollNo }) => isFoundBy(query, name, rollNo)),
    [classes, query],
  );

  const submit = () => {
    if (roster.hasChanges) return roster.submit();
    showAlert(t('common.error'), t('staff.attendance.studentAttendanceSelectToSubmit'));
  };

  const renderStudent = ({ item }: { item: StudentEntry }) => (
    <StudentMarkRow
      student={item}
      mark={shownMark(item, drafts)}
      markSize={portal.markSize}
      isDisabled={!!sendingClassId}
      onMark={roster.mark}
    />
  );

  return (
    <View style={styles.screen}>
      <ScreenHeader
        title={[t('screens.takeAttendance'), className].filter(Boolean).join(' • ')}
        backgroundColor={ATTENDANCE_GREEN}
      />
      <RosterList
        data={students}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderStudent}
        ListHeaderComponent={
          <View style={styles.top}>
            <SearchField
              query={query}
              onQueryChange={setQuery}
              placeholder={t('staff.attendance.searchByNameOrRoll')}
            />
            <RosterDate text={slashDate(roster.date)} isPill />
            <CountsCard marks={STUDENT_MARKS} counts={roster.counts} />
          </View>
        }
        emptyMessage={t('staff.attendance.noStudentsInClass')}
        keyboardShouldPersistTaps="handled"
        status={status}
        onPullDown={roster.refresh}
      />
      <SaveButton
        label={t('screens.submitAttendance')}
        color={ATTENDANCE_GREEN}
        onPress={submit}
        loading={!!sendingClassId}
      />
    </View>
  );
}
