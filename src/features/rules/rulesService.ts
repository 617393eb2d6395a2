import { isAxiosError } from 'axios';
import { ExplainedError, serverMessageOf } from '@/core/http/apiErrors';
import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, AppRole, RecordId } from '@/core/session/types';
import type { RuleCategory } from './rulesTypes';

type RulesReply = ApiResponse<{ categories?: RuleCategory[] }>;

export const rulesService = {
  async getRules(role: AppRole): Promise<RulesReply> {
    try {
      const { data } = await client.get(role === 'guardian' ? '/guardian/school/rules' : `/${role}/rules`);
      return data;
    } catch (error) {
      const isUnknown = isAxiosError(error) && error.response?.status === 404;
      // So administrators are told that the school has not written any rules yet.
      if (role === 'admin' && isUnknown) return { success: true, data: { categories: [] } };
      if (role === 'guardian' || role === 'admin') throw error;
      throw new ExplainedError(serverMessageOf(error) || 'Failed to fetch rules');
    }
  },

  async getRuleCategoryDetail(role: Exclude<AppRole, 'guardian'>, id: RecordId): Promise<ApiResponse<RuleCategory>> {
    const { data } = await client.get(apiPath`/${role}/rules/${id}`);
    return data;
  },
};
