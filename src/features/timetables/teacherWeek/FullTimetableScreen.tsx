import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Clock from 'lucide-react-native/icons/clock';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { TeacherColors } from '@/theme';
import { joinFilled } from '../shared/texts';
import { useChosenDay } from '../shared/useChosenDay';
import { WeekList } from '../shared/WeekList';
import { type FullSchedule, getFullSchedule, toRow } from './teacherSchedule';

/** An answer without days keeps those that are known. */
async function getSchedule(last: FullSchedule | undefined) {
  const schedule = await getFullSchedule();
  return schedule.days.length > 0 || !last ? schedule : { ...schedule, days: last.days };
}

/** A teacher's whole week. */
export function FullTimetableScreen() {
  const { t } = useAppTranslation();
  const load = useKeyedLoad('week', getSchedule);
  const { stats, days = [], timetable } = load.data ?? {};
  const { day = 'monday', chooseDay } = useChosenDay(days.map(({ key }) => key));
  const dayLabel = days.find(({ key }) => key === day)?.label;

  return (
    <Screen>
      <ScreenHeader title={t('timetable.fullTimetable')} backgroundColor={TeacherColors.headerBackground} />
      <WeekList
        load={load}
        color={TeacherColors.headerBackground}
        figures={[
          { value: stats?.today_classes ?? 0, unit: 'Classes', label: 'Today', color: '#16A34A', Icon: CalendarCheck },
          { value: stats?.weekly_total ?? 0, unit: 'Classes', label: 'Weekly', color: '#2563EB', Icon: CalendarDays },
          { value: stats?.free_periods ?? 0, unit: 'Periods', label: 'Free', color: '#F59E0B', Icon: Clock },
        ]}
        days={days}
        day={day}
        onDayPress={chooseDay}
        title={joinFilled([dayLabel, t('classes.schedule')], ' ')}
        rows={timetable?.[day]?.map((slot) => toRow(slot, t)) ?? []}
      />
    </Screen>
  );
}
