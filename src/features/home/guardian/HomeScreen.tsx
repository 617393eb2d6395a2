import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { CardSkeleton } from '@/components/CardSkeleton';
import { useIsTight } from '@/components/useIsTight';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { DashboardPage } from '../DashboardPage';
import { SchoolHeader } from '../SchoolHeader';
import { CLASS_CARD_LIFT, CurrentClassCard } from './CurrentClassCard';
import { FeeReminderCard } from './FeeReminderCard';
import { GreetingRow } from './GreetingRow';
import { QuickActionsCard } from './QuickActionsCard';
import { TodayScheduleCard } from './TodayScheduleCard';
import { useHomeScreen } from './useHomeScreen';

/** The guardian's home: the day of the child that everything else in the app speaks of. */
export function HomeScreen() {
  const { navigate } = useNavigation();
  const styles = createStyles(useTheme().colors);
  const home = useHomeScreen();
  const { currentClass } = home;
  const isTight = useIsTight();
  const classCard = currentClass ? <CurrentClassCard currentClass={currentClass} isActive /> : null;

  const header = (
    <>
      <View style={[styles.band, classCard && !isTight && styles.bandBehindClass]}>
        <SchoolHeader role="guardian">
          <GreetingRow students={home.students} onStudentChange={home.chooseStudent} />
        </SchoolHeader>
      </View>
      {isTight ? null : classCard}
    </>
  );
  return (
    <DashboardPage header={header} {...home.pull}>
      {isTight && classCard ? <View style={styles.scrolledClass}>{classCard}</View> : null}
      {home.isOpening ? (
        <CardSkeleton count={3} />
      ) : (
        <>
          {home.isReminderAwaited ? <CardSkeleton /> : null}
          {home.reminder ? <FeeReminderCard reminder={home.reminder} onPayNow={home.payNow} /> : null}
          <QuickActionsCard
            upcomingExams={home.upcomingExams}
            onAttendancePress={() => navigate('Attendance')}
            onExamsPress={() => navigate('Exams')}
          />
          <TodayScheduleCard
            schedule={home.schedule}
            onLessonPress={() => navigate('ClassInfo')}
            onRetry={home.loadDayAgain}
          />
        </>
      )}
    </DashboardPage>
  );
}

const createStyles = styleFactory((colors) => ({
  band: {
    paddingBottom: 4,
    borderBottomLeftRadius: 32,
    borderBottomRightRadius: 32,
    overflow: 'hidden',
    backgroundColor: colors.headerBackground,
  },
  // Takes back what sets the card off below the header.
  scrolledClass: { marginTop: CLASS_CARD_LIFT, marginHorizontal: -Spacing.md },
  bandBehindClass: { paddingBottom: CLASS_CARD_LIFT },
}));
