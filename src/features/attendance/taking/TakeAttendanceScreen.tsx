import { useCallback, useDeferredValue, useState } from 'react';
import { View } from 'react-native';
import { CountsCard } from '@/components/CountsCard';
import { FormBody } from '@/components/FormBody';
import { LoadedList } from '@/components/LoadedList';
import { SaveButton } from '@/components/SaveButton';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useToday } from '@/dates/useToday';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { ATTENDANCE_GREEN, countMarks, STUDENT_MARKS } from '../marks';
import { Notice } from '../Notice';
import type { AttendanceParams } from '../routes';
import { ClassSelectionSection } from './ClassSelectionSection';
import { ClassSheet } from './ClassSheet';
import { QuickActions } from './QuickActions';
import { StudentRow } from './StudentRow';
import type { AttendanceRosterEntry, TakingStatus } from './takingRules';
import { useTakeAttendance } from './useTakeAttendance';

/** Why the marks can only be looked at. */
const NOTICES: Partial<Record<TakingStatus, string>> = {
  markedOnWeb: 'screens.attendanceOneTimeMode',
  recorded: 'screens.attendanceAlreadyRecorded',
  upcoming: 'screens.classNotStartedYet',
  over: 'screens.classHasEnded',
};

/** A teacher marks the students of a lesson. */
export function TakeAttendanceScreen({ route }: ScreenProps<AttendanceParams, 'TakeAttendance'>) {
  const today = useToday();
  // The next morning nothing must be left of the lessons of the day before, nor of the one that was chosen.
  return <TodaysLesson key={today} today={today} params={route.params ?? {}} />;
}

type TodaysLessonProps = { today: string; params: NonNullable<AttendanceParams['TakeAttendance']> };

function TodaysLesson({ today, params }: TodaysLessonProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { status, roster, ...taking } = useTakeAttendance(today, params);
  const [isChoosing, setIsChoosing] = useState(false);

  const marks = roster.students.map(roster.markOf);
  const hasStarted = marks.some((mark) => mark !== null);
  const isComplete = marks.length > 0 && !marks.includes(null);
  const canMark = status === 'open' || status === 'sending';
  const noticeKey = status && NOTICES[status];
  const classes = taking.day.data?.classes ?? [];
  const noClassKey = classes.length > 0 ? 'screens.selectClassToView' : 'myClasses.noClasses';

  const header = (
    <View style={styles.header}>
      <ClassSelectionSection
        lesson={taking.lesson}
        date={taking.date}
        isLoading={taking.day.status === 'loading'}
        onClassPress={() => setIsChoosing(true)}
      />
      <CountsCard marks={STUDENT_MARKS} counts={hasStarted ? countMarks(STUDENT_MARKS, marks) : undefined} />
      {noticeKey ? <Notice text={t(noticeKey)} /> : null}
      {canMark ? <QuickActions onMarkAll={roster.markAll} /> : null}
    </View>
  );
  // Where a large class is marked at once, the counts tell of it before all rows are drawn again.
  const shownMarkOf = useDeferredValue(roster.markOf);
  const hasBegun = useDeferredValue(canMark && roster.hasUnsentMarks);
  const onMark = canMark ? roster.markStudent : undefined;
  const renderStudent = useCallback(
    ({ item }: { item: AttendanceRosterEntry }) => {
      const mark = shownMarkOf(item);
      return <StudentRow student={item} mark={mark} isMarkMissing={hasBegun && !mark} onMark={onMark} />;
    },
    [shownMarkOf, hasBegun, onMark],
  );

  return (
    <Screen>
      <ScreenHeader title={t('screens.takeAttendance')} backgroundColor={ATTENDANCE_GREEN} />
      <FormBody isSending={status === 'sending'} style={styles.body}>
        <LoadedList
          load={taking.load}
          data={roster.students}
          renderItem={renderStudent}
          ListHeaderComponent={header}
          emptyText={t(taking.lesson.classId === '' ? noClassKey : 'classDetail.noStudents')}
          color={ATTENDANCE_GREEN}
        />
      </FormBody>
      {canMark ? (
        <SaveButton
          label={t('screens.submitAttendance')}
          color={ATTENDANCE_GREEN}
          onPress={taking.submit}
          loading={status === 'sending'}
          disabled={!isComplete}
        />
      ) : null}
      <ClassSheet
        visible={isChoosing}
        load={taking.day}
        classes={classes}
        chosenPeriodId={taking.lesson.periodId}
        isLeftUnsent={taking.isLeftUnsent}
        onClassChosen={taking.chooseClass}
        onClose={() => setIsChoosing(false)}
      />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  body: { flex: 1 },
  header: { gap: Spacing.md, marginBottom: Spacing.xs },
}));
