import { client } from '@/core/http/client';
import type { ApiResponse } from '@/core/session/types';
import type { FullSchedule } from './teacherSchedule';

export const scheduleService = {
  async getFullSchedule(): Promise<ApiResponse<FullSchedule>> {
    return (await client.get('/teacher/schedule/full')).data;
  },
};
