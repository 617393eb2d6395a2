import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import Clock from 'lucide-react-native/icons/clock';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import type { Translate } from '@/i18n/i18n';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { DayList, type DayRow } from '../shared/DayList';
import { computeSlotStatus } from '../shared/slotStatus';
import { describePlaceAndTime } from '../shared/texts';
import { useChosenDay } from '../shared/useChosenDay';
import { WeekList } from '../shared/WeekList';
import type { ClassDay } from './classTimetable';

type ClassTimetableTabProps = {
  /** What `useClassTimetable` gives. */
  load: KeyedLoad<ClassDay[]>;
  /** That of the class, as "#RRGGBB". */
  color?: string;
  /** Where the class sits. */
  room?: string;
};

const toRow = (slot: ClassDay['slots'][number], day: string, room: string, color: string, t: Translate): DayRow =>
  slot.isBreak
    ? { variant: 'break', title: slot.period, startTime: slot.start, endTime: slot.end }
    : {
        title: slot.period,
        metaLine: describePlaceAndTime(t, room, slot.start, slot.end),
        status: computeSlotStatus(slot.start, slot.end, day),
        subjects: slot.subjects,
        accentColor: color,
        showStatus: false,
      };

/** The week of a class. Opens on today each time it is shown. */
export function ClassTimetableTab({ load, color = '#2563EB', room = '' }: ClassTimetableTabProps) {
  const { t } = useAppTranslation();
  const days = load.data ?? [];
  const { day, chooseDay } = useChosenDay(days.map(({ key }) => key));
  const shown = days.find(({ key }) => key === day);
  if (!shown) return <DayList load={load} rows={[]} color={color} emptyText={t('classDetail.noTimetable')} />;

  const breaks = shown.slots.filter(({ isBreak }) => isBreak).length;
  const label = shown.name || t('classDetail.timetable');
  return (
    <WeekList
      load={load}
      color={color}
      figures={[
        {
          value: shown.slots.length - breaks,
          unit: t('classDetail.periods', 'Periods'),
          label,
          color: '#16A34A',
          Icon: CalendarCheck,
        },
        { value: breaks, unit: t('classDetail.breaks', 'Breaks'), label, color: '#F59E0B', Icon: Clock },
      ]}
      days={days}
      day={day}
      onDayPress={chooseDay}
      title={`${shown.name} ${t('classDetail.schedule', 'Schedule')}`}
      rows={shown.slots.map((slot) => toRow(slot, shown.key, room, color, t))}
    />
  );
}
