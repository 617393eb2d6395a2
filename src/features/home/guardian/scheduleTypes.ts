import { flagOf, idOf, numberOf, optional, record, textOf, type ValueOf } from '@/core/reading/readers';

/** A lesson or a break of today. */
export const readScheduleEntry = record({
  id: idOf,
  period_number: numberOf,
  /** "HH:MM" or "HH:MM:SS", like all times here. */
  start_time: textOf,
  end_time: textOf,
  /** What a break is called. */
  subject: textOf,
  teacher: textOf,
  is_break: flagOf,
  /** Going on now. */
  is_active: flagOf,
});
export type TodayScheduleEntry = ValueOf<typeof readScheduleEntry>;

export const readClass = record({
  id: idOf,
  subject: textOf,
  teacher: textOf,
  start_time: textOf,
  end_time: textOf,
  period: numberOf,
  /** How the child was marked in this lesson: "present", "absent", "leave" or another word. */
  attendance_status: textOf,
});
export type CurrentClassInfo = ValueOf<typeof readClass>;

export const readCurrentClass = record({ is_active: flagOf, class: optional(readClass) });
export type CurrentClassReply = ValueOf<typeof readCurrentClass>;

export const readUpcomingExam = record({ exam_date: textOf });
export type UpcomingExam = ValueOf<typeof readUpcomingExam>;

export const readHomeworkNews = record({ id: idOf, title: textOf, subject: textOf, due_date: textOf, status: textOf });
export type HomeworkNews = ValueOf<typeof readHomeworkNews>;
