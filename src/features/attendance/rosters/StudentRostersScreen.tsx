import { useCallback, useDeferredValue, useMemo, useState } from 'react';
import { AppText } from '@/components/AppText';
import { EmptyState } from '@/components/EmptyState';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadedList } from '@/components/LoadedList';
import { LoadingView } from '@/components/LoadingView';
import { SaveButton } from '@/components/SaveButton';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { plainDate } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { ATTENDANCE_GREEN, STUDENT_MARKS } from '../marks';
import { ClassCard } from './ClassCard';
import { OfToday } from './OfToday';
import { RosterTop } from './RosterTop';
import { StudentMarkRow } from './StudentMarkRow';
import { ADMIN_ROSTERS, STAFF_ROSTERS, type StudentRosterPortal } from './studentRosterPortals';
import { type RosterItem, rosterItems, shownMark } from './studentRosterRules';
import { useRowInPlace } from './useRowInPlace';
import { useStudentRosters } from './useStudentRosters';

function keyOf(item: RosterItem) {
  if (item.kind === 'class') return `class ${item.schoolClass.id}`;
  return item.kind === 'student' ? `${item.student.classId} ${item.student.id}` : item.kind;
}

/** The day's classes one under another; the students of the open one can be marked. */
function StudentRosters({ portal, today }: { portal: StudentRosterPortal; today: string }) {
  const { t } = useAppTranslation();
  const [query, setQuery] = useState('');
  const [openClassId, setOpenClassId] = useState<string>();
  const { load, open, others, classes, drafts, changed, isSending, sendingClassId, ...rosters } = useStudentRosters(
    portal,
    today,
    openClassId,
  );
  // A letter shows at once, whoever is found in three thousand students a moment later.
  const wanted = useDeferredValue(query);
  const items = useMemo(() => rosterItems(classes, openClassId, wanted), [classes, openClassId, wanted]);
  /** What is still to come of them. */
  const missing = wanted.trim() ? others : open;
  const steadyList = useRowInPlace(items, keyOf, `class ${openClassId}`);
  const toggleClass = useCallback(
    (classId: string) => setOpenClassId((open) => (open === classId ? undefined : classId)),
    [],
  );

  const renderItem = ({ item }: { item: RosterItem }) => {
    switch (item.kind) {
      case 'class': {
        const { schoolClass } = item;
        return (
          <ClassCard
            schoolClass={schoolClass}
            isOpen={schoolClass.id === openClassId}
            hasUnsentMarks={changed.some(({ id }) => id === schoolClass.id)}
            onPress={toggleClass}
          />
        );
      }
      case 'student':
        return (
          <StudentMarkRow
            student={item.student}
            className={item.className}
            mark={shownMark(item.student, drafts)}
            isDisabled={item.student.classId === sendingClassId}
            onMark={rosters.mark}
          />
        );
      case 'found':
        return (
          <AppText role="heading" look="heading">
            {t('staff.attendance.searchResultsCount', { count: item.count })}
            {/* What is still to come stands below those, out of sight. */}
            {item.isWhole ? '' : ' …'}
          </AppText>
        );
      case 'nobody':
        return <EmptyState message={t('staff.attendance.noStudentsInClass')} />;
      case 'missing':
        return missing.hasFailed && missing.status === 'ready' ? (
          <FailedLoad isSmall load={missing} />
        ) : (
          <LoadingView isSmall color={ATTENDANCE_GREEN} />
        );
    }
  };

  return (
    <Screen>
      <ScreenHeader title={t('staff.dashboard.studentAttendance')} backgroundColor={ATTENDANCE_GREEN} />
      <LoadedList
        load={load}
        data={items}
        keyExtractor={keyOf}
        renderItem={renderItem}
        ListHeaderComponent={
          <RosterTop
            date={plainDate(rosters.date)}
            marks={STUDENT_MARKS}
            counts={rosters.counts}
            query={query}
            onQueryChange={setQuery}
          />
        }
        keyboardShouldPersistTaps="handled"
        emptyText={t('staff.attendance.noClassesForDate')}
        color={ATTENDANCE_GREEN}
        {...steadyList}
      />
      {changed.length > 0 ? (
        <SaveButton
          label={t('screens.submitAttendance')}
          color={ATTENDANCE_GREEN}
          onPress={rosters.submit}
          loading={isSending}
        />
      ) : null}
    </Screen>
  );
}

export const StaffStudentAttendanceClassListScreen = () => (
  <OfToday>{(today) => <StudentRosters portal={STAFF_ROSTERS} today={today} />}</OfToday>
);
export const AdminStudentAttendanceClassListScreen = () => (
  <OfToday>{(today) => <StudentRosters portal={ADMIN_ROSTERS} today={today} />}</OfToday>
);
