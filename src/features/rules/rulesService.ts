import { ExplainedError, serverMessageOf } from '@/core/http/apiErrors';
import { apiPath } from '@/core/http/apiPath';
import { ask } from '@/core/http/ask';
import { field, requiredRows } from '@/core/reading/readers';
import type { AppRole, RecordId } from '@/core/session/types';
import { readRuleCategory } from './rulesTypes';

const readCategories = field('categories', requiredRows(readRuleCategory));

export const rulesService = {
  getRules(role: AppRole) {
    const path = role === 'guardian' ? '/guardian/school/rules' : `/${role}/rules`;
    // So administrators are told that the school has not written any rules yet.
    const options = role === 'admin' ? { none: [], isNoneAt404: true } : { sendsDeniedData: role !== 'staff' };
    return ask(path, readCategories, options).catch((error) => {
      if (error instanceof ExplainedError) throw error;
      const isTold = role === 'teacher' || role === 'staff';
      throw new ExplainedError(isTold && (serverMessageOf(error) || 'Failed to fetch rules'));
    });
  },

  getRuleCategoryDetail: (role: Exclude<AppRole, 'guardian'>, id: RecordId) =>
    ask(apiPath`/${role}/rules/${id}`, readRuleCategory, { sendsDeniedData: role === 'teacher' }),
};
