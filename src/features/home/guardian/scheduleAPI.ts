import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { CurrentClassReply, TodayScheduleEntry, UpcomingExam } from './scheduleTypes';

/** What a child's day is made of. */
export const scheduleAPI = {
  async getTodaySchedule(studentId: RecordId): Promise<ApiResponse<TodayScheduleEntry[]>> {
    const { data } = await client.get(apiPath`/guardian/students/${studentId}/today-schedule`);
    return data;
  },
  async getCurrentClass(studentId: RecordId): Promise<ApiResponse<CurrentClassReply>> {
    const { data } = await client.get(apiPath`/guardian/students/${studentId}/dashboard/current-class`);
    return data;
  },
  async getUpcomingExams(studentId: RecordId): Promise<ApiResponse<UpcomingExam[]>> {
    const { data } = await client.get(apiPath`/guardian/students/${studentId}/exams/upcoming`);
    return data;
  },
};
