/**
 * Formats dates and clock times in local time, steps between days, and lays out a day of lessons
 * around a given moment.
 */
const two = (value: number) => String(value).padStart(2, '0');

/** The day on the school's own calendar. */
export const dayOf = (date: Date) => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

export const daysFrom = (date: Date, days: number) => {
  // The copy keeps the caller's date unchanged; setDate rolls over month ends.
  const day = new Date(date);
  day.setDate(day.getDate() + days);
  return day;
};

type LessonTime = { period: number; start: string; end: string; status: 'completed' | 'ongoing' | 'upcoming' };

const LESSON_MINUTES = 45;
const BREAK_MINUTES = 10;
const LESSONS_A_DAY = 7;
const LAST_MINUTE = 24 * 60 - 1;

/** The lessons of a day that is laid around the present moment, so that there is always one going on. */
export function lessonTimes(now: Date): LessonTime[] {
  const minuteNow = now.getHours() * 60 + now.getMinutes();
  const step = LESSON_MINUTES + BREAK_MINUTES;
  // At 10:32 this gives 10:15; shortly after midnight it stops at 00:00.
  const ongoingStart = Math.max(0, minuteNow - (minuteNow % 5) - 15);
  // Fewer than two lessons come before when they would start before midnight.
  const lessonsBefore = Math.min(2, Math.floor(ongoingStart / step));
  const clock = (minute: number) => `${two(Math.floor(minute / 60))}:${two(minute % 60)}`;
  // Later lessons that would reach 23:59 are dropped, but the ongoing one stays with its end cut:
  // at 23:50 it runs from 23:35 to 23:59.
  return Array.from({ length: LESSONS_A_DAY }, (_, index) => ongoingStart + (index - lessonsBefore) * step)
    .filter((start) => start < LAST_MINUTE - LESSON_MINUTES || start === ongoingStart)
    .map((start, index) => ({
      period: index + 1,
      start: clock(start),
      end: clock(Math.min(start + LESSON_MINUTES, LAST_MINUTE)),
      status: start < ongoingStart ? 'completed' : start === ongoingStart ? 'ongoing' : 'upcoming',
    }));
}
