import { isAxiosError } from 'axios';
import { ExplainedError, serverMessageOf } from '@/core/http/apiErrors';
import { client } from '@/core/http/client';
import type { ApiResponse, AppRole } from '@/core/session/types';
import type { SentRecord } from './schoolInfoRecord';

const PATHS: Record<AppRole, string> = {
  guardian: '/guardian/school-info',
  teacher: '/guardian/school-info',
  staff: '/staff/school/info',
  admin: '/admin/school/info',
};

export const schoolInfoService = {
  async getSchoolInfo(role: AppRole): Promise<ApiResponse<SentRecord>> {
    try {
      // A refusal must not switch a teacher who is also a parent to the guardians' side.
      const { data } = await client.get(PATHS[role], { _contextRepaired: role === 'teacher' });
      return data;
    } catch (error) {
      if (role === 'guardian' || role === 'teacher') throw error;
      const isUnknown = isAxiosError(error) && error.response?.status === 404;
      throw new ExplainedError(role === 'admin' && isUnknown ? 'School information not found' : serverMessageOf(error));
    }
  },
};
