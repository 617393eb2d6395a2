import type { RecordId } from '@/core/session/types';

/** A lesson or a break of today. Any part of it may be missing. */
export type TodayScheduleEntry = {
  id?: RecordId | null;
  period_number?: number | null;
  /** "HH:MM" or "HH:MM:SS", like all times here. */
  start_time?: string | null;
  end_time?: string | null;
  /** What a break is called. */
  subject?: string | null;
  teacher?: string | null;
  is_break?: boolean;
  /** Going on now. */
  is_active?: boolean;
};

export type CurrentClassInfo = Pick<TodayScheduleEntry, 'id' | 'subject' | 'teacher' | 'start_time' | 'end_time'> & {
  period?: number | null;
  /** How the child was marked in this lesson: "present", "absent", "leave" or another word. */
  attendance_status?: string | null;
};

export type CurrentClassReply = { is_active?: boolean; class?: CurrentClassInfo | null };

export type UpcomingExam = { exam_date?: string | null };
