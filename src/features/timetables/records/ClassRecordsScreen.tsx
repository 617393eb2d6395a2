import BookOpen from 'lucide-react-native/icons/book-open';
import { useCallback, useState } from 'react';
import { GradientHeader } from '@/components/GradientHeader';
import { LoadedList } from '@/components/LoadedList';
import { Screen } from '@/components/Screen';
import { showFailure } from '@/components/showFailure';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useToday } from '@/dates/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { moderateScale, useTheme } from '@/theme';
import type { TimetablesParams } from '../routes';
import { ClassRecordCard } from './ClassRecordCard';
import { type ClassRecord, getClassRecords } from './classRecordsService';
import { describeWeek, schoolWeek } from './schoolWeek';
import { WeekStepper } from './WeekStepper';
import { WeekSummaryCard } from './WeekSummaryCard';

const PURPLE = '#8B5CF6';

/** The lessons that a teacher has held, week by week. */
export function ClassRecordsScreen({ navigation }: ScreenProps<TimetablesParams, 'ClassRecords'>) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const [weeksLater, setWeeksLater] = useState(0);
  const week = schoolWeek(useToday(), weeksLater);
  const load = useKeyedLoad(week.start, () => getClassRecords(week.start, week.end), {
    onFailure: (error) => showFailure(error, 'Failed to fetch class records'),
  });
  const { records = [], summary } = load.data ?? {};

  const openRecord = useCallback(
    ({ grade, subject, period, present, absent, leave }: ClassRecord) =>
      navigation.navigate('ClassRecordDetail', { grade, subject, period, present, absent, leave }),
    [navigation],
  );
  const renderRecord = ({ item }: { item: ClassRecord }) => <ClassRecordCard record={item} onPress={openRecord} />;
  return (
    <Screen>
      <GradientHeader title={t('screens.classRecords')} gradientColors={[PURPLE, '#7C3AED']} />
      <WeekStepper
        title={describeWeek(week)}
        color={PURPLE}
        onStep={(weeks) => setWeeksLater((current) => current + weeks)}
      />
      <LoadedList
        load={load}
        data={records}
        renderItem={renderRecord}
        color={PURPLE}
        emptyText={t('screens.noClassRecords')}
        emptyIcon={<BookOpen size={moderateScale(40)} color={colors.textTertiary} />}
        ListFooterComponent={records.length > 0 && summary ? <WeekSummaryCard summary={summary} t={t} /> : null}
      />
    </Screen>
  );
}
