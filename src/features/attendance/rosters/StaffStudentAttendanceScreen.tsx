import { useMemo, useState } from 'react';
import { isFoundBy } from '@/components/isFoundBy';
import { LoadedList } from '@/components/LoadedList';
import { SaveButton } from '@/components/SaveButton';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import type { RecordId } from '@/core/session/types';
import { slashDate } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import { ATTENDANCE_GREEN, STUDENT_MARKS } from '../marks';
import type { AttendanceParams } from '../routes';
import { OfToday } from './OfToday';
import { RosterTop } from './RosterTop';
import { StudentMarkRow } from './StudentMarkRow';
import { StaffStudentAttendanceClassListScreen } from './StudentRostersScreen';
import { oneClassRoster } from './studentRosterPortals';
import { type StudentEntry, shownMark } from './studentRosterRules';
import { useStudentRosters } from './useStudentRosters';

/** Marks the class that a notification names. */
export function StaffStudentAttendanceScreen({ route }: ScreenProps<AttendanceParams, 'StaffStudentAttendance'>) {
  const { classId, className } = route.params ?? {};
  return classId ? (
    <OfToday>{(today) => <OneClassRoster classId={classId} givenName={className ?? ''} today={today} />}</OfToday>
  ) : (
    <StaffStudentAttendanceClassListScreen />
  );
}

function OneClassRoster({ classId, givenName, today }: { classId: RecordId; givenName: string; today: string }) {
  const { t } = useAppTranslation();
  const portal = useMemo(() => oneClassRoster(classId, givenName), [classId, givenName]);
  const { load, classes, drafts, changed, isSending, ...roster } = useStudentRosters(portal, today);
  const [query, setQuery] = useState('');
  const students = classes.flatMap((one) => one.students ?? []);
  const found = students.filter(({ name, rollNo }) => isFoundBy(query, name, rollNo));

  const submit = () => {
    if (changed.length > 0) return roster.submit();
    showAlert(t('common.error'), t('staff.attendance.studentAttendanceSelectToSubmit'));
  };

  const renderStudent = ({ item }: { item: StudentEntry }) => (
    <StudentMarkRow student={item} mark={shownMark(item, drafts)} isDisabled={isSending} onMark={roster.mark} />
  );

  return (
    <Screen>
      <ScreenHeader
        title={t('screens.takeAttendance')}
        subtitle={classes[0]?.name || givenName}
        backgroundColor={ATTENDANCE_GREEN}
      />
      <LoadedList
        load={load}
        data={found}
        renderItem={renderStudent}
        ListHeaderComponent={
          <RosterTop
            date={slashDate(roster.date)}
            marks={STUDENT_MARKS}
            counts={roster.counts}
            query={query}
            onQueryChange={setQuery}
          />
        }
        keyboardShouldPersistTaps="handled"
        emptyText={t('staff.attendance.noStudentsInClass')}
        color={ATTENDANCE_GREEN}
      />
      <SaveButton
        label={t('screens.submitAttendance')}
        color={ATTENDANCE_GREEN}
        onPress={submit}
        loading={isSending}
        // Where nobody has a mark yet, a tap says what to do.
        disabled={changed.length === 0 && students.some(({ recordedMark }) => recordedMark)}
      />
    </Screen>
  );
}
