import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CountsCard } from '@/components/CountsCard';
import { STUDENT_MARKS } from '@/features/attendance/marks';
import { useTranslation } from '@/i18n/useTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { inkOf, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { TimetablesParams } from '../routes';
import { LessonHeader } from './LessonHeader';

/** Push messages bring numbers as texts, and perhaps other texts. */
const countOf = (value: unknown) => Number(value) || 0;

/** Who was there in a lesson. */
export function ClassRecordDetailScreen({ route }: ScreenProps<TimetablesParams, 'ClassRecordDetail'>) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { subject, grade, period, ...marks } = route.params ?? {};
  const counts = { present: countOf(marks.present), absent: countOf(marks.absent), leave: countOf(marks.leave) };
  const color = inkOf(colors.present, colors);
  return (
    <View style={styles.screen}>
      <LessonHeader title="CLASS RECORD" subject={subject} grade={grade} badge={period} />
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.line}>
          <CalendarCheck size={moderateScale(20)} color={color} />
          <AppText look="heading" style={styles.title}>
            {t('attendance.attendance')}
          </AppText>
          <AppText look="heading" style={{ color }}>
            {`${counts.present}/${counts.present + counts.absent + counts.leave}`}
          </AppText>
        </View>
        <CountsCard marks={STUDENT_MARKS} counts={counts} />
      </ScrollView>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  page: { gap: Spacing.md, padding: Spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: { flex: 1 },
}));
