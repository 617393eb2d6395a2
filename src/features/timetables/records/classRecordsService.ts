import { client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';

/** A lesson that was held, with those who were there. */
export type ClassRecord = {
  id?: RecordId;
  grade?: string;
  grade_color?: string | null;
  subject?: string;
  period?: string;
  date?: string;
  time?: string;
  /** What was taught. */
  chapter?: string;
  present?: number;
  absent?: number;
  leave?: number;
};

export type ClassRecordWeekSummary = {
  total_classes?: number;
  total_present?: number;
  total_absent?: number;
  /** In percent. */
  average_attendance?: number;
};

export type ClassRecordWeek = { records?: ClassRecord[]; summary?: ClassRecordWeekSummary | null };

export const classRecordsService = {
  /** Both days are written "2025-01-05". */
  async getClassRecords(start: string, end: string): Promise<ApiResponse<ClassRecordWeek>> {
    return (await client.get('/teacher/class-records', { params: { start_date: start, end_date: end } })).data;
  },
};
