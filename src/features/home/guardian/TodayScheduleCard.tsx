import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { View } from 'react-native';
import { Card } from '@/components/Card';
import { EmptyState } from '@/components/EmptyState';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { SectionHeader } from '@/components/SectionHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import type { ShownSchedule } from './childDay';
import { ScheduleItem } from './ScheduleItem';

type TodayScheduleCardProps = {
  schedule: ShownSchedule;
  onLessonPress: () => void;
  onRetry: () => void;
};

/** The child's lessons of today. */
export function TodayScheduleCard({ schedule, onLessonPress, onRetry }: TodayScheduleCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();

  const renderBody = () => {
    if (schedule === 'loading') return <LoadingView isSmall />;
    if (schedule === 'failed') return <FailedLoad isSmall onRetry={onRetry} />;
    if (schedule === 'noChild' || schedule.length === 0) {
      const icon = <CalendarDays size={moderateScale(32)} color={colors.textTertiary} />;
      return <EmptyState icon={icon} message={t(schedule === 'noChild' ? 'common.noStudents' : 'home.noSchedule')} />;
    }
    return schedule.map((row, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a lesson is its place in the day, and may lack all else.
      <ScheduleItem key={index} row={row} onPress={onLessonPress} />
    ));
  };
  return (
    <View>
      <SectionHeader title={t('home.todaySchedule')} />
      <Card style={{ padding: 6, gap: 2 }}>{renderBody()}</Card>
    </View>
  );
}
