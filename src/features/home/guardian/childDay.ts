import { isSameId } from '@/core/session/ids';
import { parseMoment } from '@/dates/moments';
import { schoolNow } from '@/dates/schoolClock';
import { formatTime } from '@/dates/writtenDates';
import type { CurrentClassInfo, CurrentClassReply, TodayScheduleEntry, UpcomingExam } from './scheduleTypes';

/** A lesson or a break as the home shows it. */
export type ScheduleRow = {
  period?: number;
  time: string;
  subject: string;
  teacher: string;
  isBreak: boolean;
  isLive: boolean;
};

/** The lessons and breaks, or why there are none to show. */
export type ShownSchedule = ScheduleRow[] | 'loading' | 'failed' | 'noChild';

type ChildDay = {
  schedule: ScheduleRow[];
  /** Only while it is going on. */
  currentClass?: CurrentClassInfo;
};

const UNKNOWN_TEACHER = 'N/A';

const isLive = ({ is_active, is_break }: TodayScheduleEntry) => !!is_active && !is_break;

const currentClassFromScheduleItem = (entry: TodayScheduleEntry): CurrentClassInfo => ({
  ...entry,
  teacher: entry.teacher || UNKNOWN_TEACHER,
  period: entry.period_number,
  attendance_status: '',
});

/** Whether the lessons themselves say which of them is going on. */
export const knowsLiveLesson = (entries: TodayScheduleEntry[]) =>
  entries.some(({ is_break, is_active }) => !is_break && is_active !== undefined);

/** Without the seconds, which only some of the times have. */
const hasSameTimes = (entry: TodayScheduleEntry, current: CurrentClassInfo) =>
  (['start_time', 'end_time'] as const).every((field) => formatTime(entry[field]) === formatTime(current[field]));

/** The number in the day of the lesson that the schedule calls active, else 0. */
export const findActivePeriod = (entries: TodayScheduleEntry[]) => entries.find(isLive)?.period_number ?? 0;

/** The number in the day of the lesson that is going on. The schedule knows it better than the class, which may lack it. */
function resolveActivePeriod(entries: TodayScheduleEntry[], current: CurrentClassInfo) {
  const live = entries.find(isLive);
  if (live) return live.period_number;
  if (current.period) return current.period;
  const entry =
    entries.find(({ id }) => current.id && isSameId(id, current.id)) ??
    entries.find((one) => !one.is_break && one.subject === current.subject && hasSameTimes(one, current));
  return entry?.period_number;
}

export function readChildDay(entries: TodayScheduleEntry[], reply?: CurrentClassReply): ChildDay {
  const live = entries.find(isLive);
  const fromSchedule = live && currentClassFromScheduleItem(live);
  const current = (reply?.is_active && reply.class) || fromSchedule;
  const activePeriod = current && resolveActivePeriod(entries, current);
  const schedule = entries.map((entry) => ({
    period: entry.period_number,
    time: entry.start_time,
    subject: entry.subject,
    teacher: entry.teacher || UNKNOWN_TEACHER,
    isBreak: !!entry.is_break,
    isLive: isLive(entry) || (!entry.is_break && !!activePeriod && isSameId(entry.period_number, activePeriod)),
  }));
  return { schedule, currentClass: current && { ...current, period: current.period ?? activePeriod } };
}

/** A date without a time is over at its midnight in UTC. */
export function countUpcomingExams(exams: UpcomingExam[], now = schoolNow()) {
  const isUpcoming = ({ exam_date: date }: UpcomingExam) => {
    const moment = parseMoment(/^\d{4}-\d\d-\d\d$/.test(date) ? `${date}T00:00Z` : date);
    return !!moment && moment >= now;
  };
  return exams.filter(isUpcoming).length;
}
