import CalendarDays from 'lucide-react-native/icons/calendar-days';
import type { ReactElement } from 'react';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import { FreePeriodCard, type FreePeriodCardProps } from './FreePeriodCard';
import { PeriodSubjectsCard, type PeriodSubjectsCardProps } from './PeriodSubjectsCard';

/** A lesson, or a time without one. */
export type DayRow = PeriodSubjectsCardProps | FreePeriodCardProps;

type DayListProps = {
  load: ListLoad;
  rows: DayRow[];
  /** Colour of the spinners. */
  color: string;
  /** In place of "No classes scheduled". */
  emptyText?: string;
  header?: ReactElement | null;
};

const renderRow = ({ item }: { item: DayRow }) =>
  'variant' in item ? <FreePeriodCard {...item} /> : <PeriodSubjectsCard {...item} />;

/** Servers number the parts of a day as they like, or not at all. */
const keyOfPlace = (_row: DayRow, index: number) => String(index);

/** One day of a timetable. */
export function DayList({ load, rows, color, emptyText, header }: DayListProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  return (
    <LoadedList
      load={load}
      data={rows}
      renderItem={renderRow}
      keyExtractor={keyOfPlace}
      ItemSeparatorComponent={null}
      ListHeaderComponent={header}
      color={color}
      loadingText={t('timetable.loading')}
      emptyText={emptyText ?? t('timetable.noClasses')}
      emptyIcon={<CalendarDays size={moderateScale(40)} color={colors.textTertiary} />}
    />
  );
}
