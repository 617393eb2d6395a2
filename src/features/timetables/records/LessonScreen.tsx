import { useNavigation } from '@react-navigation/native';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import { ScrollView } from 'react-native';
import { Button } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { Screen } from '@/components/Screen';
import { record, textOf, type ValueOf } from '@/core/reading/readers';
import { useTranslation } from '@/i18n/useTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { Spacing, styleFactory, useTheme } from '@/theme';
import type { TimetablesParams } from '../routes';
import { LessonHeader } from './LessonHeader';

const readLesson = record({ grade: textOf, subject: textOf, time: textOf });
export type Lesson = ValueOf<typeof readLesson>;

type LessonScreenProps = { title: string; lesson: TimetablesParams['OngoingClass']; canTakeAttendance?: boolean };

/** One of today's lessons, as a message names it. */
function LessonScreen({ title, lesson, canTakeAttendance }: LessonScreenProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const styles = createStyles(useTheme().colors);
  const { subject, grade, time } = readLesson(lesson);
  return (
    <Screen>
      <LessonHeader title={title} subject={subject} grade={grade} badge={time} />
      <ScrollView contentContainerStyle={styles.page}>
        <EmptyState message={t('common.noData')} />
        {canTakeAttendance ? (
          <Button
            label="Take Attendance"
            Icon={CalendarCheck}
            onPress={() => navigation.navigate('TakeAttendance', { grade })}
          />
        ) : null}
      </ScrollView>
    </Screen>
  );
}

export const UpcomingClassScreen = ({ route }: ScreenProps<TimetablesParams, 'UpcomingClass'>) => (
  <LessonScreen title="UPCOMING" lesson={route.params} />
);

export const OngoingClassScreen = ({ route }: ScreenProps<TimetablesParams, 'OngoingClass'>) => (
  <LessonScreen title="ONGOING" lesson={route.params} canTakeAttendance />
);

const createStyles = styleFactory(() => ({
  page: { padding: Spacing.md },
}));
