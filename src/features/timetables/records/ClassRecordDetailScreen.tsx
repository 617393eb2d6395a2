import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CountsCard } from '@/components/CountsCard';
import { EmptyState } from '@/components/EmptyState';
import { Screen } from '@/components/Screen';
import { STUDENT_MARKS } from '@/features/attendance/marks';
import { useTranslation } from '@/i18n/useTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { inkOf, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { TimetablesParams } from '../routes';
import { readHeldLesson } from './classRecordsService';
import { LessonHeader } from './LessonHeader';

/** Who was there in a lesson. */
export function ClassRecordDetailScreen({ route }: ScreenProps<TimetablesParams, 'ClassRecordDetail'>) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { subject, grade, period, present = 0, absent = 0, leave = 0 } = readHeldLesson(route.params);
  const total = present + absent + leave;
  const color = inkOf(colors.present, colors);
  return (
    <Screen>
      <LessonHeader title="CLASS RECORD" subject={subject} grade={grade} badge={period} />
      {total > 0 ? (
        <ScrollView contentContainerStyle={styles.page}>
          <View style={styles.line}>
            <CalendarCheck size={moderateScale(20)} color={color} />
            <AppText look="heading" style={styles.title}>
              {t('attendance.attendance')}
            </AppText>
            <AppText look="heading" style={{ color }}>
              {`${present}/${total}`}
            </AppText>
          </View>
          <CountsCard marks={STUDENT_MARKS} counts={{ present, absent, leave }} />
        </ScrollView>
      ) : (
        <EmptyState message={t('common.noData')} />
      )}
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  page: { gap: Spacing.md, padding: Spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: { flex: 1 },
}));
